/*
 * Edits the password of one user of a door lock, or creates it. On start the stored user, or an
 * empty object for a new one, is loaded, and an effect copies it into the form. The chosen kind of
 * count and the type of lock decide which rows are shown. Saving checks the input, merges it over
 * the loaded user, sends it and leaves the page unless the new password was shared.
 */
import { Component, OnInit, computed, effect, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { of, switchMap } from 'rxjs';
import { dateText } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { faultIn, passwordRow } from '../lock-password';
import { PasswordDialogs } from '../password-dialogs';
import { LockPassword, LockUser, SmartDoorlockService } from '../smart-doorlock.service';

const rows: FieldRow<LockPassword>[] = [
  { key: 'name', label: '用户名' },
  {
    key: 'giveNumberType',
    label: '授权次数',
    codes: [
      { code: 0, label: '不限制' },
      { code: 1, label: '自定义' },
    ],
    alwaysChosen: true,
  },
  { key: 'giveNumber', label: '输入授权次数', placeholder: '请输入授权次数', as: 'digits' },
  { key: 'pwdStartTime', label: '生效日期', placeholder: '请选择', as: 'minute' },
  { key: 'pwdEndTime', label: '失效日期', placeholder: '请选择', as: 'minute' },
];

/** The lock needs seconds. The date wheel ends at minutes, and a server may send a day alone. */
const withSeconds = (time: string | null) => time && dateText(time, 'yyyy-MM-dd HH:mm:ss');

/** Gives somebody a password for a lock, or changes it. */
@Component({
  selector: 'page-add-user',
  imports: [FieldRows, IonContent, IonFooter, LoadFailed, PageHeader],
  template: `
    <ion-header [pageTitle]="isNew() ? '新增用户' : '修改用户'" />
    <ion-content>
      <app-load-failed [of]="begun" />
      @if (begun.value()) {
        <app-field-rows class="card" [form]="form" [rows]="rows()" />
        <app-field-rows class="card" [form]="form" [rows]="[passwordRow]" />
        <aside>
          <p>提示：</p>
          <p>1. 新增用户密码后，按门锁键盘上的“{{ nb() ? '9' : '' }}#”号同步成功后，则可以使用该密码</p>
          <p>2. 不能设置000000</p>
        </aside>
      }
    </ion-content>
    @if (begun.value()) {
      <ion-footer class="actions">
        <button class="button primary" (click)="save()">保存</button>
      </ion-footer>
    }
  `,
})
export class AddUserPage implements OnInit {
  /** The lock. */
  readonly id = input('');
  readonly type = input<'add' | 'edit'>('add');
  /** Whose password is changed. */
  readonly userId = input<string>();
  /**
   * For such a lock the kind of count is fixed, the times can be set only for a new password, and
   * the hint names 9# in place of #.
   */
  readonly nb = input(false);

  private readonly locks = inject(SmartDoorlockService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly passwords = inject(PasswordDialogs);
  private readonly builder = inject(NonNullableFormBuilder);

  protected readonly isNew = computed(() => this.type() === 'add');
  /** The password to edit, or an empty object for a new one. */
  protected readonly begun = new Loaded<Partial<LockUser>>(
    () =>
      this.isNew() ? of({}) : this.locks.getTempUser(this.userId() ?? '').pipe(this.passwords.whenAnswered),
    this.id,
  );
  protected readonly form = this.builder.group({
    name: this.builder.control<string | null>(''),
    giveNumberType: this.builder.control<number | string>(0),
    giveNumber: this.builder.control<number | string>(''),
    pwdStartTime: this.builder.control<string | null>(null),
    pwdEndTime: this.builder.control<string | null>(null),
    passwords: '',
  });
  /**
   * This is undefined until the control first changes, which does not equal '1', so the row for
   * the count starts hidden.
   */
  private readonly giveNumberType = toSignal(this.form.controls.giveNumberType.valueChanges);

  protected readonly rows = computed(() => {
    const isCounted = String(this.giveNumberType()) === '1';
    // The times of a password on an NB lock cannot be changed.
    const hasTimes = this.isNew() || !this.nb();
    // The count depends on its kind alone, the other rows on hasTimes. When editing on an NB lock
    // with kind 1, the name, the kind and the count remain, and both keys that end in "Time" drop
    // out.
    return rows.filter(({ key }) => (key === 'giveNumber' ? isCounted : hasTimes || !key.endsWith('Time')));
  });
  protected readonly passwordRow = passwordRow;

  constructor() {
    // Runs again whenever the loaded value changes and then overwrites what was typed. A stored
    // count of 0 is shown as an empty field, and patchValue ignores fields of the user that have
    // no control.
    effect(() => {
      const user = this.begun.value();
      this.form.patchValue({ ...user, giveNumber: user?.giveNumber || '' });
    });
  }

  /**
   * The inputs have no values yet in the constructor, so what depends on them waits until here.
   */
  ngOnInit() {
    if (this.nb()) this.form.controls.giveNumberType.disable();
    this.begun.load();
  }

  protected save() {
    // The raw value includes the disabled giveNumberType, which form.value would omit on an NB
    // lock.
    const typed = this.form.getRawValue();
    const fault = faultIn(typed);
    if (fault) return void this.passwords.tell(fault);
    // The order matters: typed values replace loaded ones, loaded fields without a control are
    // kept, and the last four entries override both. Kind 0 sends a count of 0 even if "5" is
    // still in the hidden field; kind 1 sends "5", or 0 when the field is empty.
    const user = {
      ...this.begun.value(),
      ...typed,
      doorLockId: this.id(),
      giveNumber: String(typed.giveNumberType) === '0' ? 0 : typed.giveNumber || 0,
      pwdStartTime: withSeconds(typed.pwdStartTime),
      pwdEndTime: withSeconds(typed.pwdEndTime),
    };
    // Both branches end in a flag. After an edit it is false, so the page closes once the alert is
    // done; after an addition, a true result of offerToShare keeps this code from closing it.
    (this.isNew() ? this.locks.addDoorLockUser(user) : this.locks.editDoorLockUser(user))
      .pipe(
        this.passwords.whenKept,
        switchMap((saved) =>
          this.isNew()
            ? this.passwords.offerToShare('新增用户成功', { ...user, ...saved }, this.nb())
            : this.dialogs.alert('修改用户成功').then(() => false),
        ),
      )
      .subscribe((shared) => void (shared || this.stack.pop()));
  }
}
