import { materials } from '../materials';
import { Filter, on, pageOf } from '../platform';

type Names = 'materialName' | 'materialCode' | 'materialTypeName' | 'purchaseUserName';
on<Filter<Partial<Record<Names, string>>>>('POST rest/erp/material/list', ({ body }) => {
  const wanted = Object.entries(body.map ?? {}) as [Names, string | null][];
  return pageOf(
    materials.filter((material) =>
      wanted.every(([field, text]) => (material[field] ?? '').includes(text ?? '')),
    ),
    body,
  );
});
