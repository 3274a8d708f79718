import type { SkillRecord } from '../materias/SkillRecord';

/** One entry of a creature's queue of behaviours. */
export class BehaveCmd {
  /** A `BehaveType`. */
  type = 0;
  destMap = 0;
  destGridX = 0;
  destGridY = 0;
  destId = 0;
  /** A `BehaveDestIdType`. */
  destIdType = 0;
  skillId = 0;
  skill: SkillRecord | null = null;
  moveReqed = false;
  /** The creature stands where the behaviour can be carried out. */
  spotArriven = false;
  /** Cells from the target within which an automatic hunt begins. */
  startBehaveDis = 0;
}
