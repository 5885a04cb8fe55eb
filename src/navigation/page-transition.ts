import { Animation, createAnimation } from '@ionic/core/components';

interface PagesMoving {
  enteringEl: HTMLElement;
  leavingEl?: HTMLElement;
  direction?: string;
}

/**
 * How pages come and go on an iPhone: the upper one slides as a whole, the one below gives way a little. The
 * framework's own transition moves the parts of its toolbars, which the app does not use.
 */
export function slidePages(
  _stack: HTMLElement,
  { enteringEl, leavingEl, direction }: PagesMoving,
): Animation {
  const isBack = direction === 'back';
  const entering = createAnimation().addElement(enteringEl).beforeRemoveClass('ion-page-invisible');
  const leaving = createAnimation();
  if (leavingEl) leaving.addElement(leavingEl);
  const [upper, lower] = isBack ? [leaving, entering] : [entering, leaving];
  const [shown, away] = ['translateX(0)', 'translateX(100%)'];
  const behind = 'translateX(-30%)';
  if (isBack) {
    upper.fromTo('transform', shown, away);
    lower.fromTo('transform', behind, shown);
  } else {
    upper.fromTo('transform', away, shown);
    lower.fromTo('transform', shown, behind);
  }
  entering.afterClearStyles(['transform']);
  leaving.afterClearStyles(['transform']);
  return createAnimation()
    .duration(400)
    .easing('cubic-bezier(0.32, 0.72, 0, 1)')
    .addAnimation([entering, leaving]);
}
