/*
 * Shows one hand-over and its items, and takes pictures as proof that items were handed over.
 * Everything on the page derives from `handover`: the items, the states and whether uploads are
 * offered. An uploaded picture is attached to its item by a second call, after which the whole
 * hand-over is loaded again. The page never changes the loaded record itself, so the states on
 * screen are the server's.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AttachmentRecord } from '@/kit/attachment';
import { DictConstants } from '@/kit/dict-constants';
import { recordOf } from '@/kit/loaded';
import { Success, rowsIn } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { TqUploadComponent } from '@/widgets/tq-upload/tq-upload';
import { MyArchivesService, QuitHandoverItem, QuitHandoverRecord } from '../../my-archives.service';

/**
 * The status may be a number or a text, and turning it into text lets 0 and "0" both count as
 * open.
 */
const isOpen = (status: QuitHandoverRecord['handoverStatus']) => String(status) === '0';
/**
 * Asks only for the status field, so the same function serves the rows of the hand-over and those
 * of its items.
 */
const stateOf = ({ handoverStatus }: Pick<QuitHandoverRecord, 'handoverStatus'>) =>
  isOpen(handoverStatus) ? '交接中' : '交接完成';

/** A hand-over with its items. While it is open, every item takes a picture as its proof. */
@Component({
  selector: 'page-my-handover-view',
  imports: [IonContent, LabelRows, LoadFailed, PageHeader, TqUploadComponent],
  template: `
    <ion-header pageTitle="查看交接" />
    <ion-content>
      <app-load-failed [of]="handover" />
      @if (handover.value(); as record) {
        <app-label-rows class="card" [rows]="rows" [record]="record" />
        <h2 class="section-title">交接详情</h2>
        @for (item of items(); track item.id) {
          <div class="card">
            <h2>{{ $index + 1 }}</h2>
            <app-label-rows [rows]="itemRows" [record]="item" />
            @if (item.attachmentDto; as proof) {
              <div class="pair">
                <span>附件</span>
                <button class="accent-text" (click)="photoModal(proof)">
                  {{ proof.originalName || '-' }}
                </button>
              </div>
            }
            @if (takesProofs()) {
              <p class="faint">附件(成功上传附件后，即确认交接完成)</p>
              <tq-upload (uploadSuccess)="uploadSuccess($event, item)" />
            }
          </div>
        }
      }
    </ion-content>
  `,
  styles: `
    /* The finger's target is higher than the text. */
    .pair button {
      margin: -10px 0;
      padding: 10px 0;
    }
  `,
})
export class MyHandoverView {
  readonly id = input('');
  private readonly service = inject(MyArchivesService);
  private readonly stack = inject(PageStack);
  private readonly whenAccepted = accepted();

  protected readonly handover = recordOf(this.id, (id) => this.service.getHandover(id));
  protected readonly items = computed(() => rowsIn(this.handover.value()?.itemList));
  /**
   * Decided by the status of the hand-over, not of the item. An item that already reads 交接完成
   * therefore takes another picture as long as the whole is open, and none of them does once the
   * whole is closed. Before loading, the status is undefined, which does not count as open.
   */
  protected readonly takesProofs = computed(() => isOpen(this.handover.value()?.handoverStatus));
  protected readonly rows: LabelRow<QuitHandoverRecord>[] = [
    { label: '离职申请人', key: 'quitUserName' },
    { label: '工号', key: 'jobNumber' },
    { label: '职位', key: 'positionName' },
    { label: '交接日期', key: 'handoverDate', as: 'day' },
    { label: '交接状态', text: stateOf, tone: 'accent-text' },
    { label: '备注', key: 'remark' },
  ];
  /**
   * Here `handoverItem` can hold several codes joined by commas, which are to be read with the
   * labels of `quitHandoverItemArr`.
   */
  protected readonly itemRows: LabelRow<QuitHandoverItem>[] = [
    { label: '交接人', key: 'trustees' },
    { label: '交接状态', text: stateOf },
    { label: '交接项', key: 'handoverItem', codes: DictConstants.quitHandoverItemArr },
  ];

  /**
   * Loads on each entering, when the id is already set.
   */
  ionViewWillEnter() {
    this.handover.load();
  }

  /**
   * The gallery expects a list, so the one proof is wrapped in an array and the gallery starts at
   * its index 0.
   */
  protected photoModal({ requestLink }: AttachmentRecord) {
    void this.stack.openModal('PhotoGalleryModal', { photos: [{ url: requestLink }], initialSlide: 0 });
  }

  /** Only the first of several pictures becomes the proof. */
  protected uploadSuccess({ object }: Success<AttachmentRecord[]>, { id }: QuitHandoverItem) {
    // The upload has only stored the pictures; it is `uploadEditObj` that ties one to the item. If
    // pictures a and b arrive for item 7, the call carries id 7 and a, and b is not attached.
    const [attachmentDto] = rowsIn(object);
    // With an empty list there is no proof to save, and the item keeps the one it had.
    if (!attachmentDto) return;
    this.service
      .uploadEditObj({ id, attachmentDto })
      .pipe(this.whenAccepted)
      .subscribe(() => this.handover.load());
  }
}
