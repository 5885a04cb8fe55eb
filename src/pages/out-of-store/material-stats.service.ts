import { Injectable } from '@angular/core';
import { AppliedLine, PurchasingApplication } from '@/kit/erp-document';
import { Numbers, Texts } from '@/kit/record-fields';
import { PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** How much of a material is to go out, `remNumSum`, and how much there is. */
export interface MaterialStatsRow extends AppliedLine, Numbers<'remNumSum' | 'currentNumSum'> {
  materialId: string;
}

/** What one application wants of a material, and what of it is out. */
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
