import { type Face, faces, type Motion, readKeys } from './Motion';
import { frameRate, type Moment, movement } from './movement';
import type { Pose } from './Pose';
import type { Bone } from './rig';
import type { AnimationData, BoneTimeline, SlotData, SlotTimeline } from './SkeletonData';

/** How far a value may be from the even way between two kept frames. */
const tolerance = { turn: 0.8, way: 0.5, scale: 0.015, share: 4 };

/** The animation that a motion gives to a figure with these bones. */
export function animation(
  name: string,
  motion: Motion,
  bones: Bone[],
  slots: SlotData[],
): AnimationData {
  const { poses, moments } = movement(motion, bones);
  return {
    name,
    duration: moments.length - 1,
    playTimes: motion.loop ? 0 : 1,
    fadeInTime: motion.fade ?? 0.12,
    bone: bones.map((bone) => boneTimeline(bone.name, moments)).filter(moves),
    slot: [
      faceTimeline(motion, moments.length - 1),
      ...slots.filter(isLight).map((slot) => lightTimeline(slot, poses)),
    ],
    zOrder: { frame: reaching(motion, slots, moments.length - 1) },
  };
}

function moves(timeline: BoneTimeline): boolean {
  return Object.keys(timeline).length > 1;
}

function boneTimeline(name: string, moments: Moment[]): BoneTimeline {
  const changes = moments.map((moment) => moment[name]!);
  const ways = changes.map(({ x, y }) => [x, y]);
  const turns = changes.map(({ turn }) => [turn]);
  const scales = changes.map(({ scaleX, scaleY }) => [scaleX, scaleY]);
  const timeline: BoneTimeline = { name };
  if (differs(ways, 0)) {
    timeline.translateFrame = kept(ways, tolerance.way, ([x, y]) => ({ x: x!, y: y! }), 1);
  }
  if (differs(turns, 0)) {
    timeline.rotateFrame = kept(turns, tolerance.turn, ([rotate]) => ({ rotate: rotate! }), 1);
  }
  if (differs(scales, 1)) {
    timeline.scaleFrame = kept(scales, tolerance.scale, ([x, y]) => ({ x: x!, y: y! }), 3);
  }
  return timeline;
}

function differs(values: number[][], from: number): boolean {
  return values.some((value) => value.some((one) => Math.abs(one - from) > 1e-6));
}

/** The frames between which the even way is near enough to all others. */
function kept<F>(
  values: number[][],
  allowed: number,
  write: (value: number[]) => F,
  digits: number,
) {
  const round = (value: number) => Number(value.toFixed(digits));
  const places = [0, ...between(values, 0, values.length - 1, allowed), values.length - 1];
  return places.map((place, index) => ({
    duration: (places[index + 1] ?? place) - place,
    tweenEasing: 0 as const,
    ...write(values[place]!.map(round)),
  }));
}

function between(values: number[][], from: number, to: number, allowed: number): number[] {
  let worst = allowed;
  let at = 0;
  for (let i = from + 1; i < to; i++) {
    const part = (i - from) / (to - from);
    const off = values[i]!.map((value, k) => {
      const [a, b] = [values[from]![k]!, values[to]![k]!];
      return Math.abs(value - a - (b - a) * part);
    });
    if (Math.max(...off) <= worst) continue;
    worst = Math.max(...off);
    at = i;
  }
  if (at === 0) return [];
  return [...between(values, from, at, allowed), at, ...between(values, at, to, allowed)];
}

/** Steps from one word to the next, the first one from the start. */
function steps<F>(first: string, text = '', end: number, write: (word: string) => F) {
  const changes = [[0, first] as const, ...(text ? readKeys(text) : [])];
  const frames = [...changes.map(([time]) => Math.round(time * frameRate)), end];
  return changes.map(([, word], i) => ({ duration: frames[i + 1]! - frames[i]!, ...write(word) }));
}

function faceTimeline({ face }: Motion, end: number): SlotTimeline {
  const write = (word: string) => ({ value: faces[word as Face] });
  return { name: 'face', displayFrame: steps('open', face, end, write) };
}

function reaching({ reach }: Motion, slots: SlotData[], end: number) {
  const arm = slots.findIndex((slot) => slot.name === 'armFree');
  const body = slots.findIndex((slot) => slot.name === 'torso');
  return steps('behind', reach, end, (word) => ({
    zOrder: word === 'before' ? [arm, body - arm] : [],
  }));
}

type Light = SlotData & { name: 'ring' | 'light' | 'trail' | 'shot' };

function isLight({ name }: SlotData): boolean {
  return ['ring', 'light', 'trail', 'shot'].includes(name);
}

function lightTimeline({ name, color }: SlotData, poses: Pose[]): SlotTimeline {
  const shares = poses.map((pose) => [Math.min(1, Math.max(0, pose[name as Light['name']])) * 100]);
  const write = ([aM]: number[]) => ({ value: { ...color, aM: aM! } });
  return { name, colorFrame: kept(shares, tolerance.share, write, 0) };
}
