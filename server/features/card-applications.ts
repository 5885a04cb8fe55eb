/*
 * Keeps a company's applications for monthly parking cards, from draft to decision. An application
 * is first stored as a draft, then handed in to the approval process, whose callback writes the
 * result back and opens a card or changes the number on an existing one. New cards and number
 * changes share this path; the presence of `cardInfoId` tells them apart. The sample applications
 * are stored directly with their final states, so they run no approval.
 */
import type {
  ApplicationFilter,
  MonthCardApplication,
  MonthCardForm,
} from '@/pages/parking-recharge/parking-cards.service';
import type { FilterMap } from '@/kit/replies';
import { Account, firstTenant } from '../accounts';
import { day, dayText } from '../clock';
import { submit } from '../approvals';
import { findCard, openCard } from './parking-cards';
import { Filter, Refusal, matching, on, pageOf, rowWith } from '../platform';

type Form = Omit<MonthCardForm, 'id'>;
/**
 * Adds the owning tenancy, by which the list is filtered, and the card that a number change is
 * for.
 */
interface Application extends MonthCardApplication {
  createTime: number;
  tenantryId: string;
  companyName: string;
  cardInfoId?: string;
}

const applications: Application[] = [];

/**
 * Stores a draft unless `details` says otherwise. The spread order matters: details override the
 * form and the default states, while id, number, times and company come last and cannot be set by
 * the input.
 */
function apply({ record }: Account, form: Form, details: Partial<Application> = {}, daysAgo = 0) {
  const createTime = Date.now() - daysAgo * day;
  // Taken from the list length, which works because applications are never removed here: the first
  // gets 0001. The same digits end the application number, after the date without its dashes.
  const number = String(applications.length + 1).padStart(4, '0');
  const application: Application = {
    ...form,
    applyType: '0',
    applyStatus: '0',
    ...details,
    id: `application-${number}`,
    applyNo: `YK${dayText(createTime).replaceAll('-', '')}${number}`,
    applyTime: createTime,
    createTime,
    tenantryId: record.activeTenantryId,
    companyName: record.activeTenantryName,
  };
  applications.push(application);
  return application;
}

const reviewer = '何敏';
const applicants: [ownerName: string, carNumber: string, details: Partial<Application>][] = [
  ['陈宇', '浙A8K2D6', { applyStatus: '4', auditRemark: '资料齐全，同意开卡' }],
  ['沈佳怡', '浙AD56789', { applyStatus: '4' }],
  ['赵明', '浙A77B31', { applyStatus: '5' }],
  ['林晓燕', '浙A1F8Q2', { applyStatus: '4' }],
  ['欧阳明远·阿不都热合曼', '沪C7R901', { applyStatus: '6', carModel: '比亚迪宋PLUS DM-i 110KM旗舰型' }],
  [
    '王海涛',
    '苏E90K12',
    { applyStatus: '3', auditRemark: '车辆行驶证与车主姓名不一致，请核对后重新提交申请' },
  ],
  ['陈宇', '浙A8K2D6', { applyType: '1', applyStatus: '8', cardInfoId: 'card-1', oldCarNumber: '浙A33C10' }],
  ['周立', '浙A33T05', { applyStatus: '2' }],
  ['沈佳怡', '浙AF20018', { applyType: '1', applyStatus: '1', cardInfoId: 'card-2' }],
  ['吴欣', '浙A6M5P8', { applyStatus: '1', sex: '1' }],
  ['徐建国', '皖B2Y660', { applyStatus: '7', auditRemark: '车位已满' }],
  ['郑可', '浙AD11223', { identityNo: '', carModel: '', carColor: '', remark: '' }],
];
applicants.forEach(([ownerName, carNumber, details], index) => {
  // States above 1 have been decided, so they get a reviewer's name; drafts and waiting
  // applications have none.
  const auditName = Number(details.applyStatus ?? 0) > 1 ? reviewer : undefined;
  const form = {
    ownerName,
    phoneNo: `1385710${String(2041 + index * 137)}`,
    sex: '0',
    carNumber,
    identityNo: '330106198804121534',
    carModel: '大众帕萨特',
    carColor: '黑色',
    remark: '每天 8:30 至 18:00 停放',
  };
  // Ages run from 150 days for the first down to 150 - 11 * 13 = 7 for the twelfth, so the samples
  // are stored oldest first.
  apply(firstTenant, form, { auditName, ...details }, 150 - index * 13);
});

