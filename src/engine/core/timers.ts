import { Clock } from './Clock';
import { DrawQueue } from './DrawQueue';
import { Timer } from './Timer';
import { Tweener } from './Tweener';

/** Engine time of the whole client. */
export const clock = new Clock();

/** Runs with the engine's frames. */
export const timer = new Timer();

/** Runs at the battle speed: battles set its scale, 0 is a pause. */
export const combatTimer = new Timer();

/** How often pictures of an animation change, in milliseconds, unless it says otherwise. */
export const animationInterval = 33;

export const tweener = new Tweener(timer);

export const combatTweener = new Tweener(combatTimer);

/** Calls that run once before the next drawing. */
export const beforeDraw = new DrawQueue();

/** Forgets everything that would still call or move an object. */
export function forgetTimedCalls(caller: object): void {
  timer.clearAll(caller);
  combatTimer.clearAll(caller);
  beforeDraw.clearAll(caller);
  tweener.clearAll(caller);
  combatTweener.clearAll(caller);
}
