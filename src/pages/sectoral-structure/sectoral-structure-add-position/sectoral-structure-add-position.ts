import { Component, inject, input } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { of } from 'rxjs';
import { departmentField } from '@/components/modal-department/department-fields';
import { CustomValidators } from '@/kit/custom-validators';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { DepartmentNode, PositionRecord, SectoralStructureService } from '../sectoral-structure.service';

@Component({
  selector: 'page-sectoral-structure-add-position',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header [pageTitle]="editId() ? '编辑职位' : '新增职位'" />
    <app-record-form [form]="form" [cards]="cards" [record]="begun" [save]="save" />
  `,
})
export class SectoralStructureAddPositionPage {
  /** The company of a new position. An edited one is saved without it and stays in its company. */
  readonly enterpriseId = input<string>();
  /** The department that is preset for a new position. */
  readonly deptData = input<DepartmentNode>();
  /** The position to edit; without one the form creates a position. */
  readonly editId = input<string>();
  private readonly structure = inject(SectoralStructureService);
  private readonly fields = inject(NonNullableFormBuilder);

  protected readonly form = this.fields.group({
    roleName: ['', CustomValidators.required],
    deptName: '',
    deptId: '',
    remark: '',
    // These two are edited elsewhere and sent back unchanged.
    conditions: '',
    duty: '',
    id: this.fields.control<string | null>(null),
  });
  protected readonly cards: FieldRow<PositionRecord>[][] = [
    [
      {
        key: 'deptId',
        label: '所属部门',
        placeholder: '请选择上级部门',
        ...departmentField(this.form.controls, {
          company: () => this.enterpriseId() ?? this.begun.value()?.enterpriseId,
        }),
      },
      { key: 'roleName', label: '职位名称' },
    ],
    [{ key: 'remark', label: '职位描述', as: 'area' }],
  ];

  /** What the form is filled with at first. */
  protected readonly begun = new Loaded<Partial<PositionRecord>>(
    () => {
      const id = this.editId();
      if (id) return this.structure.getPositionDetail(id).pipe(successful);
      const { id: deptId = '', deptName = '' } = this.deptData() ?? {};
      return of({ deptId, deptName });
    },
    () => this.editId() || this.enterpriseId(),
  );

  protected readonly save = () => {
    const position = { ...this.form.getRawValue(), enterpriseId: this.enterpriseId() };
    return this.editId() ? this.structure.editPosition(position) : this.structure.addPosition(position);
  };
}
