import { computed, signal } from '@angular/core';

export type KeySet = 'provinces' | 'letters';

const boxCount = 8;

/** A licence plate in its eight boxes, as it is typed. */
export class PlateEntry {
  /** The characters, each empty or one. */
  readonly boxes;
  /** The box that the next key fills; -1 when there is none. */
  readonly selected = signal(0);
  readonly keySet = signal<KeySet>('provinces');
  readonly plate = computed(() => this.boxes().join(''));

  constructor(plate: string) {
    this.boxes = signal(Array.from({ length: boxCount }, (_, box) => plate.charAt(box)));
  }

  select(box: number) {
    this.selected.set(box);
    this.keySet.set(box === 0 ? 'provinces' : 'letters');
  }

  type(character: string) {
    this.fill(character);
    this.select(this.selected() + 1 < boxCount ? this.selected() + 1 : -1);
  }

  /** Empties the selected box and selects the one before, which keeps its character. */
  delete() {
    this.fill('');
    if (this.selected() > 1) this.selected.update((box) => box - 1);
    else this.select(0);
  }

  private fill(character: string) {
    this.boxes.update((boxes) => boxes.map((box, at) => (at === this.selected() ? character : box)));
  }
}
