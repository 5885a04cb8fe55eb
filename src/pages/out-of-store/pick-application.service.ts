import { Injectable } from '@angular/core';
import { filter, map, switchMap } from 'rxjs';
import { AppliedLine, DocumentFilter, ErpDocument, MaterialOfLine } from '@/kit/erp-document';
import { Numbers, Texts } from '@/kit/record-fields';
import { FilterMap, PageRequest, rowsIn, successful } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** A line of an application. `pickedNum` is how much of it has gone out. */
export interface PickApplicationLine
  extends
    AppliedLine,
    MaterialOfLine,
    Texts<'stockId' | 'stockName'>,
    Numbers<'applyNum' | 'pickedNum' | 'currentNum'> {}

/** An application for materials that lie in stock. */
export interface PickApplication
  extends ErpDocument<PickApplicationLine>, Texts<'useWayCode'>, Numbers<'itemNumTotal'> {}

/** Approved, and not all of it out. */
const isTask = { auditStatus: 1, docStatusNotEqual: 2 };

@Injectable({ providedIn: 'root' })
export class PickApplicationService {
  private readonly applications = new ServerCalls('SYSTEM_ERP', 'pick/');
  private readonly items = new ServerCalls('SYSTEM_ERP', 'pickItem/');

  getPickList(page: PageRequest, map: FilterMap<DocumentFilter>) {
    return this.applications.postRows<PickApplication>('list', {
      ...page,
      sort: 'docDate',
      dir: 'desc',
      map,
    });
  }

  /** The applications that wait for the warehouse. */
  entryManageList(page: PageRequest, filter: FilterMap<DocumentFilter>) {
    return this.applications.postRows<PickApplication>('list', {
      ...page,
      ...isTask,
      sort: 'docDate desc,createTime',
      dir: 'desc',
      map: { ...filter, ...isTask },
    });
  }

  /** The header alone: the lines have a call of their own. */
  get(id: string) {
    return this.applications.get<PickApplication>('get', { id });
  }

  queryList(mainId: string) {
    return this.items.get<PickApplicationLine[]>('queryList', { mainId });
  }

  /** The application with its lines. Emits nothing when one of the two calls fails. */
  getWithLines(id: string) {
    return this.get(id).pipe(
      successful,
      filter(Boolean),
      switchMap((application) =>
        this.queryList(id).pipe(
          successful,
          map((lines): PickApplication => ({ ...application, itemList: [...rowsIn(lines)] })),
        ),
      ),
    );
  }

  deletes(ids: string) {
    return this.applications.changeByGet('deletes', { ids });
  }

  addPurchasingApply(application: Omit<PickApplication, 'id'>) {
    return this.applications.change('add', application);
  }

  editPurchasingApply(application: PickApplication) {
    return this.applications.change('edit', application);
  }

  modifyPurchasingApply(application: PickApplication) {
    return this.applications.change('modify', application);
  }
}
