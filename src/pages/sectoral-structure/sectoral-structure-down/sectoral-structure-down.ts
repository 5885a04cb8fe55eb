/*
 * Feeds the shared organisation view with three lists for one department: the departments directly
 * below it, its positions and its staff. The lists are built once with the page, but their
 * callbacks read the inputs when a request is made. OrganisationLevel joins them with the company
 * and the way to this department, and entering the view refreshes its slides.
 */
import { Component, inject, input } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { OrganisationLevel, levelParts } from '../organisation-level';
import { DepartmentNode, SectoralStructureService } from '../sectoral-structure.service';
import { staffList } from '../staff-list';

/** One department of a company, with what lies below it. */
@Component({
  selector: 'page-sectoral-structure-down',
  imports: levelParts,
  templateUrl: '../organisation-level.html',
  styleUrl: '../organisation.scss',
})
export class SectoralStructureDownPage {
  /** The department. */
  readonly id = input('');
  /** The way to it: an entry for the company, the departments above, and the department itself. */
  readonly stepList = input<readonly DepartmentNode[]>([]);
  readonly enterpriseId = input('');
  private readonly structure = inject(SectoralStructureService);

  /**
   * A search text that is not set goes out as null. The departments are bound by parentId, the
   * staff by recursionDeptId, which also takes in the departments further down.
   */
  protected readonly level = new OrganisationLevel(
    {
      departments: new PagedList((page, { deptName = null }) =>
        this.structure.getDeptList({
          ...page,
          sort: 'deptName',
          dir: 'ASC',
          map: { enterpriseId: this.enterpriseId(), deptName, parentId: this.id(), showParent: 0 },
        }),
      ),
      positions: new PagedList((page, { name = null }) =>
        this.structure.getPosiList({
          ...page,
          sort: 'id',
          dir: 'desc',
          map: { sysCode: 'profile', deptId: this.id(), name, enterpriseId: this.enterpriseId() },
        }),
      ),
      staff: staffList(() => ({ enterpriseId: this.enterpriseId(), recursionDeptId: this.id() })),
    },
    this.enterpriseId,
    this.stepList,
  );

  ionViewWillEnter() {
    this.level.slides.refresh();
  }
}
