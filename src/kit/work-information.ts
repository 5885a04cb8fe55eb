import { Time } from './dates';

/** What an employee's archive says of their work. Who is in two departments has both, joined by commas. */
export interface WorkInformation {
  id: string;
  /** The person's id in the organisation. */
  associatedId?: string | null;
  name?: string | null;
  jobNumber?: string | null;
  entryTime?: Time | null;
  /** A code of the vocabulary `staffType`. */
  employeeType?: string | null;
  correctionTime?: Time | null;
  achievementDescribe?: string | null;
  remark?: string | null;
  /** The department that counts; the others stand in the fields below, too. */
  deptId?: string | null;
  deptName?: string | null;
  parentDeptId?: string | null;
  parentDeptName?: string | null;
  positionId?: string | null;
  positionName?: string | null;
}

/** A position of a department. */
export interface Position {
  id: string;
  roleName: string;
}
