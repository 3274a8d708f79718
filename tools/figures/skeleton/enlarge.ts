import type { Bone } from './Bone';
import type { AnimationData, Display } from './SkeletonData';

interface Parts {
  bones: Bone[];
  displays: Record<string, Display[]>;
  animations: AnimationData[];
}

/** Makes a skeleton larger about its zero point, with all its ways. */
export function enlarge<P extends Parts>(parts: P, factor: number): P {
  const { bones, displays, animations } = parts;
  const point = <T extends { x: number; y: number }>(one: T): T => ({
    ...one,
    x: one.x * factor,
    y: one.y * factor,
  });
  return {
    ...parts,
    bones: bones.map(point),
    displays: Object.fromEntries(
      Object.entries(displays).map(([slot, own]) => [slot, own.map((one) => grown(one, factor))]),
    ),
    animations: animations.map((animation) => ({
      ...animation,
      bone: animation.bone.map(({ translateFrame, ...bone }) => ({
        ...bone,
        ...(translateFrame && { translateFrame: translateFrame.map(point) }),
      })),
    })),
  };
}

/** Of the seven numbers that a mesh has for each of its bones the last two are a place. */
function grown(display: Display, factor: number): Display {
  if ('vertices' in display) {
    return {
      ...display,
      vertices: display.vertices.map((value) => value * factor),
      bonePose: display.bonePose.map((value, i) => (i % 7 < 5 ? value : value * factor)),
    };
  }
  const { x, y, scX, scY } = display.transform;
  const transform = { x: x * factor, y: y * factor, scX: scX * factor, scY: scY * factor };
  return { ...display, transform };
}
