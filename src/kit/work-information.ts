import { Time } from './dates';

/** What an employee's archive says of their work. Who is in two departments has both, joined by commas. */
export interface WorkInformation {
  id: string;
  /** The person's id in the organisation. */
  associatedId?: string | null;
  name?: string | null;
  jobNumber?: string | null;
  entryTime?: Time | null;
  parentDeptId?: string | null;
  parentDeptName?: string | null;
  positionId?: string | null;
  positionName?: string | null;
}
