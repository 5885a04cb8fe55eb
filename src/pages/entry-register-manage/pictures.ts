import { PhotoRow } from '@/widgets/photo-slots/photo-slots';

/** The kinds of pictures in a registration: the field that each is saved in, and the code that it is filed under. */
export const pictureCodes = {
  photoachments: 'photo',
  iDPositiveachments: 'iDPositive',
  iDOppositeachments: 'iDOpposite',
  diplomaachments: 'diploma',
  degreeachments: 'degree',
  quitProveachments: 'quitProve',
};
export type PictureKind = keyof typeof pictureCodes;

export const pictureRows: PhotoRow<PictureKind>[] = [
  { key: 'photoachments', label: '个人大头照' },
  { key: 'iDPositiveachments', label: '身份证(正面)' },
  { key: 'iDOppositeachments', label: '身份证(反面)' },
  { key: 'diplomaachments', label: '学历证书' },
  { key: 'degreeachments', label: '学位证书' },
  { key: 'quitProveachments', label: '前公司离职证明' },
];
