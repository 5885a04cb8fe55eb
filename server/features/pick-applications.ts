import { keepDocuments, toBeApproved } from '../erp-documents';
import { pickApplications } from '../goods-out';
import { on } from '../platform';
import { countPicked } from './outgoing-orders';

keepDocuments('pick', {
  kind: 'LY',
  name: '领用申请',
  documents: pickApplications,
  get: 'get',
  deletion: 'deletes',
  saves: toBeApproved,
  // A change asks for other quantities than those that were approved before.
  before: ({ itemList }) => itemList?.forEach((line) => (line.applyNum = null)),
  after: ({ id }) => countPicked(id),
});

on('GET rest/erp/pickItem/queryList', ({ query }) => {
  const application = pickApplications.find(({ id }) => id === query['mainId']);
  const isDecided = ![0, 2].includes(Number(application?.auditStatus));
  return application?.itemList?.map((line) => ({
    ...line,
    pickedNum: line.pickedNum ?? 0,
    // From the approval on `itemNum` is the approved quantity, and `applyNum` keeps the one that was applied for.
    applyNum: isDecided ? (line.applyNum ?? line.itemNum) : null,
  }));
});
