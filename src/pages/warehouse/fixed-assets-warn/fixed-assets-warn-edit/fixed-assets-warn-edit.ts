import { Component, inject, input } from '@angular/core';
import { of } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { ModalRef } from '@/navigation/modal-ref';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { AssetForm } from '../../fixed-assets/asset-form';
import { AssetFields, FixedAssetsService, ReceiptItem } from '../../fixed-assets/fixed-assets.service';

/** Registers a card for one asset of a goods-in line. Closes with true once it is saved. */
@Component({
  selector: 'page-fixed-assets-warn-edit',
  imports: [AssetForm],
  template: `<app-asset-form [hasGivenName]="true" [card]="card" [save]="save" [saved]="saved" />`,
})
export class FixedAssetsWarnEditPage {
  readonly data = input<ReceiptItem>();
  readonly modal = inject<ModalRef<boolean>>(ModalRef);
  private readonly assets = inject(FixedAssetsService);

  protected readonly card = new Loaded(() => of(this.newCard()), this.data);
  protected readonly save = (card: AssetFields) =>
    this.assets.fixedAssetsAdd({ ...card, receiptItemId: this.data()?.id });
  protected readonly saved = savedAlert({ message: '操作成功', leave: () => this.modal.close(true) });

  private newCard(): AssetFields | undefined {
    const line = this.data();
    return (
      line && {
        fixedName: line.materialName,
        model: line.models,
        unitPrice: line.price,
        number: 1,
        stockId: line.stockId,
        materialId: line.materialId,
      }
    );
  }
}
