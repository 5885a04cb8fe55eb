import { Injector } from '@angular/core';

/** The framework's modals, whose code is loaded with the first one. Their pages can inject what `injector` provides. */
export async function modalsFor(injector: Injector) {
  const { ModalController } = await import('@ionic/angular/modal-controller');
  return Injector.create({ providers: [ModalController], parent: injector }).get(ModalController);
}