on<Filter<FilterMap<ApplicationFilter>>>(
  'POST rest/parking/cardinfoapply/listForTenantry',
  ({ body, user }) => {
    const own = applications.filter(({ tenantryId }) => tenantryId === user.record.activeTenantryId);
    return pageOf(own.filter(matching(body.map)), body);
  },
);

on('GET rest/parking/cardinfoapply/get', ({ query }) => rowWith(applications, query['id']));

on('GET rest/parking/cardinfoapply/getObjAndCardInfo', ({ query }) => {
  const application = rowWith(applications, query['id']);
  // An application for a new card has no card id, so no card is looked up for it.
  return { ...application, cardInfo: application.cardInfoId && findCard(application.cardInfoId) };
});

/** Submits an application. Once it is approved the card is opened, or its number changed. */
function handIn(application: Application, applicant: Account) {
  // Leaving the draft state also closes the application to editing, since the edit calls accept
  // state 0 alone.
  application.applyStatus = '1';
  // Read now and kept for the callback, so the card gets the values that were handed in.
  const { carNumber, cardInfoId, ownerName, phoneNo, identityNo, carModel, carColor } = application;
  const { tenantryId, companyName } = application;
  const { activeParkId: parkId } = applicant.record;
  submit(application, applicant, `${carNumber}的月卡申请`, (status) => {
    application.auditName = reviewer;
    // A result other than 1 gives 3. An approved application becomes 8 if it changes a card's
    // number and 4 if it asks for a new card.
    application.applyStatus = status !== 1 ? '3' : cardInfoId ? '8' : '4';
    if (status !== 1) return;
    // The existing card is changed in place and no second one is opened.
    if (cardInfoId) findCard(cardInfoId).carNumber = carNumber;
    else {
      const owner = { ownerName, phoneNo, identityNo, tenantryId, companyName };
      openCard({ ...owner, carNumber, carModel, carColor, parkId });
    }
  });
}

/** Saving leaves an application with the applicant, submitting hands it in. */
on<Form>('POST rest/parking/cardinfoapply/conserveAdd', ({ body, user }) => void apply(user, body));
on<Form>('POST rest/parking/cardinfoapply/add', ({ body, user }) => handIn(apply(user, body), user));
// Both calls save the changes; `edit` also hands the application in.
for (const path of ['conserveEdit', 'edit'])
  on<MonthCardForm>(`POST rest/parking/cardinfoapply/${path}`, ({ body, user }) => {
    const application = rowWith(applications, body.id);
    if (application.applyStatus !== '0') throw new Refusal('该申请已提交，不能修改');
    // Must come before handing in, which reads the card data from the application.
    Object.assign(application, body);
    if (path === 'edit') handIn(application, user);
  });

on<{ carNumber: string; cardInfoId: string }>(
  'POST rest/parking/cardinfoapply/appEditCarNumber',
  ({ body: { carNumber, cardInfoId }, user }) => {
    // The user enters just the new number; the rest of the form is filled from the card, with
    // empty texts for what it lacks.
    const card = findCard(cardInfoId);
    const { ownerName, phoneNo, sex, identityNo = '', carModel = '', carColor = '' } = card;
    const form = { ownerName, phoneNo, sex: String(sex), identityNo, carModel, carColor, remark: '' };
    // The old number is noted now, because approval overwrites it on the card.
    const details = { applyType: '1', cardInfoId, oldCarNumber: card.carNumber };
    handIn(apply(user, { ...form, carNumber }, details), user);
  },
);
