/*
 * Samples a motion frame by frame and writes it as timelines. `movement` yields a pose and the
 * bones' moments for each frame: bones take their timelines from the moments, lights fade by the
 * pose channel of their own name. Face and drawing order do not blend but jump from word to word
 * through `steps`.
 */
import { boneTimelines, fading, frameRate } from '../skeleton/frames';
import type { AnimationData, SlotData, SlotTimeline } from '../skeleton/SkeletonData';
import { type Face, faces, type Motion, readKeys } from './Motion';
import { movement } from './movement';
import { isLight } from './pieces';
import type { FigureBone } from './rig';

/** The animation that a motion gives to a figure with these bones. */
export function animation(
  name: string,
  motion: Motion,
  bones: FigureBone[],
  slots: SlotData[],
): AnimationData {
  const { poses, moments } = movement(motion, bones);
  const end = moments.length - 1;
  // `??` keeps a fade of 0, as `start` has; only a missing one becomes 0.12.
  return {
    name,
    duration: end,
    playTimes: motion.loop ? 0 : 1,
    fadeInTime: motion.fade ?? 0.12,
    bone: boneTimelines(bones.map(({ name }) => [name, moments.map((moment) => moment[name]!)])),
    slot: slots.flatMap(({ name, color }) => {
      if (name === 'face') return faceTimeline(motion, end);
      if (!isLight(name)) return [];
      const shares = poses.map((pose) => pose[name]);
      return fading(name, color, shares);
    }),
    zOrder: { frame: reaching(motion, slots, end) },
  };
}

/** Steps from one word to the next, the first one from the start. */
function steps<F>(
  first: string,
  text: string | undefined,
  end: number,
  write: (word: string) => F,
) {
  const changes = [[0, first] as const, ...(text ? readKeys(text) : [])];
  // Rounding the moments rather than the spans makes the durations add up to `end` exactly. Times
  // must rise and stay within the motion, or a duration turns negative.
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
  // Slot number and shift: an arm at 2 and a torso at 5 give [2, 3], which brings the arm to the
  // torso's place.
  return steps('behind', reach, end, (word) => ({
    zOrder: word === 'before' ? [arm, body - arm] : [],
  }));
}
