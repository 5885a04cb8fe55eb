import { randomUUID } from 'node:crypto';
import type { AttachmentQuery, AttachmentRecord } from '@/kit/attachment';
import { Scene, draw, drawCode } from './pictures';
import { Content, Refusal, on, onAnyone } from './platform';

const files = new Map<string, { attachment: AttachmentRecord; content: Content }>();

/** Stores a file, which belongs to no record yet. */
export function storeFile(originalName: string, content: Content) {
  const id = randomUUID().replaceAll('-', '');
  const link = `/demo/file?id=${id}`;
  const attachment: AttachmentRecord = {
    id,
    originalName,
    requestLink: link,
    thumbnailLink: link,
    delTag: 0,
  };
  files.set(id, { attachment, content });
  return attachment;
}

/** Draws a picture and stores it: a place, a thing, a person or a paper. */
export const storePicture = (caption: string, scene: Scene) =>
  storeFile(`${caption}.svg`, draw(caption, scene));

/** Stores the QR code of a text, and gives its address. */
export const storeCode = (text: string) => storeFile('二维码.svg', drawCode(text)).requestLink;

const attachmentsAt = ({ businessId, businessCode, typeCode }: AttachmentQuery) =>
  [...files.values()]
    .map(({ attachment }) => attachment)
    .filter(
      (attachment) =>
        attachment.businessId === businessId &&
        attachment.businessCode === businessCode &&
        attachment.typeCode === typeCode,
    );

/**
 * Replaces the files of a record's field, such as the pictures that a form was saved with. Files marked as removed are
 * left out.
 */
export function keepAttachments(
  place: AttachmentQuery,
  saved: readonly Pick<AttachmentRecord, 'id' | 'delTag'>[] = [],
) {
  for (const attachment of attachmentsAt(place)) attachment.businessId = null;
  for (const { id, delTag } of saved) if (delTag !== 1) Object.assign(files.get(id)?.attachment ?? {}, place);
}

/** Stores pictures that come as data URLs. */
export const storeUploads = (dataUrls: string[]) =>
  dataUrls.map((dataUrl, index) => {
    const [, type, data] = /^data:(image\/\w+);base64,(.+)$/.exec(dataUrl) ?? [];
    if (!type || !data) throw new Refusal('图片格式不正确');
    return storeFile(`图片${index + 1}.jpg`, new Content(type, Buffer.from(data, 'base64')));
  });
const upload = ({ body }: { body: string[] }) => storeUploads(body);
on('POST /zuul/rest/profile/fileUploadDown/uploadBase64', upload);
on('POST rest/profile/fileUploadDown/uploadBase64', upload);

on<AttachmentQuery>('POST rest/profile/attachment/listAllToJson', ({ body }) => attachmentsAt(body));

onAnyone('GET demo/file', ({ query }) => {
  const file = files.get(query['id'] ?? '');
  if (!file) throw new Refusal('文件不存在');
  return file.content;
});
