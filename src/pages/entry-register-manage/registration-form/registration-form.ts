/*
 * Holds everything that is entered for a registration, describes the rows in which it is shown,
 * and saves it. The person is a reactive form, the three histories are lists of rows, and the
 * pictures are kept apart, joining the person only when the record is sent. A stored registration
 * goes in through `fill`; `submit` checks, asks, completes the pictures and then sends all parts
 * in one request. An instance must be created in an injection context, as its fields inject their
 * services.
 */
import { inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { defer, filter, switchMap } from 'rxjs';
import { codeToLabel, labelsAsCodes } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { addMonths, today } from '@/kit/dates';
import { DictConstants } from '@/kit/dict-constants';
import { accepted } from '@/providers/accepted';
import { DataDictService } from '@/providers/data-dict-service';
import { Dialogs } from '@/providers/dialogs';
import { RecordPhotos } from '@/providers/record-photos';
import { SubmitFormService } from '@/providers/submit-form-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { EntryRegisterService, Registration } from '../entry-register.service';
import { historiesWith } from '../histories';
import { pictureCodes } from '../pictures';
import { choices, maritalStates, newPerson, storedFields } from '../registration-fields';
import { EditedHistory } from './edited-history';

const { required, number, min } = CustomValidators;

/** The form of a registration, new or edited, and how it is saved. Each page has an instance of its own. */
export class RegistrationForm {
  private readonly registrations = inject(EntryRegisterService);
  private readonly dictionary = inject(DataDictService);
  private readonly check = inject(SubmitFormService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();
  private readonly toasts = inject(ToastMessageService);
  private readonly saved = savedAlert();

  /**
   * Each field of `newPerson` becomes a control with its value as the default. Fields that no row
   * shows, such as `createId`, are therefore also kept and sent back.
   */
  readonly person = inject(NonNullableFormBuilder).group(newPerson);
  readonly photos = new RecordPhotos(pictureCodes);
  /**
   * The histories below are built from these tables, so this field has to stay above them.
   */
  private readonly tables = historiesWith(this.dictionary);
  private readonly education = new EditedHistory(this.tables.education);
  private readonly work = new EditedHistory(this.tables.work);
  private readonly family = new EditedHistory(this.tables.family);
  /**
   * The order decides whose objection is told first.
   */
  readonly histories = [this.education, this.work, this.family];

  /** The latest day to choose. Identity cards are valid for longer: their days have no such limit. */
  private readonly latest = addMonths(today(), 120);
  /**
   * Spread into the rows of ordinary days. `as const` keeps 'day' a literal type, which the rows
   * need, and `max` is a function that is read when called.
   */
  private readonly day = { as: 'day', max: () => this.latest } as const;
  /**
   * Returns a function, so the vocabulary is looked up when a row needs it. The rows are built
   * before the constructor calls `load`.
   */
  private readonly codes = (name: string) => () => this.dictionary.getDataDicts(name);

  readonly basicRows: FieldRow<typeof newPerson>[] = [
    { key: 'name', label: '姓名' },
    { key: 'englishName', label: '英文名' },
    { key: 'phone', label: '手机号', as: 'phone' },
    { key: 'personID', label: '身份证号码' },
    {
      key: 'personIDTime',
      label: '身份证有效开始日期',
      placeholder: '选择身份证有效开始日期',
      as: 'day',
    },
    {
      key: 'personIDendTime',
      label: '身份证有效截止日期',
      placeholder: '选择身份证有效截止日期',
      // An empty start is turned into undefined, which means no lower limit.
      min: () => this.person.value.personIDTime || undefined,
      as: 'day',
    },
    { key: 'birthDate', label: '出生日期', placeholder: '点击选择出生日期', ...this.day },
    { key: 'gender', label: '性别', as: 'radio', codes: choices('男', '女') },
    { key: 'personIDAddress', label: '身份证地址' },
    { key: 'type', label: '户籍类型', as: 'radio', codes: choices('城市户口', '非城市户口') },
    { key: 'domicile', label: '户籍地' },
    { key: 'nativePlace', label: '籍贯' },
    { key: 'politicalOutlook', label: '政治面貌', codes: DictConstants.politic_countenance_type },
    { key: 'maritalStatus', label: '婚姻状况', as: 'radio', codes: maritalStates },
    { key: 'fertilityStatus', label: '生育状态', as: 'radio', codes: choices('已生育', '未生育') },
    { key: 'nation', label: '民族' },
    { key: 'health', label: '健康状况', codes: this.codes('healthy_type') },
    { key: 'email', label: 'email' },
    { key: 'qq', label: 'QQ' },
    { key: 'weChat', label: '微信号' },
    { key: 'currentAddress', label: '现在地址' },
    { key: 'height', label: '身高', note: '（cm）', as: 'decimal' },
    { key: 'weight', label: '体重', note: '（kg）', as: 'decimal' },
    { key: 'englishLevel', label: '英语等级', codes: this.codes('english_level') },
    { key: 'computerLevel', label: '计算机等级', codes: this.codes('computer_level') },
    { key: 'specialty', label: '个人特长' },
  ];
  readonly educationRows: FieldRow<typeof newPerson>[] = [
    {
      key: 'education',
      label: '最高学历',
      // The labels serve as codes here, so a choice puts the label itself into the form.
      codes: () => labelsAsCodes(this.dictionary.getDataDicts('education')),
      // Some forms store the code.
      text: (value) => codeToLabel(value, this.dictionary.getDataDicts('education'), (label) => label),
    },
    { key: 'graduationSchool', label: '毕业院校' },
    { key: 'graduationTime', label: '毕业时间', placeholder: '点击选择毕业时间', ...this.day },
    { key: 'major', label: '所学专业' },
    { key: 'contactsName', label: '紧急联系人姓名' },
    { key: 'relationship', label: '紧急联系人关系' },
    { key: 'contactsPhone', label: '紧急联系人电话', as: 'phone' },
  ];
  readonly evaluationRows: FieldRow<typeof newPerson>[] = [
    { key: 'evaluate', label: '自我评价', as: 'area', placeholder: '自我评价' },
  ];

  constructor() {
    const { name, personID, height, weight } = this.person.controls;
    for (const control of [name, personID]) control.addValidators(required);
    // Both may stay blank. A height of 170.5 passes, '1.7m' is refused as no number, and a weight
    // of -1 as less than 0.
    for (const control of [height, weight]) control.addValidators([number, min(0)]);
    // Somebody may have changed the vocabularies since the app was started.
    this.dictionary.load();
  }

  /** Fills in a stored registration. */
  fill(registration: Registration) {
    this.person.patchValue(storedFields(newPerson, registration.personal));
    for (const history of this.histories) history.fill(registration);
    this.photos.load(registration.personal.id);
  }

  /** Whether all steps are valid. If not, a toast names the first fault. */
  isRight() {
    // Stops at a fault of the person, so that a faulty row does not bring a second toast.
    if (!this.check.validate(this.person)) return false;
    // Histories without an objection give an empty list and vanish, which leaves the first real
    // objection or undefined.
    const [objection] = this.histories.flatMap((history) => history.objection() ?? []);
    if (objection) this.toasts.showInfoString(objection);
    return !objection;
  }

  /**
   * The order matters: nothing is asked while the form has a fault, a refusal ends the flow at
   * `filter`, and the pictures must be complete before the request is built. The person and the
   * rows are read only at that point, so the request carries their state after the pictures are
   * done. The photos are spread last and win over fields of the same name.
   */
  submit() {
    if (!this.isRight()) return;
    defer(() => this.dialogs.confirm('是否保存'))
      .pipe(
        filter(Boolean),
        switchMap(() => this.photos.complete()),
        switchMap((photos) =>
          this.registrations.getAddUrl({
            personal: { ...this.person.getRawValue(), ...photos },
            education: { details: this.education.rows() },
            workexperience: { details: this.work.rows() },
            familymember: { details: this.family.rows() },
            deleteEducation: this.education.removed,
            deleteWorkexperience: this.work.removed,
            deleteFamilymember: this.family.removed,
          }),
        ),
        this.whenAccepted,
      )
      .subscribe(this.saved);
  }
}
