/*
 * Lists the meters that belong to the signed-in tenancy and holds the state of the reward rules.
 * Each entry refreshes the list and asks whether the park has the reward switched on. The list
 * calls owner for every page it requests, so a change of tenancy or park takes effect with the
 * next request.
 */
import { Component, inject, signal } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { successful } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Popup } from '@/widgets/popup/popup';
import { MeterRecord } from './meter';
import { MeterCard } from './meter-card/meter-card';
import { WaterElectricityRechargeService } from './water-electricity-recharge.service';

/** The prepaid meters of the tenancy. */
@Component({
  selector: 'page-water-electricity-recharge',
  imports: [Icon, ListContent, MeterCard, PageHeader, Popup],
  templateUrl: './water-electricity-recharge.html',
  styleUrl: './water-electricity-recharge.scss',
})
export class WaterElectricityRechargePage {
  private readonly meters = inject(WaterElectricityRechargeService);
  private readonly user = inject(AppConfigService).user;

  protected readonly list = new PagedList<MeterRecord>(
    (page) => this.meters.getMetes({ ...page, map: this.owner() }),
    { pageSize: '' },
  );
  /** Whether the park rewards recharges. */
  protected readonly sdRechargeSwitch = signal(false);
  protected readonly rulesShown = signal(false);
  protected readonly rules = [
    '1、在线充值电费的金额满10元，奖励10元租金抵减券，每月可获得一次奖励机会；',
    '2、租金抵减券用于在线缴纳租金时，抵减租金，如有多张租金抵减券可一起使用；',
    '3、租金抵减券可与其他租金补贴券同时使用；',
    '4、使用抵减券和补贴券成功缴纳租金后，优惠的租金部分由平台方向出租方支付，减轻租房压力。',
    '5、通过主动领取租金补贴券或在公众号“赚奖金”栏目分享平台的房源信息，可以获得更多租金补贴。',
  ];

  /**
   * The switch starts as false, and a park without the setting also gives false. The list does not
   * wait for this reply.
   */
  ionViewWillEnter() {
    this.list.refresh();
    this.meters
      .getParkById(this.user().activeTenantryDto?.activeParkId ?? '')
      .pipe(successful)
      .subscribe((park) => this.sdRechargeSwitch.set(!!park?.parkSetting?.sdRechargeSwitch));
  }

  /**
   * Exactly one of enterpriseId and parkId is set to null: a BEGINNER account is searched by
   * enterprise, any other version by its active park.
   */
  private owner() {
    const { activeTenantryId: tenantryId, activeVersion, enterpriseId, activeParkId } = this.user();
    return activeVersion === 'BEGINNER'
      ? { tenantryId, enterpriseId, parkId: null }
      : { tenantryId, enterpriseId: null, parkId: activeParkId };
  }
}
