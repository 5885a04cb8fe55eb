import { inject } from '@angular/core';
import { removal } from '@/navigation/removal';
import { UserArchivesService } from './user-archives.service';

/** Has an archive deleted once the person has said so, and calls back when it is gone. */
export function archiveRemoval(gone: () => unknown) {
  const service = inject(UserArchivesService);
  return removal((id) => service.delArchives(id), gone);
}
