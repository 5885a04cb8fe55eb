/*
 * Builds the animations with which some modals come and go. Each builder gets the modal's element,
 * looks up the parts it needs, gives them start styles or a movement, and hands them to one parent
 * animation that sets duration and easing for the whole. Enter and leave are written as pairs, and
 * the place where a slide stops must be the place where its counterpart starts.
 */
import { Animation, createAnimation } from '@ionic/core/components';

type Transition = (modal: HTMLElement) => Animation;

const slide = { duration: 300, easing: 'cubic-bezier(.25, .1, .25, 1)' };
const zoom = { duration: 400, easing: 'cubic-bezier(.1, .7, .1, 1)' };

const part = (modal: HTMLElement, selector: string) => {
  // Looks in the shadow root first, then in the modal's own content, where `ion-nav` stands. If
  // neither has the part, the animation stays without an element, and the others still run.
  const found = modal.shadowRoot?.querySelector(selector) ?? modal.querySelector(selector);
  const animation = createAnimation();
  return found ? animation.addElement(found) : animation;
};
const backdrop = (modal: HTMLElement) => part(modal, 'ion-backdrop');
const wrapper = (modal: HTMLElement) => part(modal, '.modal-wrapper');
const content = (modal: HTMLElement) => part(modal, 'ion-nav');

const run = ({ duration, easing }: typeof slide, ...parts: Animation[]) =>
  createAnimation().duration(duration).easing(easing).addAnimation(parts);

/** The wrapper is as large as the screen but stops part of the way in. The content is as large as what is visible. */
const slideIn =
  (axis: 'X' | 'Y', stop: string, size: Partial<CSSStyleDeclaration>): Transition =>
  (modal) =>
    run(
      slide,
      backdrop(modal).beforeStyles({ 'z-index': 0, opacity: 0.3, visibility: 'visible' }),
      wrapper(modal)
        .beforeStyles({ opacity: 1 })
        .fromTo('transform', `translate${axis}(100%)`, `translate${axis}(${stop})`),
      content(modal).beforeStyles(size),
    );
/**
 * `start` repeats the `stop` of the matching enter: with 20% on one side and another value here,
 * the modal would jump before it slides out.
 */
const slideOut =
  (axis: 'X' | 'Y', start: string): Transition =>
  (modal) =>
    run(
      slide,
      backdrop(modal).beforeStyles({ visibility: 'hidden' }),
      wrapper(modal).fromTo('transform', `translate${axis}(${start})`, `translate${axis}(100%)`),
    );

/** The app's own transitions for modals; all other modals use the framework's. */
export const modalTransitions = {
  'modal-from-right-enter': slideIn('X', '20%', { width: '80%' }),
  'modal-from-right-leave': slideOut('X', '20%'),
  'modal-from-bottom-enter': slideIn('Y', '55%', { height: '45%' }),
  'modal-from-bottom-leave': slideOut('Y', '55%'),
  'modal-scale-enter': (modal: HTMLElement) =>
    run(zoom, wrapper(modal).beforeStyles({ opacity: 1 }).fromTo('transform', 'scale(0)', 'scale(1)')),
  'modal-scale-leave': (modal: HTMLElement) =>
    run(zoom, wrapper(modal).fromTo('transform', 'scale(1)', 'scale(0)')),
} satisfies Record<string, Transition>;

/**
 * `framed` appends "-enter" and "-leave" to these names, so each needs both keys in the table
 * above.
 */
export type ModalTransition = 'modal-from-right' | 'modal-from-bottom' | 'modal-scale';
