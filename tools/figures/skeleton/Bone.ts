/** A bone lies at its joint in the pose in which everything is drawn; none is turned there. */
export interface Bone {
  name: string;
  parent: string | null;
  x: number;
  y: number;
  /** Is not stretched with its parent. */
  firm?: boolean;
}

/** Shares of the bones that move a point. */
export type Shares = [bone: string, share: number][];

/** What a bone does beyond standing where it was made: moved, turned in degrees, stretched. */
export interface Change {
  x: number;
  y: number;
  turn: number;
  scaleX: number;
  scaleY: number;
}

/** The changes of all bones at one moment, by their names. */
export type Moment = Record<string, Change>;

export function change(turn = 0, x = 0, y = 0, scaleX = 1, scaleY = scaleX): Change {
  return { x, y, turn, scaleX, scaleY };
}
