/*
 * Offers a searchable list of people and hands the chosen one to whoever opened the modal. The
 * picker loads its pages through the service, and its confirm event closes the modal with the
 * choice as the result.
 */
import { Component, inject } from '@angular/core';
import { ListPicker } from '@/components/list-picker/list-picker';
import { Picker } from '@/components/list-picker/picker';
import { ModalRef } from '@/navigation/modal-ref';
import { PersonFilter, PersonSummary, PositiveManageService } from '@/providers/positive-manage-service';

/** The modal page in which somebody on probation is chosen. */
@Component({
  selector: 'page-user-positive-add-user',
  imports: [ListPicker],
  template: `<app-list-picker pageTitle="选择申请人" [picker]="picker" (confirm)="modal.close($event)" />`,
})
export class UserPositiveAddUserPage {
  /**
   * The result is partial: confirming without a choice gives a person without fields, so the
   * opener has to fill the gaps.
   */
  readonly modal = inject<ModalRef<Partial<PersonSummary>>>(ModalRef);
  private readonly service = inject(PositiveManageService);
  /**
   * Gender is compared as text, so 1 and '1' get the same label.
   */
  protected readonly picker = new Picker<PersonSummary, PersonFilter>({
    id: 'id',
    name: 'name',
    details: [
      { label: '性别', text: ({ gender }) => (String(gender) === '1' ? '女' : '男') },
      { label: '部门', key: 'deptName' },
    ],
    search: { key: 'name', placeholder: '请输入申请人名称' },
    filter: [
      { text: '申请人', type: 'text', key: 'name' },
      { text: '部门', type: 'text', key: 'deptName' },
    ],
    request: (page, filter) => this.service.getPerson(page, filter),
  });

  ionViewWillEnter() {
    this.picker.list.refresh();
  }
}
