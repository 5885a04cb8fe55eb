/*
 * Lets a person enter a name and a six-digit password for a visitor and saves them for the lock in
 * `id`. The form starts with a default name and random digits, so it can be saved as it is. A save
 * runs through `whenKept`, which ends the chain on a duplicate password, then offers to share the
 * result; the page closes only if that offer is declined.
 */
import { Component, inject, input } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { switchMap } from 'rxjs';
import { PageStack } from '@/navigation/page-stack';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { faultInDigits, passwordRow, randomPassword } from '../lock-password';
import { PasswordDialogs } from '../password-dialogs';
import { LockPassword, SmartDoorlockService } from '../smart-doorlock.service';

/** Makes a password that lets a visitor in once. */
@Component({
  selector: 'page-add-visitor',
  imports: [FieldRows, IonContent, IonFooter, NoSubject, PageHeader],
  template: `
    <ion-header pageTitle="新增访客" />
    <ion-content>
      @if (id()) {
        <app-field-rows class="card" [form]="form" [rows]="rows" />
        <aside>
          <p>提示：</p>
          <p>1. 临时密码生成后有效期为 15 分钟。</p>
          <p>2. 临时密码生成后有效期内可使用 1次。</p>
          <p>3. 如需查看临时密码，请前往访客管理。</p>
        </aside>
      } @else {
        <app-no-subject />
      }
    </ion-content>
    @if (id()) {
      <ion-footer class="actions">
        <button class="button primary" (click)="save()">保 存</button>
      </ion-footer>
    }
  `,
})
export class AddVisitorPage {
  /** The lock. */
  readonly id = input('');
  /**
   * Decides which key the shared text names: true gives 9#, while false or an unset value gives #.
   */
  readonly nb = input<boolean>();

  private readonly locks = inject(SmartDoorlockService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(PasswordDialogs);

  protected readonly form = inject(NonNullableFormBuilder).group({
    name: '访客',
    passwords: randomPassword(),
  });
  protected readonly rows: FieldRow<LockPassword>[] = [{ key: 'name', label: '用户名' }, passwordRow];

  protected save() {
    const visitor = { ...this.form.getRawValue(), doorLockId: this.id() };
    const fault = faultInDigits(visitor.passwords);
    if (fault) return void this.dialogs.tell(fault);
    // Server fields in `pass` override the typed ones, which fill in whatever the reply lacks. A
    // share that was tried resolves to true even if it failed, and the page then stays open.
    this.locks
      .addTempUser(visitor)
      .pipe(
        this.dialogs.whenKept,
        switchMap((pass) => this.dialogs.offerToShare('新增访客成功', { ...visitor, ...pass }, !!this.nb())),
      )
      .subscribe((shared) => void (shared || this.stack.pop()));
  }
}
