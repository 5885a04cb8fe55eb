import { inject } from '@angular/core';
import { removal } from '@/navigation/removal';
import { PositiveManageService } from '@/providers/positive-manage-service';

/** Asks before a confirmation is deleted, and calls `gone` once it is. */
export function positiveRemoval(gone: () => unknown) {
  const service = inject(PositiveManageService);
  return removal((id) => service.delPositive(id), gone);
}
