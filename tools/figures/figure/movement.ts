/*
 * Works a motion out in three passes: its keys become curves that are read once per frame, each
 * pose becomes the turns and ways of the bones, and `swing` goes over the whole series at the end.
 * What `swing` returns is not used, so its work has to land in `moments` itself.
 */
import { change, type Moment } from '../skeleton/Bone';
import { frameRate } from '../skeleton/frames';
import { curve, type Key } from './curve';
import { leg } from './leg';
import { type Motion, readKeys } from './Motion';
import { type Pose, standing } from './Pose';
import { placesOf } from './places';
import type { FigureBone } from './rig';
import { swing } from './swing';

/** Every frame of a motion, the last one included. */
export function movement(motion: Motion, bones: FigureBone[]) {
  const poses = posesOf(motion);
  const moments = poses.map((pose) => lit(momentOf(pose, bones), pose, bones));
  swing(motion, poses, moments, bones);
  return { poses, moments };
}

function posesOf({ keys, length, loop }: Motion): Pose[] {
  const curves = Object.entries(keys).map(([channel, text]) => {
    const list = readKeys(text).map(([time, value]): Key => [time, Number(value)]);
    return [channel, curve(list, loop ? length : 0)] as const;
  });
  // One more than the number of spans, so that the end has a frame of its own; in a loop it equals
  // the first.
  return Array.from({ length: Math.round(length * frameRate) + 1 }, (_, frame) => {
    const now = curves.map(([channel, at]) => [channel, at(frame / frameRate)]);
    return { ...standing, ...Object.fromEntries(now) };
  });
}

function momentOf(pose: Pose, bones: FigureBone[]): Moment {
  const body = change(pose.hip, pose.hipX, pose.hipY);
  // The turns that the weapon inherits below the root, to be taken off again: chest 12 and arm 24
  // with a wanted 30 leave -6. The root's turn stays in, so the weapon falls with the figure.
  const arm = pose.hip + pose.chest + pose.armArmed + pose.foreArmed;
  // Pressed by .1, the figure is .9 as high and 1.07 as wide.
  return {
    root: change(pose.turn, pose.x, pose.y, 1 + pose.squash * 0.7, 1 - pose.squash),
    body,
    chest: change(pose.chest),
    head: change(pose.head),
    armFree: change(pose.armFree),
    foreFree: change(pose.foreFree),
    armArmed: change(pose.armArmed),
    foreArmed: change(pose.foreArmed),
    weapon: change(pose.weapon - arm),
    tip: change(),
    ring: change(0, 0, 0, 0.2 + pose.ring * 0.8),
    trail: change(pose.trailTurn),
    shot: change(0, pose.shotX, pose.shotY),
    ...leg('Near', pose, body, bones),
    ...leg('Far', pose, body, bones),
  };
}

/** The light starts from the weapon's tip, but is free of it, so that it can fly off. */
function lit(moment: Moment, pose: Pose, bones: FigureBone[]): Moment {
  // The light hangs on the root, so the tip is sought with the root at rest; otherwise the root's
  // way and turn would count twice.
  const { x, y } = placesOf({ ...moment, root: change() }, bones).tip!;
  return { ...moment, light: change(0, x + pose.lightX, y, pose.light) };
}
