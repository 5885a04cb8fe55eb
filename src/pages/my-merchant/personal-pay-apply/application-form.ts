/*
 * Builds the form of an application, switches its rules and turns its values into what is sent.
 * The types of the form and of the application are derived from the one builder call, so a field
 * added there belongs to both and is sent. Choosing a merchant type or a card type replaces the
 * rules of the fields concerned, and `applicationOf` makes the last adjustment on a copy.
 */
import { NonNullableFormBuilder } from '@angular/forms';
import { AttachmentRecord } from '@/kit/attachment';
import { CustomValidators } from '@/kit/custom-validators';
import { Rules, setRules } from '@/kit/rules';

/**
 * These values are sent as they stand, and they are also the keys of `rulesOf`.
 */
export type RegisterType = 'PERSON' | 'ENTERPRISE';

const { required, idnum, phone, email } = CustomValidators;
/**
 * One empty list serves as the start value of all photo fields, so it must never be changed in
 * place; `readonly` guards that. Its type also marks these fields as photos for `PhotoKey`.
 */
const noPhotos: readonly AttachmentRecord[] = [];

/** The fields of the application, in the order in which they are sent. */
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
/**
 * `getRawValue` covers disabled fields too, so no field is optional here.
 */
export type MerchantApplication = ReturnType<ApplicationForm['getRawValue']>;

/**
 * The rules that a tap on a merchant type sets. A field that is not named keeps its rules, and before the first tap
 * all fields have those of the new form.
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

/**
 * An empty list in `rulesOf` clears a field's rules, a missing entry leaves them. The result
 * therefore depends on earlier taps: ENTERPRISE reduces `certificateNumber` to required, and a
 * later PERSON, which does not name it, keeps it so.
 */
export const chooseType = (form: ApplicationForm, type: RegisterType) => {
  setRules(form.controls, rulesOf[type]);
};

/**
 * Every code but "1" counts as unlimited, so a new card type would need no last day unless it is
 * added here.
 */
const isForever = (cardType: string) => cardType !== '1';

/** An identity card that never expires needs no last day. */
export const chooseCardType = (form: ApplicationForm, cardType: string) => {
  // Goes by the type that is passed, whereas `applicationOf` reads `IdCardType` from the form. The
  // caller has to keep the two the same.
  setRules(form.controls, { cardPeriodEnd: isForever(cardType) ? [] : [required] });
};

/** The application as it is sent. The form itself keeps what was entered. */
export function applicationOf(form: ApplicationForm): MerchantApplication {
  // With type "2" an entered last day of 2030-01-01 is sent as 长期. Back on type "1" the same date
  // is sent again, because only the copy was changed.
  const application = form.getRawValue();
  return isForever(application.IdCardType) ? { ...application, cardPeriodEnd: '长期' } : application;
}
