/*
 * Offers one of two buttons, chosen by `type`, and both start the same upload. The upload service
 * does the work, and its reply goes out through `uploadSuccess`. No list of pictures is kept here,
 * so the parent has to collect the records from each reply.
 */
import { Component, inject, input, numberAttribute, output } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { Success } from '@/kit/replies';
import { TqUploadService } from '@/providers/tq-upload-service';
import { Icon } from '../icon/icon';

/** Uploads pictures at once and hands their records to the page: a row of its own, or with type 1 a plus sign alone. */
@Component({
  selector: 'tq-upload',
  imports: [Icon],
  template: `
    @if (type() === 0) {
      <button type="button" class="row" (click)="showPicActionSheet()">
        <app-icon name="icon-xinzeng" />新增附件
      </button>
    } @else if (type() === 1) {
      <button type="button" class="sign" aria-label="新增附件" (click)="showPicActionSheet()">
        <app-icon name="icon-xinzeng" />
      </button>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .row {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 4px;
      width: 100%;
      min-height: 45px;
      margin-top: var(--gap);
      border-top: 1px solid var(--line);
      color: var(--accent-strong);
    }

    /* In a card of its own it needs no line above. */
    :host(.card) {
      padding-block: 0;

      .row {
        margin-top: 0;
        border-top: 0;
      }
    }

    .sign {
      display: grid;
      place-items: center;
      width: 100%;
      height: 100%;
      min-height: var(--touch);
      color: var(--text-faint);
      font-size: 24px;
    }
  `,
})
export class TqUploadComponent {
  /**
   * The transform lets a plain attribute work: `type="1"` arrives as the number 1, which the
   * strict comparisons in the template need. Any number besides 0 and 1, or a text that is no
   * number, shows no button.
   */
  readonly type = input(0, { transform: numberAttribute });
  readonly uploadSuccess = output<Success<AttachmentRecord[]>>();
  private readonly uploads = inject(TqUploadService);

  /**
   * Each tap makes a new request to the service, and the reply is passed on unchanged.
   */
  protected showPicActionSheet() {
    this.uploads.add().subscribe((reply) => this.uploadSuccess.emit(reply));
  }
}
