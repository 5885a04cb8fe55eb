/*
 * Drives the shield with synthetic events: one button is tapped, another replaces it, and only the
 * first may register its press.
 */
import { TestBed } from '@angular/core/testing';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { shieldTaps } from './tap-shield';

describe('shieldTaps', () => {
  it('keeps a second tap from a new button, also when a request covers the app meanwhile', async () => {
    const overlay = TestBed.inject(LoadingOverlay);
    const app = document.createElement('div');
    document.body.append(app);
    const pressed: string[] = [];
    const show = (name: string) => {
      const button = document.createElement('button');
      button.textContent = name;
      button.onclick = () => pressed.push(name);
      app.replaceChildren(button);
      return button;
    };
    // The test's browser draws nothing, so everything counts as lying under the finger.
    document.elementsFromPoint = () => [...document.querySelectorAll('#tap-shield:not([hidden]), button')];
    shieldTaps(app);

    const touch = (button: HTMLElement) =>
      button.dispatchEvent(new MouseEvent('pointerdown', { bubbles: true }));
    // `detail: 1` marks the click as a finger's; the shield ignores clicks whose detail is 0.
    const lift = (button: HTMLElement) =>
      button.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
    const first = show('pay');
    touch(first);
    lift(first);

    const next = show('confirm');
    // Mutation observers report in a microtask. Without this pause the shield would not yet know
    // of the new button when the finger comes down.
    await Promise.resolve();
    touch(next);
    const uncover = overlay.cover();
    lift(next);
    uncover();
    // Leaves time for a click that the overlay might repeat after uncovering, so that a late
    // "confirm" would still be caught below.
    await new Promise((done) => setTimeout(done));
    expect(pressed).toEqual(['pay']);
  });
});
