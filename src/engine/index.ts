/** The one entry of the engine layer: everything above it imports from here. */
export { type Buildable, create } from './core/create';
export { Dispatcher, type Listener } from './core/Dispatcher';
export { Ease, type EaseFunction } from './core/Ease';
export { EventRecord } from './core/EventRecord';
export { type ErrorSink, guarded, reportError, setErrorSink } from './core/errors';
export { frameLoop } from './core/FrameLoop';
export { looseEquals } from './core/looseEquals';
export { Timer } from './core/Timer';
export type { Tween } from './core/Tween';
export type { TweenOptions, TweenValues } from './core/Tweener';
export {
  beforeDraw,
  clock,
  combatTimer,
  combatTweener,
  forgetTimedCalls,
  timer,
  tweener,
} from './core/timers';
export type { AtlasData, AtlasFrame } from './load/AtlasData';
