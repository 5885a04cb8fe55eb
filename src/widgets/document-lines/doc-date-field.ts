import { addMonths, today } from '@/kit/dates';
import { ErpDocument } from '@/kit/erp-document';
import { FieldRow } from '../field-rows/field-rows';

/** The date of a document in its form: any day until five years from now. */
export const docDateField: FieldRow<Pick<ErpDocument, 'docDate'>> = {
  key: 'docDate',
  label: '单据日期',
  as: 'day',
  placeholder: '点击选择单据日期',
  max: () => addMonths(today(), 60),
};
