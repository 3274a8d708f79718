import type { ModelID } from '#src/gamePlay/proxys/avatarImpl/role/RoleData';
import type { StoryStep } from '../story/StoryStep';

/** A unit of a battle, or a relic. */
export interface CombatUnit extends Omit<netData.pbCardObjOnMap, 'feature'> {
  /** Models by `ModelType`; as the server sends it, the fourth is a skin. */
  feature: ModelID[];
  /** The skin it wears, 0 for none; written when the battlefield has dressed it. */
  fashion?: number;
}

/** A battle as the server computed it. */
export interface CombatRecord
  extends Omit<netData.pbFightResult, 'carobjs' | 'backobjs' | 'rHeadId'> {
  carobjs: CombatUnit[];
  backobjs: CombatUnit[];
  /** Portrait of the right side; the name of a picture for the robots of the ladder. */
  rHeadId: number | string;
  /** The robot on the right side, of ladder battles. */
  tiantibotid?: number;
}

/** One entry of a round: what somebody does. */
export interface ActionRecord extends netData.pbSingleCardAction {
  /** Of battles that are told, not fought. */
  tpl?: StoryStep;
}

export type CastRecord = netData.pbSkillCastDetail;
export type TargetRecord = netData.pbSkillEffectTarget;
export type EffectRecord = netData.pbSkillEffectDetail;
export type StatusChange = netData.pbStatusChangeDetail;
