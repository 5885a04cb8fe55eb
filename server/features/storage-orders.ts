/*
 * Sets up storage orders with keepDocuments and books their lines: confirming adds them to stock,
 * revoking takes them out again, while add and edit leave stock alone.
 */
import { keepDocuments } from '../erp-documents';
import { countStored, storageOrders } from '../goods-in';
import { book } from '../materials';

keepDocuments('receipt', {
  kind: 'RK',
  name: '入库单',
  documents: storageOrders,
  get: 'getReceipt',
  deletion: 'deletes',
  isFinal: ({ docStatus }) => docStatus === '1',
  saves: {
    add: { docStatus: '0' },
    addAudit: { docStatus: '1' },
    edit: {},
    audit: { docStatus: '1' },
    revoke: { docStatus: '0' },
  },
  before: ({ enterpriseId, itemList }, call) => {
    if (call !== 'add' && call !== 'edit') book(enterpriseId, itemList ?? [], call === 'revoke' ? -1 : 1);
  },
  after: countStored,
});
