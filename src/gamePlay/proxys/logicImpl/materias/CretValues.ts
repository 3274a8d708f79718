import type { Sprite } from '#engine';
import type { CretVK } from './CretVK';
import type { Equipment } from './Equipment';
import type { FeatureInfo } from './FeatureInfo';
import type { RoleVK } from './RoleVK';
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
  [CretVK.TEMP_ID]?: number;
  [CretVK.BASE_ID]?: number;
  [CretVK.NAME]?: string;
  [CretVK.LEVEL]?: number;
  /** Place in a line-up, 0 to 5. */
  [CretVK.INDEX]?: number;
  /** 0 alive, 1 dead. */
  [CretVK.LIFE_STATE]?: number;
  [CretVK.FEATURE]?: FeatureInfo;
  [CretVK.LOCATION]?: MapLocation;
  [CretVK.DIR]?: number;
  [CretVK.CUR_HP]?: number;
  [CretVK.MAX_HP]?: number;
  [CretVK.CUR_MP]?: number;
  [CretVK.MAX_MP]?: number;
  [CretVK.CUR_SHIELD]?: number;
  [CretVK.MAX_SHIELD]?: number;
  [CretVK.COLLECT_SHEILD]?: number;
  [CretVK.CUR_FURY]?: number;
  [CretVK.MAX_FURY]?: number;
  /** Temporary id of the locked target, 0 for none, and of the last one. */
  [CretVK.TARGET_TMPID]?: number;
  [RoleVK.LAST_TARGET_ID]?: number;
  /** Attribute totals by id. */
  [CretVK.ABILITY]?: readonly number[];
  [CretVK.SYS_ATTR_RATE]?: unknown;
  [CretVK.COMBAT_POWER]?: number;
  [CretVK.SKILLS]?: { [id: string]: SkillRecord };
  [CretVK.HUNT_SKILL]?: object;
  [CretVK.STATES]: { [id: string]: StatusRecord };
  [CretVK.SKILL_SILENT]?: boolean;
  [CretVK.PARALYSIS]?: boolean;
  [CretVK.BEATEN_DOWN]?: boolean;
  [CretVK.SHACKLED]?: boolean;
  [CretVK.CHANTTING]?: boolean;
  [CretVK.REG_HP]?: number;
  [CretVK.REG_MP]?: number;
  [CretVK.MOVE_SPEED]?: number;
  [CretVK.FIGHT_STATE]?: unknown;
  [CretVK.SHOUHUSHENFU_LEV]?: number;
  [CretVK.MODEL]?: CretModel | null;
  [CretVK.ON_COMBAT]?: boolean;
  [CretVK.REBIRTH_GRADE]?: number;
  /** Of roles alone. */
  [RoleVK.EQUIPMENT]?: Equipment;
  /** A `ClassType`. */
  [RoleVK.CLASS]?: number;
  [RoleVK.HOT_BAR_ITEMS]?: unknown;
}
