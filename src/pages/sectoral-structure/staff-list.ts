/*
 * Holds what the pages with a staff list share: the paged list itself and the controls that filter
 * it.
 */
import { inject } from '@angular/core';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { SectoralStructureService, StaffAccount, StaffFilter } from './sectoral-structure.service';

/** The staff of a company or, with `recursionDeptId`, of a department and all below it. */
export function staffList(place: () => { enterpriseId: string; recursionDeptId?: string }) {
  // The call to inject() needs an injection context, so staffList has to be called in a field
  // initialiser or a constructor.
  const structure = inject(SectoralStructureService);
  // As place() is spread last, no filter can replace the company or department.
  return new PagedList<StaffAccount, StaffFilter>(
    (page, filter) =>
      structure.getUserList({ ...page, sort: 'id', dir: 'DESC', map: { ...filter, ...place() } }),
    { filter: { userStatus: '0', isLeave: 'false', deleteStatus: '2' } },
  );
}

/**
 * The keys are fields of StaffFilter; the three choices match the values preset in staffList.
 */
export const staffControls: SearchControl<StaffFilter>[] = [
  { key: 'accountLike', text: '账号手机', type: 'text' },
  { key: 'userName', text: '姓名', type: 'text' },
  { key: 'userStatus', text: '是否启用', type: 'selectonly', options: DictConstants.userStatusOptions },
  { key: 'isLeave', text: '离职状态', type: 'selectonly', options: DictConstants.staffLeaveOptions },
  { key: 'deleteStatus', text: '删除状态', type: 'selectonly', options: DictConstants.deleteStatusOptions },
];
