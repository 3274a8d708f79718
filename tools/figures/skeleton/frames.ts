import type { Change } from './Bone';
import type { BoneTimeline, ColorShare, SlotTimeline } from './SkeletonData';

export const frameRate = 30;

/** How far a value may be from the even way between two kept frames. */
const tolerance = { turn: 0.8, way: 0.5, scale: 0.015, share: 4 };

/** The changes of bones, a frame each; those that never move are left out. */
export function boneTimelines(tracks: [name: string, changes: Change[]][]): BoneTimeline[] {
  return tracks
    .map(([name, changes]) => boneTimeline(name, changes))
    .filter((timeline) => Object.keys(timeline).length > 1);
}

function boneTimeline(name: string, changes: Change[]): BoneTimeline {
  const ways = changes.map(({ x, y }) => [x, y]);
  const turns = changes.map(({ turn }) => [turn]);
  const scales = changes.map(({ scaleX, scaleY }) => [scaleX, scaleY]);
  const timeline: BoneTimeline = { name };
  if (differs(ways, 0)) {
    timeline.translateFrame = kept(ways, tolerance.way, 1, ([x, y]) => ({ x: x!, y: y! }));
  }
  if (differs(turns, 0)) {
    timeline.rotateFrame = kept(turns, tolerance.turn, 1, ([rotate]) => ({ rotate: rotate! }));
  }
  if (differs(scales, 1)) {
    timeline.scaleFrame = kept(scales, tolerance.scale, 3, ([x, y]) => ({ x: x!, y: y! }));
  }
  return timeline;
}

/** How visible a slot is, a frame each, from 0 to 1. */
export function fading(
  name: string,
  color: ColorShare | undefined,
  shares: number[],
): SlotTimeline {
  const values = shares.map((share) => [Math.min(1, Math.max(0, share)) * 100]);
  const write = ([aM]: number[]) => ({ value: { ...color, aM: aM! } });
  return { name, colorFrame: kept(values, tolerance.share, 0, write) };
}

function differs(values: number[][], from: number): boolean {
  return values.some((value) => value.some((one) => Math.abs(one - from) > 1e-6));
}

/** The frames between which the even way is near enough to all others. */
function kept<F>(
  values: number[][],
  allowed: number,
  digits: number,
  write: (value: number[]) => F,
) {
  const places = [0, ...between(values, 0, values.length - 1, allowed), values.length - 1];
  return places.map((place, index) => ({
    duration: (places[index + 1] ?? place) - place,
    tweenEasing: 0 as const,
    ...write(values[place]!.map((value) => Number(value.toFixed(digits)))),
  }));
}

function between(values: number[][], from: number, to: number, allowed: number): number[] {
  let worst = allowed;
  let at = 0;
  for (let i = from + 1; i < to; i++) {
    const off = distance(values, from, to, i);
    if (off <= worst) continue;
    worst = off;
    at = i;
  }
  if (at === 0) return [];
  return [...between(values, from, at, allowed), at, ...between(values, at, to, allowed)];
}

/** How far a frame lies off the even way between two others. */
function distance(values: number[][], from: number, to: number, at: number): number {
  const part = (at - from) / (to - from);
  const off = values[at]!.map((value, i) => {
    const [start, end] = [values[from]![i]!, values[to]![i]!];
    return Math.abs(value - start - (end - start) * part);
  });
  return Math.max(...off);
}
