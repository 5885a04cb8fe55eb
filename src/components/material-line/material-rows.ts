import { inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { ErpDocumentLine } from '@/kit/erp-document';
import { PageStack } from '@/navigation/page-stack';
import { DataDictService } from '@/providers/data-dict-service';
import { FieldRow } from '@/widgets/field-rows/field-rows';

type MaterialFields = Pick<ErpDocumentLine, 'materialId' | 'materialName' | 'unitCode'>;

/**
 * The rows of a form in which a material is chosen. Picking one fills all fields of the material that the form has; its
 * id goes into `materialId`. `link` is shown beside the first caption.
 */
export function materialRows(form: FormGroup, link?: FieldRow['link']): FieldRow<MaterialFields>[] {
  const stack = inject(PageStack);
  const dictionary = inject(DataDictService);
  const pick = async () => {
    const material = await stack.openModal('MaterialSelectPage', {});
    if (!material) return;
    // Confirming the picker without a choice empties the fields.
    form.patchValue({
      materialId: material.id ?? null,
      materialCode: material.materialCode ?? null,
      materialName: material.materialName ?? null,
      materialGenre: material.materialGenre ?? null,
      materialTag: material.materialTag ?? null,
      materialTypeId: material.materialTypeId ?? null,
      materialTypeName: material.materialTypeName ?? null,
      models: material.models ?? null,
      unitCode: material.unitCode ?? null,
      price: material.price ?? null,
      procurementCycle: material.procurementCycle ?? null,
      purchaseUserId: material.purchaseUserId ?? null,
      purchaseUserName: material.purchaseUserName ?? null,
      createId: material.createId ?? null,
      createName: material.createName ?? null,
      createTime: material.createTime ?? null,
      enterpriseAdminId: material.enterpriseAdminId ?? null,
      parkId: material.parkId ?? null,
    });
  };
  return [
    {
      key: 'materialId',
      label: '物料编码',
      link,
      pick,
      text: () => String(form.get('materialCode')?.value ?? ''),
      placeholder: '请选择物料',
      tip: '请选择物料',
      replaceOnly: true,
    },
    { key: 'materialName', label: '物料名称', as: 'shown' },
    { key: 'unitCode', label: '单位', as: 'shown', codes: () => dictionary.getDataDicts('UNITCODE') },
  ];
}
