import { NonNullableFormBuilder } from '@angular/forms';
import { AttachmentRecord } from '@/kit/attachment';
import { CustomValidators } from '@/kit/custom-validators';
import { Rules, setRules } from '@/kit/rules';

export type RegisterType = 'PERSON' | 'ENTERPRISE';

const { required, idnum, phone, email } = CustomValidators;
const noPhotos: readonly AttachmentRecord[] = [];

/** The application as it is sent, field by field; of several that are missing the first one is told. */
export const applicationForm = (builder: NonNullableFormBuilder) =>
  builder.group({
    registerType: ['PERSON' as RegisterType, required],
    merchantCategory: ['', required],
    industryTypeCode: ['', required],
    settleIdCardFrontAttach: [noPhotos],
    settleIdCardBackAttach: [noPhotos],
    certificateNumber: ['', [required, idnum]],
    phone: ['', [required, phone]],
    enterpriseName: ['', required],
    enterpriseId: [null],
    email: ['', [required, email]],
    address: ['', required],
    region: ['', required],
    openProvince: ['', required],
    openProvinceCode: ['', required],
    openCity: ['', required],
    openCityCode: ['', required],
    openArea: ['', required],
    openAreaCode: ['', required],
    openBank: ['', required],
    openSubBank: ['', required],
    openBankCode: ['', required],
    openSubBankCode: ['', required],
    subBankNumber: ['', required],
    legalCardAttach: [noPhotos, required],
    settleBankNumber: ['', required],
    openName: ['', required],
    settlementModeView: ['SELF', required],
    settleBankTypeView: ['TOPUBLIC'],
    legalName: [''],
    busiLiscenseNo: [''],
    busiLiscenseAttach: [noPhotos],
    contactName: ['', required],
    doorHeadAttachment: [noPhotos, required],
    doorInsideAttach: [noPhotos, required],
    settleSpecifyAttach: [noPhotos],
    handIdCardAttach: [noPhotos],
    handBankCardAttach: [noPhotos],
    accountOpenLicenseAttachment: [noPhotos],
    idCardFrontAttach: [noPhotos, required],
    idCardBackAttach: [noPhotos, required],
    cardPeriodBegin: ['', required],
    cardPeriodEnd: ['', required],
    industryType: [''],
    settleType: [''],
    IdCardType: ['1', required],
    aliAccount: [''],
    bankProvinceName: [''],
    bankCityName: [''],
  });

export type ApplicationForm = ReturnType<typeof applicationForm>;
export type MerchantApplication = ReturnType<ApplicationForm['getRawValue']>;

/**
 * What a tap on a merchant type changes in the rules. They hold from the first tap on, and a field that is not named
 * keeps the rules that it has.
 */
const rulesOf: Record<RegisterType, Rules<keyof MerchantApplication>> = {
  PERSON: {
    settleBankTypeView: [],
    legalName: [],
    busiLiscenseAttach: [],
    email: [required],
    settleSpecifyAttach: [],
    handIdCardAttach: [],
    handBankCardAttach: [],
    accountOpenLicenseAttachment: [],
  },
  ENTERPRISE: {
    settleBankTypeView: [required],
    legalName: [required],
    email: [],
    legalCardAttach: [required],
    settleIdCardFrontAttach: [required],
    settleIdCardBackAttach: [required],
    certificateNumber: [required],
    phone: [required],
  },
};

export const chooseType = (form: ApplicationForm, type: RegisterType) => {
  setRules(form.controls, rulesOf[type]);
};

const isForever = (cardType: string) => cardType !== '1';

/** An identity card without an end needs no last day. */
export const chooseCardType = (form: ApplicationForm, cardType: string) => {
  setRules(form.controls, { cardPeriodEnd: isForever(cardType) ? [] : [required] });
};

/** The application as the server wants it. What the form holds stays as it was entered. */
export function applicationOf(form: ApplicationForm): MerchantApplication {
  const application = form.getRawValue();
  return isForever(application.IdCardType) ? { ...application, cardPeriodEnd: '长期' } : application;
}
