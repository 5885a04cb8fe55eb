/*
 * Checks that an empty or undefined message is replaced by the general failure text, while a given
 * reason is shown unchanged, and that pressing the button yields true.
 */
import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular/alert-controller';
import { Dialogs } from './dialogs';

describe('Dialogs', () => {
  it.each([
    ['余额不足', '余额不足'],
    ['', '操作失败，请稍后重试'],
    [undefined, '操作失败，请稍后重试'],
  ])('shows a refusal with the reason %o as: %s', async (message, told) => {
    // A real element, because `LoadingOverlay.present` also calls `addEventListener` on the box.
    const box = Object.assign(document.createElement('div'), {
      present: () => Promise.resolve(),
      onWillDismiss: () => Promise.resolve({ role: 'confirm' }),
    });
    const create = vi.fn(() => Promise.resolve(box));
    TestBed.configureTestingModule({ providers: [{ provide: AlertController, useValue: { create } }] });
    expect(await TestBed.inject(Dialogs).alert(message)).toBe(true);
    expect(create).toHaveBeenCalledWith(expect.objectContaining({ message: told }));
  });
});
