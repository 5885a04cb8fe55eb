export type PaperKind =
  | 'authorizationForSettlement'
  | 'accountOpeningCertificate'
  | 'frontOfIdCard'
  | 'backOfIdCard'
  | 'handheldOfIdCard'
  | 'handheldOfBankCard';

interface Paper {
  key: PaperKind;
  label: string;
  /** Shown when it is missing. */
  tip: string;
  /** An example picture. */
  sample?: string;
}

export interface PaperGroup {
  title: string;
  papers: readonly Paper[];
  /** Whether there is a template to download and fill in. */
  hasTemplate?: boolean;
}

const changeLetter: PaperGroup = {
  title: '结算账户变更指定书扫描件',
  hasTemplate: true,
  papers: [
    { key: 'authorizationForSettlement', label: '结算账户变更指定书', tip: '请上传结算账户变更指定书' },
  ],
};
const openingProof: PaperGroup = {
  title: '银行开户证明文件扫描件',
  papers: [
    { key: 'accountOpeningCertificate', label: '银行开户证明文件', tip: '请上传银行开户证明文件扫描件' },
  ],
};
const photo = (key: PaperKind, label: string, sample: string): Paper => ({
  key,
  label,
  tip: `请上传${label}`,
  sample: `assets/merchant/${sample}.svg`,
});
const holderPhotos: PaperGroup = {
  title: '持卡人照片',
  papers: [
    photo('frontOfIdCard', '身份证正面照', 'id-front'),
    photo('backOfIdCard', '身份证反面照', 'id-back'),
    photo('handheldOfIdCard', '手持身份证照', 'id-in-hand'),
    photo('handheldOfBankCard', '手持银行卡照', 'card-in-hand'),
  ],
};

/** The papers that a card of this type needs. All of them are required. */
export function papersFor(cardType: string, isPerson: boolean): readonly PaperGroup[] {
  const proof = { TOPUBLIC: openingProof, TOPRIVATE: holderPhotos }[cardType];
  return [...(isPerson ? [] : [changeLetter]), ...(proof ? [proof] : [])];
}
