/*
 * Sets up the applications to put purchased goods into stock with the shared keepDocuments. The
 * saves name the states they set, the after hook recounts the arrivals of the purchase order, and
 * approval is handed to store.
 */
import { keepDocuments } from '../erp-documents';
import { countArrivals, storageApplications, store } from '../goods-in';

const confirmed = { docStatus: '1', auditStatus: 0 };

keepDocuments('receiving', {
  kind: 'RKSQ',
  name: '入库申请',
  documents: storageApplications,
  get: 'getReceiving',
  deletion: 'deletes',
  isFinal: ({ receiptDocStatus }) => receiptDocStatus === '1',
  saves: {
    add: { docStatus: '0', receiptDocStatus: '0' },
    addAndConfirm: { ...confirmed, receiptDocStatus: '0' },
    edit: {},
    confirm: confirmed,
    confirmByorder: confirmed,
  },
  after: ({ refDocId }) => countArrivals(refDocId),
  approved: store,
});
