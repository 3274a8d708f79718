/** What a creature reads of a row of the status table. */
export interface StatusRow {
  id: number;
  level: number;
  icon?: string;
  name?: string;
  desc?: string;
  /** It is listed among the statuses of a unit. */
  show?: number;
  /** Rounds that the status lasts. */
  lastRound: number;
  /** Model that the bearer shows meanwhile, "0" for its own. */
  changeModel: string;
  /** Skeleton effects that play once at the start. */
  toggleEff: string;
  /** Effects that last, by their ids, or by the number of stacks with their motions. */
  effID?: string;
  stackableEff?: string;
  isFrameEff?: number;
  /** The lasting effects lie before the bearer. */
  coverRole?: number;
  /** They do not show while the bearer is dead. */
  hideByDeath?: number;
  /** A `StatusSpEff`. */
  spEffect: number;
  dyeType: number;
  /** A word that flies up when the bearer dies in a battle. */
  dieWord?: string;
  /** Effect "id-motion" that lasts on a map. */
  effectId?: string;
  index?: number;
  /** A skill that the bearer has meanwhile. */
  toggleSkill?: number;
}

/** One status on a creature. */
export interface StatusRecord {
  dwStatusId: number;
  dwLevel: number;
  /** 1 added, 2 ended, 3 removed early, 4 another number of stacks. */
  changetype?: number;
  statusplies?: number;
  dwRestRound?: number;
  /** Milliseconds left at the creation, and the time of it. */
  dwRestTime?: number;
  dwCreateTime?: number;
  templateInfo?: StatusRow | null;
  /** It came last. */
  bNew?: boolean;
}
