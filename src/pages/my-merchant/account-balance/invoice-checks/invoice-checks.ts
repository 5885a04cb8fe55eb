/*
 * Lists the monthly fee lines with filters for year, month and status, and acts on a line by its
 * state. A line still to be checked is first read again from the server, and if it is still open,
 * a modal asks for the verdict and the list reloads once that is saved. Other lines lead to the
 * invoice application. The list is also refreshed on each entry, so it is read anew after coming
 * back from there.
 */
import { Component, inject } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { answered } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { InvoiceFeeDetail, InvoiceFeeFilter, InvoiceFeeService } from './invoice-fee.service';

/**
 * Builds options whose code and label are the same string. For a count of 5 and a current year of
 * 2024, the places 0 to 4 give '2024' down to '2020'.
 */
const numbers = (count: number, numberAt: (place: number) => number) =>
  Array.from({ length: count }, (_, place) => String(numberAt(place))).map((code) => ({ code, label: code }));

/** The platform's fees month by month, to be checked and then invoiced. */
@Component({
  selector: 'page-invoice-checks',
  imports: [EmptyValuePipe, FilterButton, Icon, ListContent, PageHeader],
  templateUrl: './invoice-checks.html',
  styleUrl: './invoice-checks.scss',
})
export class InvoiceChecks {
  private readonly fees = inject(InvoiceFeeService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAnswered = answered();
  private readonly stack = inject(PageStack);

  protected readonly list = new PagedList<InvoiceFeeDetail, InvoiceFeeFilter>((page, filter) =>
    this.fees.listForEnterprise(page, filter),
  );
  protected readonly controls: SearchControl<InvoiceFeeFilter>[] = [
    {
      type: 'selectonly',
      text: '年',
      key: 'year',
      options: numbers(5, (place) => new Date().getFullYear() - place),
    },
    { type: 'selectonly', text: '月', key: 'month', options: numbers(12, (place) => place + 1) },
    {
      type: 'selectonly',
      text: '状态',
      key: 'detailStatus',
      options: [
        { code: '0', label: '未核对' },
        { code: '1', label: '已核对' },
        { code: '2', label: '待处理' },
      ],
    },
  ];

  ionViewWillEnter() {
    this.list.refresh();
  }

  /**
   * Names what can be done with a line, or gives '' for nothing. The status may be a number or a
   * string, hence the conversion; an invoiceStatus of null or undefined means that no invoice has
   * been applied for.
   */
  protected actionOf({ detailStatus, invoiceStatus }: InvoiceFeeDetail) {
    if (String(detailStatus) === '0') return '核对';
    return String(detailStatus) === '1' && invoiceStatus == null ? '发票申请' : '';
  }

  protected act(line: InvoiceFeeDetail) {
    if (String(line.detailStatus) !== '0') return void this.stack.push('InvoiceApplication', { id: line.id });
    // Somebody else may have checked it since the list came.
    this.fees
      .getInvoiceFeeDetailById(line.id)
      .pipe(this.whenAnswered)
      .subscribe((now) => {
        // The fresh record only serves for this test; the modal gets the line as it was listed.
        if (String(now.detailStatus) !== '1') return void this.verify(line);
        void this.dialogs.alert('记录已确认，请勿重复确认', { title: '', backdropDismiss: false });
        this.list.refresh();
      });
  }

  private async verify(line: InvoiceFeeDetail) {
    // The copy leaves the listed line untouched, and confirmStatus comes last so that the choice
    // begins at '0' whatever the line held.
    const saved = await this.stack.openModal('VerifyModalPage', { data: { ...line, confirmStatus: '0' } });
    // Closing the modal without saving gives no value, and the list stays as it is.
    if (saved) this.list.reload();
  }
}
