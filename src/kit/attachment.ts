/** A stored file. Pages keep the record whole and send it back inside what they save. */
export interface AttachmentRecord {
  id: string;
  requestLink: string;
  thumbnailLink: string;
  originalName: string;
  businessId?: string | null;
  businessCode?: string | null;
  typeCode?: string | null;
  /** 1 marks a stored record that the next save removes. */
  delTag?: 0 | 1;
}

export interface AttachmentQuery {
  businessCode: string;
  businessId: string;
  typeCode: string;
}
