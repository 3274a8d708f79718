/** The one entry of the engine layer: everything above it imports from here. */
export { classes, type RuntimeClass } from './core/ClassRegistry';
export { type Buildable, create } from './core/create';
export { Dispatcher, type EventOf, type events, type Listener } from './core/Dispatcher';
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
  animationInterval,
  beforeDraw,
  clock,
  combatTimer,
  combatTweener,
  timer,
  tweener,
} from './core/timers';
export { ByteArray } from './data/ByteArray';
export { gbk } from './data/Gbk';
export { deflate, inflate } from './data/inflate';
export type { ProtoBody } from './data/MessageShape';
export { ProtoCodec } from './data/ProtoCodec';
export { parseXml, type XmlNode } from './data/parseXml';
export { BmpFontLabel } from './display/BmpFontLabel';
export { Box } from './display/Box';
export { ColorFilter } from './display/ColorFilter';
export type { Drawing } from './display/Drawing';
export type { Blend } from './display/Effects';
export type { Filter } from './display/Filter';
export { GlowFilter } from './display/GlowFilter';
export type { Point, Rect } from './display/geometry';
export { Label, type Overflow } from './display/Label';
export { Picture } from './display/Picture';
export { RichLabel, type RichStyle } from './display/RichLabel';
export { escapeMarkup } from './display/rich/parseMarkup';
export { Sprite, type SpriteEvents } from './display/Sprite';
export { designHeight, designWidth, Stage, stage } from './display/Stage';
export { shownSources } from './display/shownSources';
export { TextInput } from './display/TextInput';
export { bitmapFonts } from './display/text/BitmapFonts';
export { type Align, textDefaults, type VAlign } from './display/text/TextLook';
export type { DragOptions } from './input/DragRun';
export { drag } from './input/drag';
export { hitAt } from './input/hitAt';
export { KeyInfo } from './input/KeyInfo';
export { PointerInfo, type PointerType } from './input/PointerInfo';
export { doubleTapTime } from './input/TapGuard';
export type { Atlas } from './load/Atlas';
export type { AtlasData, AtlasFrame } from './load/AtlasData';
export { chip } from './load/Chip';
export { loader } from './load/Loader';
export type { LoadOptions } from './load/LoadRequest';
export type { SkeletonResource } from './load/SkeletonResource';
export { type HttpOptions, HttpRequest } from './net/HttpRequest';
export { network } from './net/network';
export { Patience } from './net/Patience';
export { pingUrl } from './net/pingUrl';
export { SocketClient } from './net/SocketClient';
export { clipboard } from './page/Clipboard';
export { credentials } from './page/Credentials';
export { device } from './page/Device';
export { storage } from './page/DeviceStorage';
export { type MiniGameHost, miniGame } from './page/MiniGame';
export { type NativeBridge, type NativeHost, nativeShell } from './page/NativeShell';
export { page } from './page/PageFacade';
export {
  type Builder,
  bar,
  bmpLabel,
  box,
  builder,
  button,
  checkBox,
  custom,
  each,
  hbox,
  image,
  input,
  label,
  list,
  panel,
  rich,
  script,
  slider,
  sprite,
  tab,
  vbox,
} from './scene/builders';
export { makeNode } from './scene/makeNode';
export { numbered } from './scene/numbered';
export { controlsIn, parts } from './scene/parts';
export type { ControlOf, Controls, Props, SceneNode, SceneNodes } from './scene/SceneNode';
export { scenes } from './scene/Scenes';
export { Script } from './scene/Script';
export { View, type ViewClass, view } from './scene/View';

import './scene/stockClasses';

export { Skeleton, type SkeletonEvents } from './skeleton/Skeleton';
export { type SkeletonClip, SkeletonTemplate } from './skeleton/SkeletonTemplate';
export type { SoundChannel } from './sound/SoundChannel';
export type { SoundOutput } from './sound/SoundOutput';
export { sound } from './sound/SoundPlayer';
export { Button, ButtonState } from './ui/Button';
export { CheckBox } from './ui/CheckBox';
export { HBox } from './ui/HBox';
export { LayoutBox } from './ui/LayoutBox';
export { List } from './ui/List';
export { Panel } from './ui/Panel';
export { ProgressBar } from './ui/ProgressBar';
export { ScrollBar } from './ui/ScrollBar';
export { Slider } from './ui/Slider';
export { Tab } from './ui/Tab';
export { VBox } from './ui/VBox';
