import type { Point, Sprite, Tween } from '#engine';
import type { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';

/** What a screen may say about the place and the behaviour of its panel. */
export interface StagePosSettings {
  /** A display layer, or a box in the view of another manager. The float layer by default. */
  uiStage?: Sprite;
  /** The panel grows out of its centre and shrinks into it; the stage's centre by default. */
  fromUI?: Sprite;
  /** Bars and docked panels: no shield, and nothing closes them but their manager. */
  fixUI?: boolean;
  /** Closed by its manager only, and closes no other panel. */
  strict4Close?: boolean;
  noShield?: boolean;
  noTween?: boolean;
  /** Moves in although `fixUI` or `noTween` is set. */
  easeIn?: boolean;
  easeOut?: boolean;
  /** Where a full-height panel slides in from, seen from its place. */
  easeOffX?: number;
  easeOffY?: number;
}

/** The record of one panel. */
export interface StagePosConfig extends StagePosSettings {
  isOpen?: boolean;
  /** The manager that opened the panel last. */
  cmder?: ManagerBase;
  /** When it was asked for, as a number that grows. */
  asked?: number;
  /** The opening or closing that is under way. */
  tween?: Tween | null;
  /** The panel's place: where it stood when it was first moved in. */
  inPos?: Point;
}
