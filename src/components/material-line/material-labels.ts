import { inject } from '@angular/core';
import { Texts } from '@/kit/record-fields';
import { DataDictService } from '@/providers/data-dict-service';
import { LabelRow } from '@/widgets/label-rows/label-rows';

/** The row that tells what a material is counted in. */
export function unitLabel(): LabelRow<Texts<'unitCode'>> {
  const dictionary = inject(DataDictService);
  return { label: '单位', key: 'unitCode', codes: () => dictionary.getDataDicts('UNITCODE') };
}

/** The rows that tell which material something is about. */
export const materialLabels = (): LabelRow<Texts<'materialCode' | 'materialName' | 'unitCode'>>[] => [
  { label: '物料编码', key: 'materialCode' },
  { label: '物料名称', key: 'materialName' },
  unitLabel(),
];
