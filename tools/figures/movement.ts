/*
 * Turns a motion's keyed channels into one change per bone for each frame. Curves are sampled into
 * poses, poses become bone changes with the legs solved backwards from where the feet should
 * stand, and a last pass adds the swing of hair and cloth. That pass needs all moments at once,
 * since it measures speed between neighbouring frames, and it writes into the same moment objects
 * that are returned. Places are found by walking from holder to held, so the bone list must name
 * each parent before its children.
 */
import { curve, type Key } from './curve';
import { type Motion, readKeys } from './Motion';
import { type Pose, standing } from './Pose';
import type { Bone, Swing } from './rig';

export const frameRate = 30;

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

interface Place {
  x: number;
  y: number;
  turn: number;
}

const radians = Math.PI / 180;

/** Every frame of a motion, the last one included. */
export function movement(motion: Motion, bones: Bone[]): { poses: Pose[]; moments: Moment[] } {
  const poses = posesOf(motion);
  const moments = poses.map((pose) => {
    const moment = changesOf(pose, bones);
    // Free of the weapon, so that it can fly off.
    const { x, y } = placesOf(moment, bones).tip!;
    const light = change(0, x + pose.lightX, y + pose.lightY, pose.light, pose.light);
    return { ...moment, tip: change(), light };
  });
  swing(motion, poses, moments, bones);
  return { poses, moments };
}

function posesOf({ keys, length, loop }: Motion): Pose[] {
  const curves = Object.entries(keys).map(([channel, text]) => {
    const list = readKeys(text).map(([time, value]): Key => [time, Number(value)]);
    return [channel, curve(list, loop ? length : 0)] as const;
  });
  // Both ends are counted: one second at 30 frames gives 31 poses.
  return Array.from({ length: Math.round(length * frameRate) + 1 }, (_, frame) => {
    const now = curves.map(([channel, at]) => [channel, at(frame / frameRate)]);
    // Channels without keys keep their standing value.
    return { ...standing, ...Object.fromEntries(now) };
  });
}

function change(turn = 0, x = 0, y = 0, scaleX = 1, scaleY = 1): Change {
  return { x, y, turn, scaleX, scaleY };
}

/**
 * The pose gives the weapon's turn as against the root, so the turns of all its holders are taken
 * off: 30 with hip 10, chest 5, arm 20 and forearm -15 leaves 10.
 */
function changesOf(pose: Pose, bones: Bone[]): Moment {
  const flat = pose.squash;
  const moment: Moment = {
    root: change(pose.turn, pose.x, pose.y, 1 + flat * 0.7, 1 - flat),
    body: change(pose.hip, pose.hipX, pose.hipY),
    chest: change(pose.chest),
    head: change(pose.head),
    armFree: change(pose.armFree),
    foreFree: change(pose.foreFree),
    armArmed: change(pose.armArmed),
    foreArmed: change(pose.foreArmed),
    weapon: change(pose.weapon - pose.hip - pose.chest - pose.armArmed - pose.foreArmed),
    ring: change(0, 0, 0, 0.2 + pose.ring * 0.8, 0.2 + pose.ring * 0.8),
    trail: change(pose.trailTurn),
    shot: change(0, pose.shotX, pose.shotY),
  };
  // Profile moves the legs towards each other: at 1 the near one goes from -14 to -5 and the far
  // one from 22 to 13.
  return {
    ...moment,
    ...leg('Near', pose, moment.body!, bones, -9 * -pose.profile),
    ...leg('Far', pose, moment.body!, bones, -9 * pose.profile),
  };
}

/** Turns and stretches a leg so that its foot stands where the pose wants it. */
function leg(side: 'Near' | 'Far', pose: Pose, body: Change, bones: Bone[], shift: number): Moment {
  const find = (name: string) => bones.find((bone) => bone.name === name)!;
  const [hips, thigh, shin, foot] = ['body', `thigh${side}`, `shin${side}`, `foot${side}`].map(
    find,
  );
  const joint = placed({ x: hips!.x + body.x, y: hips!.y + body.y, turn: body.turn }, hips!, {
    ...thigh!,
    x: thigh!.x + shift,
  });
  const near = side === 'Near';
  // The ankle is reckoned from the standing place and not from the hips, so a foot stays planted
  // while the body moves.
  const ankleX = foot!.x + shift + (near ? pose.nearX : pose.farX);
  const ankleY = foot!.y + (near ? pose.nearY : pose.farY);
  const length = foot!.y - thigh!.y;
  const reach = Math.hypot(ankleX - joint.x, ankleY - joint.y) / length;
  // A positive turn swings the foot to the left, hence joint minus ankle for x.
  const way = Math.atan2(joint.x - ankleX, ankleY - joint.y) / radians;
  // A little is made up by stretching: stiff legs would jerk their knees at every breath.
  const short = Math.min(1, Math.max(0, (1 - reach) / 0.22));
  // Thigh and shin are equally long, so one angle serves both. A reach of 0.89 makes short 0.5,
  // which eases the full 27 degrees to about 13.6, and stretching to 0.92 covers the rest. At 0.78
  // or less the knee bends fully without stretch; beyond 1 the leg is straight and only stretched.
  const bend = (Math.acos(Math.min(1, reach)) / radians) * short * short * (3 - 2 * short);
  const stretch = reach / Math.cos(bend * radians);
  const toes = near ? pose.nearFoot : pose.farFoot;
  // Each turn is relative to its holder, so the turns above are taken off; the foot ends at the
  // angle of toes whatever the leg does.
  return {
    [thigh!.name]: change(way - bend - body.turn, shift, 0, 1, stretch),
    [shin!.name]: change(2 * bend, 0, 0, 1, stretch),
    [foot!.name]: change(toes - way - bend),
  };
}

