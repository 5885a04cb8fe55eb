import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { FilterMap, successful } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';
import { PictureKind } from './pictures';
import { newEducation, newJob, newPerson, newRelative } from './registration-fields';

/** Who the new employee is. Fields may be missing in what is stored. */
export type Person = FilterMap<typeof newPerson>;
/** A school, a job or a relative; each has some of these fields. */
export type HistoryRow = FilterMap<typeof newEducation & typeof newJob & typeof newRelative>;

/** The registration of a new employee. Its pictures are loaded apart, by the id in `personal`. */
export interface Registration {
  personal: Person & { id: string };
  listEducation?: HistoryRow[] | null;
  listWorkexperience?: HistoryRow[] | null;
  listFamilymember?: HistoryRow[] | null;
}

interface Rows {
  details: readonly HistoryRow[];
}
export interface SavedRegistration {
  /** A new registration has no id. */
  personal: Person & Record<PictureKind, readonly AttachmentRecord[]>;
  education: Rows;
  workexperience: Rows;
  familymember: Rows;
  deleteEducation: readonly HistoryRow[];
  deleteWorkexperience: readonly HistoryRow[];
  deleteFamilymember: readonly HistoryRow[];
}

@Injectable({ providedIn: 'root' })
export class EntryRegisterService {
  private readonly registrations = new ServerCalls('SERVER_HR', 'register_personalForApp/');

  /** Emits undefined when the reply contains no registration. */
  getPersonUrl(id: string) {
    return this.registrations.get<FilterMap<Registration>>('getPersonAnon', { id }).pipe(
      successful,
      map((reply): Registration | undefined =>
        reply?.personal?.id ? { ...reply, personal: reply.personal } : undefined,
      ),
    );
  }

  /** Creates a registration, or replaces the one with the id in `personal`. */
  getAddUrl(registration: SavedRegistration) {
    return this.registrations.change('addOrEditePersonAnon', registration);
  }

  /** Changes the given fields only. */
  getUpdateByidUrl(changes: Person) {
    return this.registrations.change('updateByid?id=', changes);
  }

  getDeleteByIdsUrl(ids: string) {
    return this.registrations.changeByGet('deleteByIds', { ids });
  }
}
