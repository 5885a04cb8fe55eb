import { Signal, computed, inject, signal } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { ListSlides } from '@/kit/list-slides';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { AddButton } from '@/widgets/add-button/add-button';
import { Crumbs } from '@/widgets/crumbs/crumbs';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Slides } from '@/widgets/slides/slides';
import { DepartmentNode, PositionRecord, StaffAccount, StaffFilter } from './sectoral-structure.service';
import { staffControls } from './staff-list';

interface Lists {
  departments: PagedList<DepartmentNode, { deptName: string }>;
  positions: PagedList<PositionRecord, { name: string }>;
  staff: PagedList<StaffAccount, StaffFilter>;
}

/** The imports of the two pages that use the template of a level. */
export const levelParts = [
  AddButton,
  Crumbs,
  FilterButton,
  Icon,
  ListContent,
  PageHeader,
  SlideTitles,
  Slides,
];

/**
 * One level of a company's organisation: departments, positions and staff on three slides. The first level is the
 * company itself, each further one a department.
 */
export class OrganisationLevel {
  private readonly stack = inject(PageStack);
  readonly titles = ['部门', '职位', '员工'];
  readonly slides: ListSlides;
  readonly names = computed(() => this.steps().map(({ deptName }) => deptName));
  readonly departmentControls: SearchControl<{ deptName: string }>[] = [
    { key: 'deptName', text: '部门名称', type: 'text' },
  ];
  readonly positionControls: SearchControl<{ name: string }>[] = [
    { key: 'name', text: '职位名称', type: 'text' },
  ];
  readonly staffControls = staffControls;

  constructor(
    readonly lists: Lists,
    private readonly enterpriseId: Signal<string>,
    /** The breadcrumb: an entry for the company, then the departments down to this one. Empty on the first level. */
    readonly steps: Signal<readonly DepartmentNode[]> = signal([]),
  ) {
    this.slides = new ListSlides([lists.departments, lists.positions, lists.staff]);
  }

  /** Returns to a level further up. Every level is one page of the stack. */
  back(step: number) {
    const up = this.steps().length - 1 - step;
    if (up) void this.stack.popTo(this.stack.depth() - 1 - up);
  }

  /** Opens the form for a new department, position or staff account, as the selected slide lists them. */
  add() {
    const forms = [
      'SectoralStructureAddDepartmentPage',
      'SectoralStructureAddPositionPage',
      'SectoralStructureAddUserPage',
    ] as const;
    const form = forms[this.slides.selected()];
    if (form)
      void this.stack.push(form, { enterpriseId: this.enterpriseId(), deptData: this.steps().at(-1) });
  }

  openDepartment({ id }: DepartmentNode) {
    void this.stack.push('SectoralStructureDetailDepartmentPage', { id });
  }

  openBelow(department: DepartmentNode) {
    const steps = this.steps().length ? this.steps() : [{ id: '', deptName: '全部' }];
    void this.stack.push('SectoralStructureDownPage', {
      id: department.id,
      stepList: [...steps, department],
      enterpriseId: this.enterpriseId(),
    });
  }

  openPosition({ id }: PositionRecord) {
    void this.stack.push('SectoralStructureDetailPositionPage', { id });
  }

  openStaff({ id }: StaffAccount) {
    void this.stack.push('SectoralStructureDetailUserPage', { id, enterpriseId: this.enterpriseId() });
  }
}