/** Where a joint comes to lie when its holder has moved. */
function placed(
  holder: Place,
  made: Bone,
  joint: { x: number; y: number },
): { x: number; y: number } {
  // Only the holder's turn and place count here; its stretch does not move the joint.
  const cos = Math.cos(holder.turn * radians);
  const sin = Math.sin(holder.turn * radians);
  const x = joint.x - made.x;
  const y = joint.y - made.y;
  return { x: holder.x + x * cos - y * sin, y: holder.y + x * sin + y * cos };
}

/** Steps between two frames in which hanging things are moved. */
const steps = 4;

/** Lets hair and cloth follow; a loop runs until it meets itself. */
function swing(motion: Motion, poses: Pose[], moments: Moment[], bones: Bone[]): void {
  const hanging = bones.filter((bone) => bone.swing);
  const states = new Map(hanging.map((bone) => [bone.name, { turn: 0, speed: 0 }]));
  // Taken before any swing is written, so speeds come from the unswung joints even in later
  // rounds.
  const places = moments.map((moment) => placesOf(moment, bones));
  const last = moments.length - 1;
  const end = motion.loop ? last - 1 : last;
  for (let round = motion.loop ? 4 : 1; round > 0; round--) {
    for (let frame = 0; frame <= end; frame++) {
      // What lies on the ground hangs no more.
      const upright = Math.max(0, Math.cos(moments[frame]!.root!.turn * radians));
      // In a loop the last frame equals the first, so the one before frame 0 is the last but one.
      const before = places[frame === 0 ? (motion.loop ? last - 1 : 0) : frame - 1]!;
      const angles: Record<string, number> = {};
      for (const bone of hanging) {
        const state = states.get(bone.name)!;
        const holder = places[frame]![bone.parent!]!;
        // A link hangs from the swung turn of the link above, which must already have been handled
        // in this frame.
        const holderTurn = angles[bone.parent!] ?? holder.turn;
        const anchor = places[frame]![bone.name]!;
        const came = before[bone.name]!;
        const speed = frame === 0 && !motion.loop ? 0 : (anchor.x - came.x) * frameRate;
        // The aim is relative to the holder: with hang 0.7, a holder turned by 20 adds -14, so the
        // cloth stays only 6 degrees off the vertical.
        const aim =
          -bone.swing!.hang * upright * holderTurn +
          Math.max(-55, Math.min(55, (bone.swing!.drag * speed) / 100)) +
          blown(bone.swing!, poses[frame]!.wind, frame / last, motion) +
          pushed(bone.swing!, moments[frame]!);
        follow(state, aim, bone.swing!.speed);
        moments[frame]![bone.name] = change(state.turn);
        angles[bone.name] = holderTurn + state.turn;
      }
    }
  }
  if (motion.loop) moments[last] = moments[0]!;
}

function follow(state: { turn: number; speed: number }, aim: number, frequency: number): void {
  const pull = frequency * Math.PI * 2;
  const time = 1 / frameRate / steps;
  for (let step = 0; step < steps; step++) {
    // The turn below uses the speed just changed; with the old speed the swing would die away more
    // slowly.
    state.speed += (pull * pull * (aim - state.turn) - 0.9 * pull * state.speed) * time;
    state.turn += state.speed * time;
  }
}

function blown({ link }: Swing, wind: number, part: number, { length }: Motion): number {
  const waves = Math.max(1, Math.round(length * 1.6));
  const wave = Math.sin((part * waves - link * 0.2) * Math.PI * 2);
  return wind * (12 + link * 4 + wave * (5 + link * 3));
}

function pushed({ skirt }: Swing, moment: Moment): number {
  if (!skirt) return 0;
  const body = moment.body!.turn;
  const legs = [moment.thighNear!.turn + body, moment.thighFar!.turn + body];
  // Only a leg on the skirt's own side pushes: thighs at 30 and -20 give 24 for the left and -16
  // for the right.
  return skirt === 'left' ? Math.max(0, ...legs) * 0.8 : Math.min(0, ...legs) * 0.8;
}

/** Where the joints lie when nothing swings. */
function placesOf(moment: Moment, bones: Bone[]): Record<string, Place> {
  const places: Record<string, Place> = {};
  const made = new Map(bones.map((bone) => [bone.name, bone]));
  for (const bone of bones) {
    // Bones without a change yet, such as hair and cloth, count as standing still.
    const own = moment[bone.name] ?? change();
    const holder = bone.parent ? places[bone.parent]! : null;
    const point = holder
      ? placed(holder, made.get(bone.parent!)!, { x: bone.x + own.x, y: bone.y + own.y })
      : own;
    places[bone.name] = { ...point, turn: (holder?.turn ?? 0) + own.turn };
  }
  return places;
}
