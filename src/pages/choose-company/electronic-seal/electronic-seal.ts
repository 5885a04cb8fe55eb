/*
 * Edits the seal picture of one company. The stored seal is loaded as a list, an effect copies
 * that list into the form control behind the photo slot, and saving sends what the control holds
 * by then. The slot and the save button wait for the loaded value; an empty list is truthy, so
 * they also appear for a company that has no seal yet.
 */
import { Component, OnInit, effect, inject, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { map } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { closingStep } from '@/navigation/closing-step';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PhotoSlot } from '@/widgets/photo-slot/photo-slot';
import { ElectronicSealService } from '../electronic-seal.service';

/** The picture that serves as the seal on a company's bills. */
@Component({
  selector: 'page-electronic-seal',
  imports: [IonContent, IonFooter, LoadFailed, PageHeader, PhotoSlot, ReactiveFormsModule],
  template: `
    <ion-header pageTitle="电子印章维护" />
    <ion-content>
      @if (seal.value()) {
        <section class="card">
          <h2><span class="bad-text">*</span> 缴费单电子章</h2>
          <p class="faint">( 建议尺寸 200px*200px )</p>
          <div class="photo-slots"><app-photo-slot removal="each" [formControl]="pictures" /></div>
        </section>
      }
      <app-load-failed [of]="seal" />
    </ion-content>
    @if (seal.value()) {
      <ion-footer class="actions">
        <button class="button primary" (click)="save()">保存</button>
      </ion-footer>
    }
  `,
  styles: `
    .photo-slots {
      margin-top: var(--gap);
    }
  `,
})
export class ElectronicSealPage implements OnInit {
  /** The company. */
  readonly id = input('');
  private readonly service = inject(ElectronicSealService);
  private readonly close = closingStep();

  protected readonly pictures = new FormControl<AttachmentRecord[]>([], { nonNullable: true });
  /** The stored seal as a list, which is empty when there is none. */
  protected readonly seal = new Loaded(
    () =>
      this.service.getEleSealPng(this.id()).pipe(
        successful,
        map((seal): AttachmentRecord[] => (seal ? [{ ...seal, delTag: 0 }] : [])),
      ),
    this.id,
  );

  /**
   * Runs again when the loaded value changes, so another load replaces what was picked but not
   * saved. Until a value is there, the control holds an empty list.
   */
  constructor() {
    effect(() => this.pictures.setValue(this.seal.value() ?? []));
  }

  /**
   * The `id` input is set by now, which it is not yet in the constructor. This runs once for each
   * instance of the page.
   */
  ngOnInit() {
    this.seal.load();
  }

  protected save() {
    // The copies keep `businessId` out of the control's own objects, and `map` gives a new array,
    // so the sorting below does not reorder the control's value. A picture without `delTag` sorts
    // like one with 0.
    const pictures = this.pictures.value.map((picture) => ({ ...picture, businessId: this.id() }));
    // Removed pictures are sent after the others.
    pictures.sort((a, b) => (a.delTag ?? 0) - (b.delTag ?? 0));
    void this.close({ request: this.service.addEleSealPng(pictures), done: '保存成功。' });
  }
}
