import { Injectable } from '@angular/core';
import { AppliedLine, PurchasingApplication } from '@/kit/erp-document';
import { Numbers, Texts } from '@/kit/record-fields';
import { PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** A material, with how much of it has to go out, `remNumSum`, and how much is in stock. */
export interface MaterialStatsRow extends AppliedLine, Numbers<'remNumSum' | 'currentNumSum'> {
  materialId: string;
}

/** How much of a material one application asks for, and how much of that has gone out. */
export interface MaterialStatsDetailRow
  extends Texts<'docDate' | 'docCode' | 'materialName' | 'materialCode'>, Numbers<'itemNum' | 'pickedNum'> {}

@Injectable({ providedIn: 'root' })
export class MaterialStatsService {
  private readonly statistics = new ServerCalls('SYSTEM_ERP', 'delivered/');

  getPersonList(page: PageRequest, enterpriseId: string) {
    return this.statistics.postRows<MaterialStatsRow>('getMaterialStats', {
      ...page,
      sort: 'id',
      dir: 'asc',
      map: { enterpriseId },
    });
  }

  getStatsDetails(materialId: string) {
    return this.statistics.get<MaterialStatsDetailRow[]>('getStatsDetailsByMaterialId', { materialId });
  }

  getPurchaseList(materialId: string) {
    return this.statistics.get<PurchasingApplication[]>('getPurchaseListByMaterialId', { materialId });
  }
}
