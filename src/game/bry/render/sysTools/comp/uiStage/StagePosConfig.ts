import type { Point, Sprite, Tween } from '#engine';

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
  /** The opening or closing that is under way. */
  tween?: Tween | null;
  /** The panel's place: where it stood when it was first moved in. */
  inPos?: Point;
}
