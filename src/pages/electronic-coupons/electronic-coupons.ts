/*
 * Lists the coupon batches of the active company and park, opens the code of a batch, changes its
 * use limit and leads to buying and to the past purchases. Entering the page refreshes the list
 * and reads the profile, which decides whether buying is offered. Two signals hold the batch being
 * edited and the code on display, and undefined in them means that nothing is open. The ids are
 * read from the user signal when an action starts, so they follow a change of company or park.
 */
import { Component, inject, signal } from '@angular/core';
import { filter, map, switchMap } from 'rxjs';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { onePage, successful, withObject } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { CodeToLabelPipe } from '@/pipes/code-to-label';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { FileAddressPipe } from '@/pipes/file-address';
import { accepted, answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Popup } from '@/widgets/popup/popup';
import { CouponBatch, CouponBatchQr, ElectronicCouponService } from './electronic-coupons.service';

/** The parking coupons that the company holds, each batch with a code for its visitors. */
@Component({
  selector: 'page-electronic-coupons',
  imports: [
    CodeToLabelPipe,
    DateTextPipe,
    EmptyValuePipe,
    FileAddressPipe,
    Icon,
    ListContent,
    PageHeader,
    Popup,
  ],
  templateUrl: './electronic-coupons.html',
  styleUrl: './electronic-coupons.scss',
})
export class ElectronicCouponsPage {
  private readonly coupons = inject(ElectronicCouponService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();
  private readonly whenAnswered = answered();

  protected readonly user = inject(AppConfigService).user;
  protected readonly batches = new PagedList(() => {
    const { activeParkId = '', activeTenantryId = '' } = this.user();
    return this.coupons.getQrcodeInfo(activeParkId, activeTenantryId).pipe(successful, map(onePage));
  });
  /**
   * False until the profile has arrived. It does not decide a purchase, because buy asks for the
   * profile again.
   */
  protected readonly mayBuy = signal(false);
  /** The batch whose cap is being changed. */
  protected readonly capped = signal<CouponBatch | undefined>(undefined);
  protected readonly shown = signal<{ batch: CouponBatch; qr: CouponBatchQr } | undefined>(undefined);
  protected readonly refreshed = signal(false);
  protected readonly deductionTypes = DictConstants.DEDUCTION_TYPE;

  /**
   * The list, the receiving hours and the profile are requested side by side. The company's own
   * code follows only if the hours hold no keys: Object(null) has none, so an empty reply lets the
   * request go on, while one with any field ends it.
   */
  ionViewWillEnter() {
    const { activeParkId = '', activeTenantryId = '' } = this.user();
    this.batches.refresh();
    // The server expects to be asked for the company's own code too, though this page shows nothing of it.
    this.coupons
      .verifyQrByReceiveTime()
      .pipe(
        successful,
        filter((hours) => !Object.keys(Object(hours) as object).length),
        switchMap(() => this.coupons.getQrcode(activeParkId, activeTenantryId)),
      )
      .subscribe();
    this.getProfile()
      .pipe(successful)
      .subscribe((profile) => this.mayBuy.set(profile?.purchaseFreeIf === 1));
  }

  /**
   * Fetches the profile anew, so a permission that was changed since the page was entered takes
   * effect here. Only the number 1 grants it.
   */
  protected buy() {
    this.getProfile()
      .pipe(map(withObject), this.whenAnswered)
      .subscribe(({ purchaseFreeIf }) => {
        if (purchaseFreeIf === 1) void this.stack.push('BuyCouponsPage');
        else this.tell('抱歉，暂无权限购买，请联系楼宇管理方，谢谢');
      });
  }

  protected showRecords() {
    void this.stack.push('BuyRecords', { obj: this.user().activeTenantryId });
  }

  /** Opens the code of a batch, or renews it while it is open. */
  protected showQr(batch: CouponBatch) {
    this.coupons
      .getQr(batch.id)
      .pipe(this.whenAnswered)
      .subscribe((qr) => {
        // A text leaves the signals untouched, so a code that is already open stays on display.
        if (typeof qr === 'string') return this.tell(qr);
        // Must run before shown is set. If a code is open already, this call is a renewal and the
        // mark goes on; at the first opening it stays off.
        this.refreshed.set(!!this.shown());
        setTimeout(() => this.refreshed.set(false), 5000);
        this.shown.set({ batch, qr });
      });
  }

  protected saveUseLimit(batch: CouponBatch, field: HTMLInputElement) {
    const useLimit = field.value.trim();
    // An empty field closes the editor and leaves the limit as it was.
    if (!useLimit) return this.capped.set(undefined);
    // The negated comparison also catches texts that are no number, since NaN >= 0 is false. With
    // an initUseLimit of 24, both 0 and 24 pass, while -1, 25 and "abc" empty the field and bring
    // up the message.
    if (!(Number(useLimit) >= 0) || Number(useLimit) > batch.initUseLimit) {
      field.value = '';
      return this.tell('优惠时长超出可设置时间，请重新设置');
    }
    const { activeParkId = '', activeTenantryId = '' } = this.user();
    // The server takes the whole batch, and visitors may have used some of it since the list was loaded.
    this.coupons
      .getBatch(batch.id, activeParkId, activeTenantryId)
      .pipe(
        this.whenAnswered,
        switchMap((now) => this.coupons.editAndCon({ ...now, useLimit })),
        this.whenAccepted,
      )
      .subscribe(() => {
        // Reached only once the change has been accepted. Otherwise this method leaves the editor
        // open with what was typed.
        this.batches.refresh();
        this.capped.set(undefined);
      });
  }

  private getProfile() {
    return this.coupons.getByTenantryId(this.user().activeTenantryId ?? '');
  }

  private tell(message: string) {
    void this.dialogs.alert(message, { title: '温馨提示', confirm: 'OK' });
  }
}
