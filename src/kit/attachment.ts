/** A stored file. Pages keep the record whole and send it back inside what they save. */
export interface AttachmentRecord {
  id: string;
  requestLink: string;
  thumbnailLink: string;
  originalName: string;
  /** The record that the file belongs to; a file just uploaded belongs to none. */
  businessId?: string | null;
  businessCode?: string | null;
  typeCode?: string | null;
  /** 1 marks a stored record that the next save removes. */
  delTag?: 0 | 1;
  /** Six random digits that the app adds to a new file; they are saved with it. */
  testId?: string;
}

export interface AttachmentQuery {
  businessCode: string;
  businessId: string;
  typeCode: string;
}
