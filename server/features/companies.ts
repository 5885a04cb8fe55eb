/*
 * Gives a user their company, founds new ones and keeps each company's seal picture. A new company
 * goes into the shared list and the user joins it at once, while seals live in a map by company
 * id.
 */
import type { AttachmentRecord } from '@/kit/attachment';
import { companies, join } from '../accounts';
import { storePicture } from '../files';
import { Refusal, on } from '../platform';

on('GET rest/portal/userEnterprise/getByLoginUserId', ({ user }) => user.record.userEnterpriseDto);

on<{ fullName: string; businessLicense: string }>(
  'POST rest/portal/userEnterprise/createNormalEnterprise',
  ({ body: { fullName }, user }) => {
    // Names are compared exactly, and a refusal leaves the list unchanged.
    if (companies.some((company) => company.fullName === fullName)) throw new Refusal('该公司已存在');
    const company = {
      id: `company-${companies.length + 1}`,
      fullName,
      identityType: '',
      authenticationStatus: '0',
    };
    companies.push(company);
    join(user, company);
  },
);

const seals = new Map<string, AttachmentRecord>([
  ['company-1', { ...storePicture('缴费单专用章', 'paper'), businessId: 'company-1' }],
]);

on('GET rest/portal/userEnterprise/getEleSealPng', ({ query }) => seals.get(query['enterpriseId'] ?? ''));

on<AttachmentRecord[]>('POST rest/portal/userEnterprise/updateEleSealPng', ({ body }) => {
  // Old seals go first, then pictures not marked as deleted are stored. A picture marked with 1
  // thus removes a seal, and an unmarked one replaces it.
  for (const { businessId } of body) seals.delete(businessId ?? '');
  for (const picture of body)
    if (picture.businessId && picture.delTag !== 1) seals.set(picture.businessId, picture);
});
