import { inject } from '@angular/core';
import { removal } from '@/navigation/removal';
import { PositiveManageService } from '@/providers/positive-manage-service';

/** Has a confirmation deleted once the person has said so, and calls back when it is gone. */
export function positiveRemoval(gone: () => unknown) {
  const service = inject(PositiveManageService);
  return removal((id) => service.delPositive(id), gone);
}
