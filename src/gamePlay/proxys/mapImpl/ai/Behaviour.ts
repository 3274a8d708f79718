import type { Point } from '#engine';
import type { BehaveCmd } from '../../logicImpl/behave/BehaveCmd';
import type { BehaveRequest } from '../../logicImpl/materias/CretAI';
import type { AI } from './AI';

/** One kind of behaviour. `here` is the cell of the creature, none while it is not drawn. */
export interface Behaviour {
  /** Takes over what an order names; false when there is no such thing. */
  plan?(cmd: BehaveCmd, request: BehaveRequest, ai: AI): boolean;
  /** Whether it can begin; what it is aimed at becomes the creature's target. */
  accept?(cmd: BehaveCmd, ai: AI): boolean;
  /** Whether the creature stands where it can be carried out. */
  arrived(cmd: BehaveCmd, here: Point | null, ai: AI): boolean;
  /** Brings the creature there. */
  walk(cmd: BehaveCmd, here: Point | null, ai: AI): void;
  /** Runs again and again until it ends itself. */
  act(cmd: BehaveCmd, ai: AI): void;
}

export function destOf({ destGridX: x, destGridY: y }: BehaveCmd): Point {
  return { x, y };
}
