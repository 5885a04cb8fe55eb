import { inject } from '@angular/core';
import { Texts } from '@/kit/record-fields';
import { DataDictService } from '@/providers/data-dict-service';
import { LabelRow } from '@/widgets/label-rows/label-rows';

/** The row with the unit of a material. */
export function unitLabel(): LabelRow<Texts<'unitCode'>> {
  const dictionary = inject(DataDictService);
  return { label: '单位', key: 'unitCode', codes: () => dictionary.getDataDicts('UNITCODE') };
}

/** The rows that name a material and its unit. */
export const materialLabels = (): LabelRow<Texts<'materialCode' | 'materialName' | 'unitCode'>>[] => [
  { label: '物料编码', key: 'materialCode' },
  { label: '物料名称', key: 'materialName' },
  unitLabel(),
];
