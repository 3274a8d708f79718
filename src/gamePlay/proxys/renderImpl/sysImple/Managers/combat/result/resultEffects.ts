import { Ease, type Sprite, tweener } from '#engine';
import { KQTween } from '#src/game/bry/render/sysTools/utils/KQTween';

const slamTime = 260;
const turnTime = 16_000;

/** The ribbon of a result strikes the screen. It is placed by its middle. */
export function slamIn(ribbon: Sprite): void {
  tweener.clearAll(ribbon);
  KQTween.stopShake(ribbon);
  ribbon.scale(2.6);
  ribbon.alpha = 0;
  const end = () => KQTween.shake(ribbon, 0, 14, 300);
  tweener.to(ribbon, { scaleX: 1, scaleY: 1, alpha: 1 }, slamTime, { ease: Ease.circIn, end });
}

/** Rays turn behind a victory until it is closed. */
export function turnRays(rays: Sprite): void {
  rays.rotation = 0;
  const again = () => turnRays(rays);
  tweener.to(rays, { rotation: 360 }, turnTime, { replace: true, end: again });
}

export function stopRays(rays: Sprite): void {
  tweener.clearAll(rays);
}
