/*
 * Lets the user enter a new supplier together with a list of contacts, and saves both in one
 * request. Contacts are edited in a separate editor that is built from `controls`, while
 * `contacts` describes how they look in the list. `missingIn` holds the rule for a complete
 * contact: it is applied when a contact is edited and again to all contacts before saving.
 */
import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { EMPTY } from 'rxjs';
import { SearchControl, editRow } from '@/components/search-content/search-control';
import { CustomValidators } from '@/kit/custom-validators';
import { PageStack } from '@/navigation/page-stack';
import { ToastMessageService } from '@/providers/toast-message-service';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { MaterialService, SupplierContact, SupplierRecord } from '../../material.service';

/**
 * Shared by all new contacts, so it must not be changed. `add` puts a copy into the list;
 * otherwise two unfinished contacts would be the same object.
 */
const newContact: SupplierContact = { name: '', phone: '', qqWechatOrEmail: '', contactsStatus: true };
/**
 * The codes are booleans, not texts, because `contactsStatus` is stored as one.
 */
const yesOrNo = [
  { code: true, label: '是' },
  { code: false, label: '否' },
];

/** Adds a supplier. */
@Component({
  selector: 'page-purchase-way-add',
  imports: [DocumentLines, PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="新增采购渠道" />
    <app-record-form button="保存" [cards]="cards" [form]="form" [save]="save">
      <app-document-lines
        [control]="form.controls.supplierItemList"
        [look]="contacts"
        [edit]="edit"
        [add]="add"
      />
    </app-record-form>
  `,
})
export class PurchaseWayAddPage {
  private readonly service = inject(MaterialService);
  private readonly stack = inject(PageStack);
  private readonly toasts = inject(ToastMessageService);

  /**
   * Only the name of the supplier is required. The contacts have no validator here, as `save`
   * checks them and names the one that is incomplete.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    supplierName: ['', CustomValidators.required],
    vatTaxRate: '',
    taxpayerIdentificationNumber: '',
    depositBank: '',
    bankNumber: '',
    remark: '',
    supplierItemList: [[] as readonly SupplierContact[]],
  });
  protected readonly cards: FieldRow<SupplierRecord>[][] = [
    [
      { key: 'supplierName', label: '渠道名称' },
      { key: 'vatTaxRate', label: '增值税税率(%)', placeholder: '请输入增值税税率', as: 'decimal' },
      { key: 'taxpayerIdentificationNumber', label: '纳税人识别号' },
      { key: 'depositBank', label: '开户银行' },
      { key: 'bankNumber', label: '银行账号', as: 'digits' },
      { key: 'remark', label: '备注', as: 'area' },
    ],
  ];
  protected readonly contacts: LinesLook<SupplierContact> = {
    caption: '联系人',
    rows: [
      { label: '联系人', key: 'name' },
      { label: '手机', key: 'phone' },
      { label: 'QQ/微信/Email', key: 'qqWechatOrEmail' },
      { label: '首要联系人', text: ({ contactsStatus }) => (contactsStatus ? '是' : '否') },
    ],
    sums: [],
  };
  /**
   * The fields of the editor. They cover the same four properties that `contacts` shows.
   */
  private readonly controls: SearchControl<SupplierContact>[] = [
    { text: '联系人', type: 'text', key: 'name' },
    { text: '手机', type: 'text', key: 'phone' },
    { text: 'QQ/微信/Email', type: 'text', key: 'qqWechatOrEmail' },
    { text: '首要联系人', type: 'selectonly', key: 'contactsStatus', options: yesOrNo },
  ];

  /**
   * Results in the entered contact, or in undefined if the editor gave none or a required field is
   * missing. A contact with a name but no phone brings the message '请输入手机', and its changes are
   * not taken over. `add` relies on the undefined to fall back to an empty contact.
   */
  protected readonly edit = async (contact: SupplierContact) => {
    const changes = await editRow(this.stack, this.controls, contact);
    const missing = changes && missingIn(changes);
    if (missing) this.toasts.showInfoString(`请输入${missing}`);
    return missing ? undefined : changes;
  };
  /** An unfinished contact stays in the list, to be completed or deleted. */
  protected readonly add = async () => (await this.edit(newContact)) ?? { ...newContact };

  protected readonly save = () => {
    const supplier = this.form.getRawValue();
    // Finds the first contact for which `missingIn` returns a label. The result is -1 if all are
    // complete, and also if there are none, so a supplier can be saved without contacts.
    const incomplete = supplier.supplierItemList.findIndex(missingIn);
    if (incomplete < 0) return this.service.addSupplier(supplier);
    // The index starts at 0 and the numbers shown to the user at 1: index 1 is reported as '联系人2'.
    this.toasts.showInfoString(`联系人${incomplete + 1}的信息没有输入完整`);
    return EMPTY;
  };
}

/**
 * The name is checked before the phone, so a contact without either is reported for its name. The
 * constant may stand below the class because it is read only when the methods run, after the
 * module has been evaluated.
 */
const missingIn = ({ name, phone }: SupplierContact) => (!name ? '联系人' : !phone ? '手机' : undefined);
