/*
 * Draws a photo slot for each tile and binds it to the form control that the tile's key names, so
 * the photos reach the form without the page's help. The page hears of added photos as well, with
 * their key, and can use what the server read on them.
 */
import { Component, input, output } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { PhotoSlot } from '@/widgets/photo-slot/photo-slot';
import { ApplicationForm } from './application-form';
import { PhotoTile } from './application-rows';
import { IdentityCard } from './pay-apply.service';

/** Photos of the application, side by side, and what the page puts between the tags. Required ones are marked. */
@Component({
  selector: 'app-application-photos',
  imports: [PhotoSlot, ReactiveFormsModule],
  host: { class: 'photo-slots' },
  template: `
    @for (tile of tiles(); track tile.key) {
      @let control = form().controls[tile.key];
      <app-photo-slot
        [formControl]="control"
        [caption]="tile.label"
        [marked]="control.hasValidator(required)"
        [sample]="tile.sample"
        [upload]="tile.upload"
        (added)="added.emit({ key: tile.key, photos: $event })"
      />
    }
    <ng-content />
  `,
})
export class ApplicationPhotos {
  readonly form = input.required<ApplicationForm>();
  readonly tiles = input.required<readonly PhotoTile[]>();
  /**
   * `ocrObject` is optional, so photos that are not identity cards fit this type too.
   */
  readonly added = output<{ key: PhotoTile['key']; photos: readonly IdentityCard[] }>();
  /**
   * `hasValidator` compares by reference: a tile is marked only while this very function is among
   * the control's rules.
   */
  protected readonly required = Validators.required;
}
