/*
 * Lists, reads, saves and deletes purchasing applications under one path prefix. A new
 * application, a rejected one and an approved one are each saved at an address of their own, so
 * the caller has to pick the method that suits the state of the record.
 */
import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { DocumentFilter, PurchasingApplication, Written, newestFirst } from '@/kit/erp-document';
import { FilterMap, PageRequest, allGone } from '@/kit/replies';
import { ServerCalls } from './server-calls';

/** The purchasing applications, which several features create. */
@Injectable({ providedIn: 'root' })
export class PurchasingApplyService {
  private readonly applications = new ServerCalls('SYSTEM_ERP', 'application/');

  getPurchasingApplyList(page: PageRequest, filter: FilterMap<DocumentFilter>) {
    return this.applications.postRows<PurchasingApplication>('list', newestFirst(page, filter));
  }

  getPurchasingApplyDetail(id: string) {
    return this.applications.get<PurchasingApplication>('getApplication', { id });
  }

  /**
   * The type leaves out the id, which a new application does not have yet.
   */
  addPurchasingApply(application: Omit<PurchasingApplication, 'id'>) {
    return this.applications.change('add', application);
  }

  /** Submits a rejected application again. */
  editPurchasingApply(application: Written<PurchasingApplication>) {
    return this.applications.change('edit', application);
  }

  /** Submits a change of an approved application. */
  modifyPurchasingApply(application: Written<PurchasingApplication>) {
    return this.applications.change('modify', application);
  }

  delPurchasingApply(ids: string) {
    // Subscribers get what `allGone` makes of the reply, not the server's number.
    return this.applications.changeByGet<number>('deletes', { ids }).pipe(map(allGone));
  }
}
