/*
 * Feeds the shared organisation view with the lists of a whole company: top departments, positions
 * and staff. Unlike the other two, the departments arrive in one reply, so they are searched here
 * and not by the server. Entering the view refreshes the slides of the level.
 */
import { Component, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { onePage, rowsIn, successful } from '@/kit/replies';
import { OrganisationLevel, levelParts } from './organisation-level';
import { SectoralStructureService } from './sectoral-structure.service';
import { staffList } from './staff-list';

/** The first level of a company's organisation. */
@Component({
  selector: 'page-sectoral-structure',
  imports: levelParts,
  templateUrl: './organisation-level.html',
  styleUrl: './organisation.scss',
})
export class SectoralStructurePage {
  /** The company. */
  readonly id = input('');
  private readonly structure = inject(SectoralStructureService);

  /**
   * An unset search becomes '', which each name includes, so all departments stay; "ab" keeps
   * "lab" but not "LAB". The search text for positions is called name in the view, but is sent as
   * roleName2.
   */
  protected readonly level = new OrganisationLevel(
    {
      departments: new PagedList(
        (_, { deptName }) =>
          this.structure.getOneDeptList(this.id()).pipe(
            successful,
            map((departments) =>
              rowsIn(departments).filter((one) => String(one.deptName).includes(deptName ?? '')),
            ),
            map(onePage),
          ),
        // The server sends all of them at once.
        { pageSize: '' },
      ),
      positions: new PagedList((page, { name: roleName2 = null }) =>
        this.structure.getPosiList({
          ...page,
          sort: 'id',
          dir: 'desc',
          map: { status: 0, deptId: null, roleName2, enterpriseId: this.id() },
        }),
      ),
      staff: staffList(() => ({ enterpriseId: this.id() })),
    },
    this.id,
  );

  ionViewWillEnter() {
    this.level.slides.refresh();
  }
}
