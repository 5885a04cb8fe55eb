import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { Subject, filter, map, of, switchMap, tap } from 'rxjs';
import { departmentField, positionField } from '@/components/modal-department/department-fields';
import { changedMeanwhile } from '@/kit/changed-meanwhile';
import { codeToLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { ifAny, rowsIn, successful } from '@/kit/replies';
import { answered } from '@/providers/accepted';
import { ToastMessageService } from '@/providers/toast-message-service';
import settings from '@/settings.json';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import {
  AccountCheckReply,
  DepartmentNode,
  SectoralStructureService,
  StaffAccount,
} from '../sectoral-structure.service';
import { findingOf } from './account-check';

/**
 * What the form shows for fields that a stored account lacks. The defaults of a new account would give a colleague all
 * rights and the initial password.
 */
const notStored: Partial<StaffAccount> = { psw: '', admin: false, sex: '' };

const postFields = ['deptId', 'deptName', 'roleIds', 'roleNames'] as const;

/** The form for a staff account. A new one is linked to an existing user of the platform or creates a new user. */
@Component({
  selector: 'page-sectoral-structure-add-user',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header [pageTitle]="isEdit() ? '编辑员工' : '新增员工'" />
    <app-record-form [form]="form" [cards]="cards()" [record]="begun" [save]="save" />
  `,
})
export class SectoralStructureAddUserPage {
  /** The company. */
  readonly enterpriseId = input('');
  /** The department that is preset for a new account. */
  readonly deptData = input<DepartmentNode>();
  readonly isEdit = input<boolean>();
  /** The staff account to edit. */
  readonly id = input<string>();
  private readonly structure = inject(SectoralStructureService);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAnswered = answered();
  private readonly fields = inject(NonNullableFormBuilder);

  protected readonly form = this.fields.group({
    userId: '',
    account: ['', CustomValidators.required],
    psw: [settings.initialStaffPassword, CustomValidators.required],
    phone: ['', CustomValidators.required],
    userName: ['', CustomValidators.required],
    admin: true,
    idNumber: '',
    deptId: '',
    deptName: '',
    roleIds: '',
    roleNames: '',
    email: '',
    sex: '0',
    remark: '',
    enterpriseId: '',
    id: this.fields.control<string | null>(null),
    parkId: '',
    parkName: '',
    parkRoleList: this.fields.control<readonly unknown[]>([]),
    staffType: '',
  });
  private readonly post = {
    deptId: this.form.controls.deptId,
    deptName: this.form.controls.deptName,
    positionId: this.form.controls.roleIds,
    positionName: this.form.controls.roleNames,
  };
  private readonly department = departmentField(this.post, { company: this.enterpriseId });
  private readonly position = positionField(this.post, (deptId) =>
    this.structure.getPositionList({ deptId: deptId || null, enterpriseId: this.enterpriseId() }),
  );

  /** Whether the account belongs to an existing user, who already has a password and a phone. */
  private readonly links = signal(false);
  protected readonly cards = computed<FieldRow<StaffAccount>[][]>(() => [
    [
      {
        key: 'account',
        label: '账号手机',
        note: '(录入账号手机匹配)',
        as: 'phone',
        left: () => this.typed.next(this.form.controls.account.value),
      },
      ...(this.links() ? [] : this.ownRows()),
      { key: 'admin', label: '是否管理员', note: '(拥有所有权限)', as: 'radio' },
      { key: 'userName', label: '姓名' },
      { key: 'idNumber', label: '身份证号码' },
      { key: 'deptId', label: '所属部门', ...this.department },
      { key: 'email', label: '电子邮箱' },
      { key: 'roleIds', label: '职位', ...this.position },
      { key: 'sex', label: '性别', as: 'radio', codes: DictConstants.sexArr },
    ],
    [{ key: 'remark', label: '备注', as: 'area' }],
  ]);
  private readonly ownRows = computed((): FieldRow<StaffAccount>[] => [
    // Nobody else may see a colleague's password.
    {
      key: 'psw',
      label: '登录密码',
      as: 'password',
      autocomplete: 'new-password',
      alwaysHidden: this.isEdit(),
    },
    { key: 'phone', label: '联系手机', as: 'phone' },
  ]);

  protected readonly begun = new Loaded<Partial<StaffAccount>>(
    () => {
      const id = this.id();
      if (this.isEdit() && id)
        return this.structure.getUserDetail(id).pipe(
          successful,
          map((staff) => staff && { ...notStored, ...staff, parkRoleList: rowsIn(staff.parkRoleList) }),
        );
      const { id: deptId = '', deptName = '' } = this.deptData() ?? {};
      return of({ deptId, deptName, enterpriseId: this.enterpriseId() });
    },
    () => (this.isEdit() ? this.id() : this.enterpriseId()),
  );

  /** Emits the account when its field loses the focus. */
  private readonly typed = new Subject<string>();
  /** The account that was checked last, or the stored one: the other fields were filled in for it. */
  private readonly settled = linkedSignal(() => this.begun.value()?.account);

  constructor() {
    this.form.controls.account.valueChanges
      .pipe(
        filter((account) => account !== this.settled()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.forget());
    this.typed
      .pipe(
        filter(Boolean),
        switchMap((account) => this.check(account)),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  protected readonly save = () => {
    const { account, phone, psw } = this.form.getRawValue();
    if (account === this.settled()) return this.send();
    // The check failed when the field was left: without it, the account could be saved with another user.
    return this.check(account).pipe(
      // A new user keeps the phone and the password that were typed since.
      tap(() => this.links() || this.form.patchValue({ phone, psw })),
      switchMap(() => this.send()),
    );
  };

  private send() {
    const entered = this.form.getRawValue();
    if (!this.isEdit()) return this.structure.addUser(this.written(entered));
    const shown: Partial<StaffAccount> = this.begun.value() ?? {};
    return this.structure.getUserDetail(entered.id ?? '').pipe(
      this.whenAnswered,
      // Another post may have been approved since the form was filled.
      map((present) => changedMeanwhile([postFields], { entered, shown, present })),
      switchMap((post) =>
        this.structure
          .clearUserMenuRedis(shown.userId ?? '')
          .pipe(switchMap(() => this.structure.editUser(this.written({ ...entered, ...post })))),
      ),
    );
  }

  /** The account as it is sent, with the present name of its position. */
  private written({ psw, ...staff }: ReturnType<typeof this.form.getRawValue>) {
    const roleNames = codeToLabel(staff.roleIds, this.position.codes()) || staff.roleNames;
    return { ...staff, roleNames, psw: psw || undefined };
  }

  /** Looks up who has the account, and fills in what follows from that. */
  private check(account: string) {
    return this.structure.checkExistUserAccount(account, this.enterpriseId()).pipe(
      ifAny,
      tap((reply) => this.settle(account, reply)),
    );
  }

  /** Empties the fields that were filled in for the former account. */
  private forget() {
    const { userId, phone, psw } = this.form.controls;
    userId.setValue(this.begun.value()?.userId ?? '');
    if (phone.value === this.settled()) phone.setValue('');
    if (this.links()) {
      psw.reset();
      psw.enable();
      this.links.set(false);
    }
    this.settled.set(undefined);
  }

  private settle(account: string, reply?: AccountCheckReply) {
    const { changes, links, tip } = findingOf(
      account,
      reply,
      this.begun.value(),
      settings.initialStaffPassword,
    );
    if (tip) this.toasts.showInfo(tip);
    // The same account was checked before: what was typed since then must stay.
    if (account === this.settled()) return;
    this.settled.set(account);
    this.form.patchValue(changes);
    if (links === undefined) return;
    this.links.set(links);
    // A disabled field need not be filled in.
    if (links) this.form.controls.psw.disable();
    else this.form.controls.psw.enable();
  }
}
