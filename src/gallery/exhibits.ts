/*
 * Ties each exhibit's name to a function that loads its component. The gallery lists the keys as
 * its contents and calls only the function whose name stands in the address.
 */
import { Type } from '@angular/core';

/** What the gallery shows, each at its name: "gallery/#phone". A new one is a component and a line here. */
export const exhibits: Record<string, () => Promise<Type<unknown>>> = {
  // The `import` has to stay inside the arrow function. Outside it, the exhibit would be fetched
  // at startup even if nobody opens it.
  details: () => import('./details').then((m) => m.DetailsExhibit),
  documents: () => import('./documents').then((m) => m.DocumentsExhibit),
  forms: () => import('./forms').then((m) => m.FormsExhibit),
  frame: () => import('./frame').then((m) => m.FrameExhibit),
  lists: () => import('./lists').then((m) => m.ListsExhibit),
  parts: () => import('./parts').then((m) => m.PartsExhibit),
  picker: () => import('./picker').then((m) => m.PickerExhibit),
  photos: () => import('./photos').then((m) => m.PhotosExhibit),
  phone: () => import('./phone').then((m) => m.PhoneExhibit),
  pickers: () => import('./pickers').then((m) => m.PickersExhibit),
  records: () => import('./records').then((m) => m.RecordsExhibit),
  steps: () => import('./steps').then((m) => m.StepsExhibit),
  scanner: () => import('./scanner').then((m) => m.ScannerExhibit),
  states: () => import('./states').then((m) => m.StatesExhibit),
};
