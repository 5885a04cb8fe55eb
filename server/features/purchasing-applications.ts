/*
 * Registers purchasing applications as documents that need approval, refusing lines without a
 * quantity.
 */
import { keepDocuments, toBeApproved } from '../erp-documents';
import { purchasingApplications } from '../goods-in';
import { Refusal } from '../platform';

keepDocuments('application', {
  kind: 'CGSQ',
  name: '采购申请',
  documents: purchasingApplications,
  get: 'getApplication',
  deletion: 'deletes',
  saves: toBeApproved,
  before: ({ itemList }) => {
    // Number turns null, an empty text and '0' into 0, and all count as missing.
    const empty = itemList?.find(({ itemNum }) => !Number(itemNum));
    if (empty) throw new Refusal(`请填写“${empty.materialName}”的申请数量`);
  },
});
