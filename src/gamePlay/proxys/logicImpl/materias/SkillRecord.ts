/**
 * What a creature reads of a row of the skill table. The table has no columns for the optional
 * fields, which belong to fights on the map.
 */
export interface SkillRow {
  id: number;
  /** Not 0 for a skill that helps its targets. */
  isPositive: number;
  prio: number;
  castSound: string;
  explodeSound: string;
  /** A `SkillTargetType`. */
  targetType?: number;
  needTarget?: number;
  spProp?: number;
  svrVerify?: number;
  chantTime?: number;
  /** Motion whose length is that of the cast. */
  wieldSingle?: string;
  /** Cast by the server alone. */
  srvAuto?: number;
  isMoment?: number;
  isToggled?: number;
  /** See `SkillExplodeType`. */
  explodeType?: number;
  hitSound?: string;
  explodeEffect?: string;
  beatenEffect?: string;
  /** How many cells the skill reaches: to its target, and around the caster. */
  castDistanceMax?: number;
  AOEExtend?: number;
  /** It moves the caster, and by a motion of its own. */
  isShift?: number;
  isMotionShift?: number;
  castEffect?: string;
  /** The target must stand in one of the eight directions. */
  targetInSameDir?: number;
  /** The status that it adds. */
  addState?: number;
  isHeal?: number;
  splashEffect?: string;
}

/** One skill of a creature. */
export interface SkillRecord {
  dwBaseId: number;
  dwLevel: number;
  /** The row of the level; both are the same. */
  templateInfo?: SkillRow;
  baseInfo?: SkillRow;
  /** Engine times in milliseconds: start of the cool-down and its length. */
  lastCDTime?: number;
  dwRestCDTime?: number;
  prio?: number;
}
