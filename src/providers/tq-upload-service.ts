import { Injectable, inject } from '@angular/core';
import { EMPTY, Observable, defaultIfEmpty, defer, filter, finalize, map, switchMap, tap } from 'rxjs';
import { AttachmentQuery, AttachmentRecord } from '@/kit/attachment';
import { digits, randomText } from '@/kit/random-text';
import { Success, rowsIn } from '@/kit/replies';
import { Camera } from '@/platform/camera';
import { answered } from './accepted';
import { Dialogs } from './dialogs';
import { LoadingOverlay } from './loading-overlay';
import { ServerCalls } from './server-calls';
import { ToastMessageService } from './toast-message-service';

export interface PictureUpload {
  /** The address below the site root that the pictures are sent to. */
  path?: string;
  /** Makes the request body from the pictures, which are data URLs; the body is the list of them when left out. */
  body?: (files: string[]) => unknown;
  /** How many pictures can be chosen from the album at once. */
  limit?: number;
  /** Whether a picture just taken can be cropped first. */
  edit?: boolean;
  /** Shown when the pictures were not stored, in addition to the server's reason. */
  failure?: string;
}

/** Uploads pictures to the file server, and lists the files of a record. */
@Injectable({ providedIn: 'root' })
export class TqUploadService {
  private readonly gateway = new ServerCalls('SYSTEM_VARN');
  private readonly attachments = new ServerCalls('SERVER_PROFILE', 'attachment/');
  private readonly camera = inject(Camera);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAnswered = answered();
  private readonly overlay = inject(LoadingOverlay);

  /** Lets the person take or choose pictures and uploads them. Ends without a value when there are none. */
  add<Stored extends AttachmentRecord>(upload: PictureUpload = {}) {
    return defer(() => this.choosePictures(upload)).pipe(
      switchMap((files) => (files.length ? this.upload<Stored>(files, upload) : EMPTY)),
    );
  }

  /** Uploads data URLs. Emits only a successful reply, with the records of the files in the same order. */
  upload<Stored extends AttachmentRecord>(
    files: string[],
    // The address of the upload gateway has two slashes after the site root.
    {
      path = '/zuul/rest/profile/fileUploadDown/uploadBase64',
      body = (list) => list,
      failure,
    }: PictureUpload = {},
  ): Observable<Success<Stored[]>> {
    return defer(() => {
      const uncover = this.overlay.cover('图片上传中');
      return this.gateway.post<Stored[]>(path, body(files)).pipe(finalize(uncover));
    }).pipe(
      this.whenAnswered,
      map((records): Success<Stored[]> => ({
        status: 0,
        object: rowsIn(records).map((record) => ({ ...record, testId: randomText(6, digits) })),
      })),
      // A successful reply without records has stored nothing.
      filter(({ object }) => object.length > 0),
      defaultIfEmpty(undefined),
      tap((reply) => {
        // At the bottom, since an alert with the server's reason may be open.
        if (!reply && failure) this.toasts.showInfoString(failure, 'bottom');
      }),
      filter((reply) => !!reply),
    );
  }

  /** The files of one kind that belong to a record. */
  listAllToJson(query: AttachmentQuery, options = {}) {
    return this.attachments.post<AttachmentRecord[]>('listAllToJson', query, options);
  }

  private async choosePictures({ limit = 5, edit }: PictureUpload) {
    const source = await this.dialogs.choose([
      { label: '拍照', open: () => this.camera.takePicture({ edit }), failure: '无法使用拍照功能' },
      {
        label: '从手机相册选择',
        open: () => this.camera.choosePictures({ limit }),
        failure: '无法从手机相册中选择图片',
      },
    ]);
    if (!source) return [];
    return source.open().catch(() => {
      this.toasts.showInfoString(source.failure);
      return [];
    });
  }
}
