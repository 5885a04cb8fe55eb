import { inject } from '@angular/core';
import { AbstractControl } from '@angular/forms';
import { PageStack } from '@/navigation/page-stack';
import { regionsOf } from './regions';

/** Makes a `FieldRow` a field for a region: it opens the wheel, keeps the codes and shows the names. */
export function regionField(region: AbstractControl<string>) {
  const stack = inject(PageStack);
  const pick = async () => {
    const chosen = await stack.openModal(
      'RegionWheel',
      { value: region.value },
      { transition: 'modal-from-bottom' },
    );
    if (!chosen) return;
    region.markAsDirty();
    region.setValue(chosen);
  };
  const text = () =>
    regionsOf(region.value)
      .flatMap((found) => found?.text ?? [])
      .join(' ');
  return { pick, text };
}
