import { randomUUID } from 'node:crypto';
import { Content, Refusal, on, onAnyone } from './platform';

/** What an attachment belongs to: a record, and a place on it. */
export interface Place {
  businessId: string;
  businessCode: string;
  typeCode: string;
}

export interface Attachment extends Partial<Place> {
  id: string;
  originalName: string;
  requestLink: string;
  thumbnailLink: string;
  delTag: 0 | 1;
}

const files = new Map<string, { attachment: Attachment; content: Content }>();

/** Stores a file, which belongs to no record yet. */
export function storeFile(originalName: string, content: Content) {
  const id = randomUUID().replaceAll('-', '');
  const link = `/demo/file?id=${id}`;
  const attachment: Attachment = {
    id,
    originalName,
    requestLink: link,
    thumbnailLink: link,
    delTag: 0,
  };
  files.set(id, { attachment, content });
  return attachment;
}

const attachmentsAt = ({ businessId, businessCode, typeCode }: Place) =>
  [...files.values()]
    .map(({ attachment }) => attachment)
    .filter(
      (attachment) =>
        attachment.businessId === businessId &&
        attachment.businessCode === businessCode &&
        attachment.typeCode === typeCode,
    );

/** Keeps the attachments that a form was saved with. Those it left out or marked as removed leave the place. */
export function keepAttachments(place: Place, saved: Pick<Attachment, 'id' | 'delTag'>[] = []) {
  for (const attachment of attachmentsAt(place)) attachment.businessId = undefined;
  for (const { id, delTag } of saved) if (delTag !== 1) Object.assign(files.get(id)?.attachment ?? {}, place);
}

function upload({ body }: { body: string[] }) {
  return body.map((dataUrl, index) => {
    const [, type, data] = /^data:(image\/\w+);base64,(.+)$/.exec(dataUrl) ?? [];
    if (!type || !data) throw new Refusal('图片格式不正确');
    return storeFile(`图片${index + 1}.jpg`, new Content(type, Buffer.from(data, 'base64')));
  });
}
on('POST /zuul/rest/profile/fileUploadDown/uploadBase64', upload);
on('POST rest/profile/fileUploadDown/uploadBase64', upload);

on<Place>('POST rest/profile/attachment/listAllToJson', ({ body }) => attachmentsAt(body));

onAnyone('GET demo/file', ({ query }) => {
  const file = files.get(query['id'] ?? '');
  if (!file) throw new Refusal('文件不存在');
  return file.content;
});
