import { Component, inject, input } from '@angular/core';
import { of } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { AssetForm } from '../asset-form';
import { AssetFields, FixedAssetCard, FixedAssetsService } from '../fixed-assets.service';

@Component({
  selector: 'page-fixed-assets-edit',
  imports: [AssetForm],
  template: `<app-asset-form [card]="card" [save]="save" [saved]="saved" />`,
})
export class FixedAssetsEditPage {
  readonly data = input<FixedAssetCard>();
  private readonly assets = inject(FixedAssetsService);
  private readonly stack = inject(PageStack);

  protected readonly card = new Loaded(() => of(this.data()), this.data);
  protected readonly save = (card: AssetFields) => this.assets.edit({ ...card, id: this.data()?.id });
  protected readonly saved = savedAlert({
    message: '操作成功',
    leave: () => this.stack.popTo('FixedAssetsPage'),
  });
}
