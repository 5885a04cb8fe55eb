import { Component, booleanAttribute, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { EditableLines } from '@/widgets/editable-lines/editable-lines';
import { FieldRows } from '@/widgets/field-rows/field-rows';
import { PhotoSlots } from '@/widgets/photo-slots/photo-slots';
import { Slides } from '@/widgets/slides/slides';
import { StepTitles } from '@/widgets/slides/step-titles';
import { pictureRows } from '../pictures';
import { RegistrationForm } from './registration-form';

/** The three steps of a registration, and the button that saves it from any of them. */
@Component({
  selector: 'app-registration-steps',
  imports: [EditableLines, FieldRows, IonContent, IonFooter, PhotoSlots, Slides, StepTitles],
  templateUrl: './registration-steps.html',
  host: { style: 'display: contents' },
})
export class RegistrationSteps {
  readonly form = input.required<RegistrationForm>();
  /** Whether the step can only be changed while the whole form is valid. */
  readonly checked = input(false, { transform: booleanAttribute });

  protected readonly shown = signal(0);
  /** The step that is highlighted. A swipe reaches any step, but the highlight follows only if the form is valid. */
  protected readonly taken = signal(0);
  protected readonly pictureRows = pictureRows;

  protected select(step: number) {
    if (!this.mayGo()) return;
    this.shown.set(step);
    this.taken.set(step);
  }

  protected follow(step: number) {
    this.shown.set(step);
    if (this.mayGo()) this.taken.set(step);
  }

  private mayGo() {
    return !this.checked() || this.form().isRight();
  }
}
