/*
 * Loads the companies of the signed-in user on each entry of the page, and turns their identity
 * codes into the labels that the template shows.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { rowsIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { UserEnterprise } from '@/providers/user-record';
import { AddButton } from '@/widgets/add-button/add-button';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ElectronicSealService } from './electronic-seal.service';

const identities = new Map([
  ['lessor', '出租公司'],
  ['supplier', '办公服务配套公司'],
  ['property', '物业公司'],
]);

/** The companies that somebody works for; each leads to its organisation. */
@Component({
  selector: 'page-choose-company',
  imports: [AddButton, Icon, IonContent, LoadFailed, PageHeader],
  templateUrl: './choose-company.html',
  styleUrl: './choose-company.scss',
})
export class ChooseCompanyPage {
  private readonly service = inject(ElectronicSealService);
  protected readonly stack = inject(PageStack);
  protected readonly companies = new Loaded(() =>
    this.service.getEnterprisesByLoginUserId().pipe(successful, map(rowsIn)),
  );

  ionViewWillEnter() {
    this.companies.load();
  }

  /**
   * `identityType` holds codes joined by commas, without spaces. A code that the map lacks yields
   * an empty list, which `flatMap` drops: 'lessor,other,property' becomes '出租公司 / 物业公司'. The label
   * for an ordinary company stands only for a missing or empty type; a type with nothing but
   * unknown codes gives an empty text.
   */
  protected identityOf({ identityType }: UserEnterprise) {
    if (!identityType) return '普通公司';
    return identityType
      .split(',')
      .flatMap((code) => identities.get(code) ?? [])
      .join(' / ');
  }
}
