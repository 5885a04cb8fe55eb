/*
 * Holds the state and rules of the archive form for the pages that show it: one group for the work
 * information, one for the personal data, and the pictures. `fill` loads a stored archive and
 * keeps it; the card lists describe the lines to show; `isRight` checks one group. `save` checks
 * both again, fetches the present work information of a stored archive, merges it with what was
 * entered and sends everything as one body. The kept archive supplies both the histories and the
 * state to compare with.
 */
import { inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { EMPTY, forkJoin, map, of, switchMap } from 'rxjs';
import { departmentField, positionField } from '@/components/modal-department/department-fields';
import { changedMeanwhile } from '@/kit/changed-meanwhile';
import { codeToLabel, labelsAsCodes } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { addMonths, dateText, today } from '@/kit/dates';
import { DictConstants } from '@/kit/dict-constants';
import { rowsIn } from '@/kit/replies';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { DataDictService } from '@/providers/data-dict-service';
import { RecordPhotos } from '@/providers/record-photos';
import { SubmitFormService } from '@/providers/submit-form-service';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import {
  ArchiveSaveBody,
  EmployeeArchive,
  UserArchivesService,
  pictureCodes,
} from '../user-archives.service';
import { newPerson, newWork, storedFields } from './archive-fields';

/**
 * Ids and names are both required, so an id without its name fails the check. The constructor adds
 * the validator to each of these.
 */
const requiredWork = [
  'jobNumber',
  'name',
  'phone',
  'parentDeptId',
  'parentDeptName',
  'deptId',
  'deptName',
  'positionId',
  'positionName',
  'associatedId',
  'associatedAccount',
  'employeeType',
  'status',
  'entryTime',
] as const;

/** The names are set with the ids and have no lines of their own. When one is missing, the tip asks to choose again. */
const chosenNames = [
  { key: 'parentDeptName', label: '部门', pick: true },
  { key: 'deptName', label: '主部门', pick: true },
  { key: 'positionName', label: '职位', pick: true },
  { key: 'associatedAccount', label: '关联账号', pick: true },
];

/** What approvals change in an archive: the post, the end of the probation and the resignation. */
const approvedFields = [
  ['parentDeptId', 'parentDeptName', 'deptId', 'deptName', 'positionId', 'positionName'],
  ['status', 'correctionTime'],
  ['leaveDate', 'leaveReason'],
] as const;

/**
 * Copies each row before marking it, so the stored archive stays as it was loaded and a second
 * save starts from the same rows.
 */
const saved = <Row extends object>(rows: readonly Row[] | null | undefined) => ({
  details: rowsIn(rows).map((row) => ({ ...row, defag: 2 as const })),
});

/** The form of a new or changed archive: its fields, its pictures and the save. Each page creates its own. */
export class ArchiveForm {
  private readonly archives = inject(UserArchivesService);
  private readonly dictionary = inject(DataDictService);
  private readonly user = inject(AppConfigService).user;
  private readonly check = inject(SubmitFormService);
  private readonly close = closingStep();
  private readonly stack = inject(PageStack);
  private readonly whenAnswered = answered();
  private readonly build = inject(NonNullableFormBuilder);

  /**
   * Fields below read these controls while they are initialised, so the groups have to be declared
   * first.
   */
  readonly work = this.build.group(newWork);
  readonly person = this.build.group(newPerson);
  readonly photos = new RecordPhotos(pictureCodes);
  /** The archive that the form was filled with. No step shows its histories, but every save has to contain them. */
  private stored: Partial<EmployeeArchive> = {};

  /**
   * Without a department there is nothing to ask for, so no request is sent. The list of positions
   * is also the source of the name in `nameThePosition`.
   */
  private readonly position = positionField(this.work.controls, (deptId) =>
    deptId ? this.archives.getPositionList(deptId, this.user().activeEnterpriseId ?? '') : EMPTY,
  );
  /** The latest day that can be chosen, except for identity cards, which are valid for longer. */
  private readonly latest = addMonths(today(), 120);
  /**
   * Shared by the dates that cannot lie before the entry: with an entry on 1 March 2024, that day
   * is the earliest choice. The lower limit is a function, so it follows the form; without an
   * entry date there is none.
   */
  private readonly fromEntry = {
    as: 'day',
    min: () => dateText(this.work.value.entryTime) || undefined,
    max: () => this.latest,
  } as const;

  /**
   * Besides describing the lines, these rows give `isRight` the label for a field that fails. A
   * new required field therefore needs a row here or an entry in `chosenNames`.
   */
  readonly workCards: { title?: string; rows: FieldRow<typeof newWork>[] }[] = [
    {
      title: '基本信息',
      rows: [
        { key: 'jobNumber', label: '工号' },
        { key: 'name', label: '姓名' },
        { key: 'englishName', label: '英文名' },
        { key: 'phone', label: '手机号', as: 'phone' },
        { key: 'email', label: '邮箱' },
        {
          key: 'parentDeptId',
          label: '部门',
          ...departmentField(
            { deptId: this.work.controls.parentDeptId, deptName: this.work.controls.parentDeptName },
            { many: true },
          ),
        },
        { key: 'deptId', label: '主部门', ...departmentField(this.work.controls) },
        { key: 'positionId', label: '职位', ...this.position },
        {
          key: 'associatedId',
          label: '关联账号',
          pick: () => this.chooseUser(),
          text: () => this.work.value.associatedAccount ?? '',
          replaceOnly: true,
        },
      ],
    },
    {
      title: '工作信息',
      rows: [
        { key: 'employeeType', label: '员工类型', codes: () => this.dictionary.getDataDicts('staff_type') },
        { key: 'status', label: '员工状态', codes: () => this.dictionary.getDataDicts('staff_status') },
        { key: 'officeLocation', label: '办公地点' },
        { key: 'rank', label: '岗位职级' },
        { key: 'entryTime', label: '入职时间', placeholder: '点击选择入职时间', as: 'day' },
        { key: 'probationPeriod', label: '试用期' },
        {
          key: 'estimateCorrectionTime',
          label: '预计转正日期',
          placeholder: '点击选择预计转正日期',
          ...this.fromEntry,
        },
        { key: 'correctionTime', label: '转正日期', placeholder: '点击选择转正时间', ...this.fromEntry },
        { key: 'leaveDate', label: '离职日期', placeholder: '点击选择离职日期', ...this.fromEntry },
      ],
    },
    {
      rows: [
        { key: 'positiveEvaluation', label: '转正评价', as: 'area' },
        { key: 'leaveReason', label: '离职原因', as: 'area' },
      ],
    },
  ];

  /**
   * The bank account has its rows here and its controls in `person`, although it is stored with
   * the work information: `fill` moves it in and `save` copies it back.
   */
  readonly personCards: { title: string; rows: FieldRow<typeof newPerson>[] }[] = [
    {
      title: '个人信息',
      rows: [
        { key: 'personID', label: '身份证号码' },
        {
          key: 'personIDTime',
          label: '身份证有效开始日期',
          placeholder: '点击选择身份证有效开始日期',
          as: 'day',
        },
        {
          key: 'personIDendTime',
          label: '身份证有效截止日期',
          placeholder: '点击选择身份证有效截止日期',
          as: 'day',
          min: () => dateText(this.person.value.personIDTime) || undefined,
        },
        { key: 'personIDAddress', label: '身份证地址' },
        {
          key: 'birthDate',
          label: '出生日期',
          placeholder: '点击选择出生日期',
          as: 'day',
          max: () => this.latest,
        },
        {
          key: 'gender',
          label: '性别',
          as: 'radio',
          codes: [
            { code: '2', label: '男' },
            { code: '1', label: '女' },
          ],
        },
        {
          key: 'type',
          label: '户籍类型',
          as: 'radio',
          codes: [
            { code: '1', label: '城市户口' },
            { code: '2', label: '非城市户口' },
          ],
        },
        { key: 'domicile', label: '户籍地' },
        {
          key: 'politicalOutlook',
          label: '政治面貌',
          codes: DictConstants.politic_countenance_type,
        },
        {
          key: 'maritalStatus',
          label: '婚姻状况',
          as: 'radio',
          codes: [
            { code: '1', label: '已婚' },
            { code: '2', label: '未婚' },
            { code: '3', label: '其他' },
          ],
        },
      ],
    },
    {
      title: '学历信息',
      rows: [
        {
          key: 'education',
          label: '最高学历',
          codes: () => labelsAsCodes(this.dictionary.getDataDicts('education')),
        },
        { key: 'graduationSchool', label: '毕业院校' },
        {
          key: 'graduationTime',
          label: '毕业时间',
          placeholder: '点击选择毕业时间',
          as: 'day',
          max: () => this.latest,
        },
        { key: 'major', label: '所学专业' },
      ],
    },
    {
      title: '银行账号',
      rows: [
        { key: 'bankCardNumber', label: '银行卡号', as: 'digits' },
        { key: 'bankOpen', label: '开户行' },
      ],
    },
    {
      title: '紧急联系人信息',
      rows: [
        { key: 'contactsName', label: '紧急联系人姓名' },
        { key: 'relationship', label: '紧急联系人关系' },
        { key: 'contactsPhone', label: '紧急联系人电话', as: 'phone' },
      ],
    },
  ];

  constructor() {
    for (const field of requiredWork) this.work.controls[field].addValidators(CustomValidators.required);
    this.person.controls.personID.addValidators(CustomValidators.required);
  }

  /** Fills the form with a stored archive. */
  fill(archive: EmployeeArchive) {
    const { workinformation, personal } = archive;
    const { bankCardNumber, bankOpen } = workinformation;
    // A field that the stored part lacks is set to undefined here instead of keeping the default
    // of a new archive: without a stored `rank`, the control no longer holds an empty text.
    this.work.patchValue(storedFields(newWork, workinformation));
    // The bank account comes last so that it wins over fields of the same name in the personal
    // data.
    this.person.patchValue(storedFields(newPerson, { ...personal, bankCardNumber, bankOpen }));
    // Read again by `save` and `currentWork`; without it, the histories would be missing from the
    // save and the comparison with the server would be skipped.
    this.stored = archive;
    if (personal.id) this.photos.load(personal.id);
  }

  /** Checks one of the two groups, and shows the tip of the first field that fails. */
  isRight(part: 'work' | 'person') {
    // Has to come before the check, which would otherwise see an outdated or empty name; the name
    // is required too.
    this.nameThePosition();
    const lines = [
      ...this.workCards.flatMap(({ rows }) => rows),
      ...this.personCards.flatMap(({ rows }) => rows),
      ...chosenNames,
    ];
    return this.check.validate(this[part], lines);
  }

  /** Saves the archive and closes the page, or shows what is missing or why the server refused. */
  save() {
    // Steps that have been passed can be wrong again: another department empties the position.
    if (!this.isRight('work') || !this.isRight('person')) return;
    // Nothing is sent until both parts have finished, and if one ends without a value, `forkJoin`
    // emits nothing and no save follows.
    const request = forkJoin({ work: this.currentWork(), photos: this.photos.complete() }).pipe(
      map(({ work, photos }): ArchiveSaveBody => {
        const personal = { ...this.person.getRawValue(), ...photos };
        const { bankCardNumber, bankOpen } = personal;
        // The three delete lists stay empty because no step of this form removes rows from the
        // histories.
        return {
          personal,
          education: saved(this.stored.listEducation),
          workexperience: saved(this.stored.listWorkexperience),
          familymember: saved(this.stored.listFamilymember),
          workinformation: { ...work, bankCardNumber, bankOpen },
          deleteEducation: [],
          deleteWorkexperience: [],
          deleteFamilymember: [],
        };
      }),
      switchMap((archive) => this.archives.addOrEditArchives(archive)),
    );
    void this.close({ request, done: '保存成功。' });
  }

  /** The work information as entered, with what has been approved since the form was filled. */
  private currentWork() {
    // Three versions meet here: `entered` now, `shown` when the form was filled, `present` on the
    // server. If the status was 1 when shown and an approval has since made it 2, sending
    // `entered` alone would write the 1 back.
    const entered = this.work.getRawValue();
    const { workinformation } = this.stored;
    // A new archive has nothing on the server to compare with.
    if (!workinformation) return of(entered);
    // Goes through `storedFields` like `present`, so that times are compared in the same text
    // form.
    const shown = storedFields(newWork, workinformation);
    return this.archives.getDetail(workinformation.id).pipe(
      this.whenAnswered,
      map((archive) => {
        // Without work information in the reply, the stored one stands in, so `present` equals
        // `shown`.
        const present = storedFields(newWork, archive?.workinformation ?? workinformation);
        return { ...entered, ...changedMeanwhile(approvedFields, { entered, shown, present }) };
      }),
    );
  }

  /** The position may have been renamed since it was chosen. */
  private nameThePosition() {
    const { positionId, positionName } = this.work.controls;
    // If the loaded positions give no label for the id, the name stays as it is rather than being
    // emptied.
    const name = codeToLabel(positionId.value, this.position.codes());
    if (name) positionName.setValue(name);
  }

  /**
   * Takes the first person chosen and sets id and name together, as both are required. If the
   * modal gives back nothing, the account stays as it was.
   */
  private async chooseUser() {
    const [person] = (await this.stack.openModal('ShareUser', {})) ?? [];
    if (person) this.work.patchValue({ associatedId: person.id, associatedAccount: person.name });
  }
}
