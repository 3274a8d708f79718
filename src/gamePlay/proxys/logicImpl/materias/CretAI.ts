import type { Point } from '#engine';
import type { SkillRecord } from './SkillRecord';

/** An order to a creature's behaviour. */
export interface BehaveRequest {
  /** A `BehaveType`. */
  dwType: number;
  dwMapId?: number;
  dwGridX?: number;
  dwGridY?: number;
  /** The target: a temporary id, or the id of a table row. */
  dwTargetTmpId?: number;
  dwBaseId?: number;
  /** A `BehaveDestIdType`. */
  dwDestIdType?: number;
  spotArriven?: boolean;
  fromUI?: boolean;
  /** The hunt begins with whatever stands along the way. */
  atkAlongPath?: boolean;
  /** The same, as screens order it. */
  atkAlonePath?: boolean;
  /** Of a cast. */
  skill?: SkillRecord;
  /** A cell, of walks that a click or a hunt begins. */
  targetPos?: Point;
}

/** What the logic side asks of the behaviour of a creature. */
export interface CretAI {
  readonly autoHunting: boolean;
  /** Drops all orders and carries this one out; none stops. */
  changeBehave(request: BehaveRequest | null): void;
  pushBehave2Queue(request: BehaveRequest): void;
  /** Carries the order out first; what it interrupts waits. */
  unShiftBehave2Queue(request: BehaveRequest): void;
  /** The nearest creature of the map. */
  getCretNearby(): { tmpID?: number } | null;
  /** One step. */
  update(): void;
}
