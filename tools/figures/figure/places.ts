import { change, type Moment } from '../skeleton/Bone';
import type { FigureBone } from './rig';

export const radians = Math.PI / 180;

/** Where a joint lies, and how far its bone is turned in all. */
export interface Place {
  x: number;
  y: number;
  turn: number;
}

/** Where all joints lie, without what hangs and swings. */
export function placesOf(moment: Moment, bones: FigureBone[]): Record<string, Place> {
  const places: Record<string, Place> = {};
  const made: Record<string, FigureBone> = {};
  for (const bone of bones) {
    const { x, y, turn } = moment[bone.name] ?? change();
    made[bone.name] = bone;
    places[bone.name] = bone.parent
      ? carried(
          places[bone.parent]!,
          bone.x + x - made[bone.parent]!.x,
          bone.y + y - made[bone.parent]!.y,
          turn,
        )
      : { x, y, turn };
  }
  return places;
}

/** The place of something that lies so far from the joint of its holder. */
export function carried(holder: Place, x: number, y: number, turn = 0): Place {
  const cos = Math.cos(holder.turn * radians);
  const sin = Math.sin(holder.turn * radians);
  return {
    x: holder.x + x * cos - y * sin,
    y: holder.y + x * sin + y * cos,
    turn: holder.turn + turn,
  };
}
