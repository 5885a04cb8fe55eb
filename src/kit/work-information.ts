import { Texts, Times } from './record-fields';

/** What an employee's archive says of their work. Several departments are joined by commas. */
export interface WorkInformation
  extends
    Texts<
      | 'jobNumber'
      | 'name'
      | 'englishName'
      | 'phone'
      | 'email'
      | 'parentDeptId'
      | 'parentDeptName'
      | 'deptId'
      | 'deptName'
      | 'positionId'
      | 'positionName'
      | 'associatedId'
      | 'associatedAccount'
      | 'employeeType'
      | 'status'
      | 'officeLocation'
      | 'rank'
      | 'probationPeriod'
      | 'positiveEvaluation'
      | 'achievementDescribe'
      | 'leaveReason'
      | 'companyId'
      | 'companyName'
      | 'contractType'
      | 'term'
      | 'renewalNumber'
      | 'remark'
      | 'bankCardNumber'
      | 'bankOpen'
      | 'createId'
      | 'createName'
    >,
    Times<
      | 'entryTime'
      | 'estimateCorrectionTime'
      | 'correctionTime'
      | 'leaveDate'
      | 'contractStartTime'
      | 'contractEndTime'
      | 'presentContractStartTime'
      | 'presentContractEndTime'
      | 'createTime'
    > {
  id: string;
  /** Whether the person leads others: anything but 0. */
  isSuperintendent?: number | boolean | null;
}

/** A position of a department. */
export interface Position {
  id: string;
  roleName: string;
}
