import type { Sprite } from '#engine';
import type { Equipment } from './Equipment';
import type { FeatureInfo } from './FeatureInfo';
import type { SkillRecord } from './SkillRecord';
import type { StatusRecord, StatusRow } from './StatusRecord';

export interface MapLocation {
  dwMapId?: number;
  wCurX: number;
  wCurY: number;
  /** 0 up, then clockwise to 7. */
  btDir?: number;
}

/** The drawn figure of a creature, as its record uses it. */
export interface CretModel extends Sprite {
  readonly doll: { stop(): void; resume(): void };
  changeModel(body: { type: number; model: number | string }): void;
  addStateEff(row: StatusRow, stackNum?: number): void;
  delStateEff(stateID: number): void;
}

/** Values of a creature by `CretVK`. What nobody has written is absent. */
export interface CretValues {
  tmpId?: number;
  baseId?: number;
  name?: string;
  level?: number;
  /** Place in a line-up, 0 to 5. */
  index?: number;
  /** 0 alive, 1 dead. */
  lifeState?: number;
  feature?: FeatureInfo;
  location?: MapLocation;
  dir?: number;
  curHP?: number;
  maxHP?: number;
  curMP?: number;
  maxMP?: number;
  curShield?: number;
  maxShield?: number;
  collectSheild?: number;
  curRage?: number;
  maxRage?: number;
  /** Temporary id of the locked target, 0 for none, and of the last one. */
  targetTmpId?: number;
  lastTargetID?: number;
  /** Attribute totals by id. */
  ability?: readonly number[];
  sysAttrRate?: unknown;
  combatPower?: number;
  skills?: { [id: string]: SkillRecord };
  huntSkill?: object;
  states: { [id: string]: StatusRecord };
  skillSilent?: boolean;
  paralysis?: boolean;
  beatenDown?: boolean;
  shackled?: boolean;
  chantting?: boolean;
  regHP?: number;
  regMP?: number;
  moveSpeed?: number;
  setFightState?: unknown;
  shouhoushenfuLev?: number;
  model?: CretModel | null;
  onCombat?: boolean;
  rebirthGrade?: number;
  /** Of roles alone. */
  equipment?: Equipment;
  /** A `ClassType`. */
  class?: number;
  hotbarItems?: unknown;
}
