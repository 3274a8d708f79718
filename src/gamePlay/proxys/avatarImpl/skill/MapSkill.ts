/** What a role reads of a skill that it uses on a map; the skill table has no columns for these. */
export interface MapSkill {
  id: number;
  /** "0" for a skill without a motion. */
  wieldSingle?: string;
  /** The motions that take turns. */
  motionArr?: string[];
  chantMotion?: string;
  chantEff?: string;
  /** Effects "id-motion", "0" for none. */
  castEffect?: string;
  castEffectArr?: string[];
  castEffOnCaster?: number;
  /** 1 turns the effect of the cast to the direction of the cast. */
  castDir?: number;
  castMotionTime?: number;
  flyEffect?: string;
  beatenEffect?: string;
  beatenEffectNeedDir?: number;
  explodeEffect?: string;
  xMirror?: number;
  explodeOnTarget?: number;
  /** What pops up when a passive skill takes effect. */
  passiveWordPic?: string;
}

/** The id and the motion of an effect that is named "id-motion"; none for "0". */
export function splitEffectName(name: string | undefined): [id: string, motion: string] | null {
  if (!name || name === '0') return null;
  const [id = '', motion = ''] = name.split('-');
  return [id, motion];
}
