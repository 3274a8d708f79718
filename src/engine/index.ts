/** The one entry of the engine layer: everything above it imports from here. */
export { classes, type RuntimeClass } from './core/ClassRegistry';
export { type Buildable, create } from './core/create';
export { Dispatcher, type Listener } from './core/Dispatcher';
export { Ease, type EaseFunction } from './core/Ease';
export { EventRecord } from './core/EventRecord';
export { type ErrorSink, guarded, reportError, setErrorSink } from './core/errors';
export { frameLoop } from './core/FrameLoop';
export { looseEquals } from './core/looseEquals';
export { pool } from './core/Pool';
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
export { ByteArray } from './data/ByteArray';
export { gbk } from './data/Gbk';
export { deflate, inflate } from './data/inflate';
export { parseXml, type XmlNode } from './data/parseXml';
export type { AtlasData, AtlasFrame } from './load/AtlasData';
export { type HttpOptions, HttpRequest } from './net/HttpRequest';
export { network } from './net/network';
export { pingUrl } from './net/pingUrl';
export { SocketClient } from './net/SocketClient';
