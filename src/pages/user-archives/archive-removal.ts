import { inject } from '@angular/core';
import { removal } from '@/navigation/removal';
import { UserArchivesService } from './user-archives.service';

/** Asks before an archive is deleted, and calls `gone` once it is. */
export function archiveRemoval(gone: () => unknown) {
  const service = inject(UserArchivesService);
  return removal((id) => service.delArchives(id), gone);
}
