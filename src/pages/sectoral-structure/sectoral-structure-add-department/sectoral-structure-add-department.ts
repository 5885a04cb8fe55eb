/*
 * One form both creates and edits a department; the presence of editId decides the title, the
 * initial values and the call that saves. The initial values come from the server for an edit, or
 * from the company and parent handed in for a new department. The shared record form receives the
 * controls, the rows, these values and the save function. The pickers for head and parent write an
 * id together with a name.
 */
import { Component, inject, input } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { of } from 'rxjs';
import { departmentField } from '@/components/modal-department/department-fields';
import { CustomValidators } from '@/kit/custom-validators';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { DepartmentNode, DepartmentRecord, SectoralStructureService } from '../sectoral-structure.service';

@Component({
  selector: 'page-sectoral-structure-add-department',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header [pageTitle]="editId() ? '编辑部门' : '新增部门'" />
    <app-record-form [form]="form" [cards]="cards" [record]="begun" [save]="save" />
  `,
})
export class SectoralStructureAddDepartmentPage {
  /** The company of a new department. */
  readonly enterpriseId = input<string>();
  /** The parent that is preset for a new department. */
  readonly deptData = input<DepartmentNode>();
  /** The department to edit; without one the form creates a department. */
  readonly editId = input<string>();
  private readonly structure = inject(SectoralStructureService);
  private readonly stack = inject(PageStack);
  /**
   * Must stand before the form: class fields are set up in order, and the form and the rows below
   * depend on it.
   */
  private readonly fields = inject(NonNullableFormBuilder);

  /**
   * The names of head and parent have no row of their own; they supply the readable text for the
   * ids. The id stays null for a new department.
   */
  protected readonly form = this.fields.group({
    deptName: ['', CustomValidators.required],
    changerId: '',
    changerName: '',
    parentName: '',
    parentId: '',
    phone: '',
    fax: '',
    deptFunction: '',
    remark: '',
    enterpriseId: '',
    id: this.fields.control<string | null>(null),
  });
  protected readonly cards: FieldRow<DepartmentRecord>[][] = [
    [
      { key: 'deptName', label: '部门名称' },
      {
        key: 'changerId',
        label: '部门主管',
        pick: () => this.chooseHead(),
        // The control of this row holds the id, so the name is taken from its companion control.
        text: () => this.form.controls.changerName.value,
        replaceOnly: true,
      },
      {
        key: 'parentId',
        label: '上级部门',
        ...departmentField(
          { deptId: this.form.controls.parentId, deptName: this.form.controls.parentName },
          // It may be another company than the one the user is active in.
          { company: () => this.form.controls.enterpriseId.value },
        ),
      },
      { key: 'phone', label: '电话' },
      { key: 'fax', label: '传真' },
    ],
    [{ key: 'deptFunction', label: '部门职能', as: 'area' }],
    [{ key: 'remark', label: '备注', as: 'area' }],
  ];

  /** What the form is filled with at first. */
  protected readonly begun = new Loaded<Partial<DepartmentRecord>>(
    () => {
      const id = this.editId();
      if (id) return this.structure.getDeptDetail(id).pipe(successful);
      // A parent { id: 'd3', deptName: 'Sales' } becomes parentId 'd3' and parentName 'Sales'. On
      // the first level of the organisation no parent is handed in, and both become empty texts.
      const { id: parentId = '', deptName: parentName = '' } = this.deptData() ?? {};
      return of({ enterpriseId: this.enterpriseId(), parentId, parentName });
    },
    () => this.editId() || this.enterpriseId(),
  );

  /**
   * An arrow function, because it is handed to the record form as a value and must keep its this.
   * getRawValue includes the ids and the company, which the rows don't all show.
   */
  protected readonly save = () => {
    const department = this.form.getRawValue();
    return this.editId() ? this.structure.editDept(department) : this.structure.addDept(department);
  };

  private async chooseHead() {
    const [head] = (await this.stack.openModal('ShareUser', {})) ?? [];
    // Id and name are patched together, so the name shown belongs to the id that is saved. Without
    // a choice both stay.
    if (head) this.form.patchValue({ changerId: head.id, changerName: head.name });
  }
}
