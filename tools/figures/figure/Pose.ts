/**
 * How a figure stands at one moment; without any of these it stands as it is drawn. Turns are in
 * degrees clockwise, ways in pixels to the right and down.
 */
export interface Pose {
  /** The whole figure about the point between its feet. */
  x: number;
  y: number;
  turn: number;
  /** The part by which it is pressed flat. */
  squash: number;

  hipX: number;
  hipY: number;
  hip: number;
  chest: number;
  head: number;

  armFree: number;
  foreFree: number;
  armArmed: number;
  foreArmed: number;
  /** Not against the arm that holds it but against the whole figure. */
  weapon: number;

  /** Feet; the legs follow them. */
  nearX: number;
  nearY: number;
  nearFoot: number;
  farX: number;
  farY: number;
  farFoot: number;
  /** 1 brings the hips of both legs together, as in a step to the side. */
  profile: number;

  /** Blows hair and cloth to the back. */
  wind: number;

  /** Light on the weapon or in the hand, and its size. */
  lightX: number;
  light: number;
  /** The circle on the ground. */
  ring: number;
  /** The trail of a stroke: how visible, how far turned. */
  trail: number;
  trailTurn: number;
  /** An arrow or another thing that flies off. */
  shot: number;
  shotX: number;
  shotY: number;
}

export const standing: Pose = {
  x: 0,
  y: 0,
  turn: 0,
  squash: 0,
  hipX: 0,
  hipY: 0,
  hip: 0,
  chest: 0,
  head: 0,
  armFree: 0,
  foreFree: 0,
  armArmed: 0,
  foreArmed: 0,
  weapon: 0,
  nearX: 0,
  nearY: 0,
  nearFoot: 0,
  farX: 0,
  farY: 0,
  farFoot: 0,
  profile: 0,
  wind: 0,
  lightX: 0,
  light: 0,
  ring: 0,
  trail: 0,
  trailTurn: 0,
  shot: 0,
  shotX: 0,
  shotY: 0,
};
