/*
 * Gathers the codes of world traffic: map changes, values of the own role, creature looks, travel
 * and skills. Constants made with message name a body type, and three of them also a customizer
 * that reshapes the body before it is used under the client's names. Those made with
 * requestWithoutSchema state their body only as a TypeScript type, so nothing but the compiler
 * ties the fields to the code.
 */
import { message } from '#src/game/bry/netconnection/business/message';
import { requestWithoutSchema } from '#src/game/bry/netconnection/business/request';
import type { SkillRequest } from '../materias/SkillCaster';
import { CretAttrCus } from './CretAttrCus';
import { CretFeatureCus } from './CretFeatureCus';
import { MapChangeCus } from './MapChangeCus';

/** Brings the player to a place on some map. */
interface Transmit {
  parmValue: number;
  flyType: number;
  param1: number;
  param2: number;
  param3: number;
}

/** Message codes of the world. Some names are older than what their codes carry. */
export class LogicCmd {
  /**
   * MapChangeCus nests the map id and cell under location and keeps direction, line and map type
   * beside it.
   */
  static readonly MAP_CHANGE = message('2.1', 'stMainPlayerChangeMap', MapChangeCus);
  /** The map layer asks to move under the same code. */
  static readonly CRET_FEATURE_CHANGE = message('2.15', 'stCretChangeFeature', CretFeatureCus);
  static readonly INFO_GAME_SERVER_ENTERED = message('2.47', 'stServerWaittingClient');
  static readonly UPDATE_WEALTH = message('2.2', 'stCretValueChange');
  static readonly UPDATE_SHIELD = '2.151';
  static readonly UPDATE_VIP_LEV = message('2.3', 'stVipLevelYB');
  /**
   * ItemNotice.REQ_ITEM_USE is declared with this code too.
   */
  static readonly CRET_NAME_CHANGE = '2.21';
  /**
   * Both fields are optional, so a caller may give either one or none.
   */
  static readonly GS_OPER_PRIO = requestWithoutSchema<{ index?: string; controlIndex?: number }>(
    '2.22',
  );
  static readonly UPDATE_HEALTH = '2.24';
  static readonly UPDATE_LIFE_STATE = '2.36x';
  /**
   * No customizer is bound here, so the body keeps the field names of stCertAbility.
   */
  static readonly UPDATE_ABILITY = message('2.10', 'stCertAbility');
  static readonly REQ_TRANSMIT = requestWithoutSchema<Transmit>('2.29');
  static readonly RET_TRANSMIT = '2.34';
  /**
   * CretAttrCus keeps the fields of the message and adds further names for some, so the same value
   * can be read as dwZhuGold or dwYB.
   */
  static readonly UPDATE_ATTR = message('2.12', 'stCretCharBase', CretAttrCus);
  static readonly UPDATE_LEVEL = message('2.25', 'stCretLevelUp');
  static readonly UPDATE_TROOPS = '19.18';
  static readonly REQ_RECRUIT_CLASS = '19.19';
  static readonly RET_RECRUIT_CLASS = '19.20';
  static readonly REQ_USE_SKILL = requestWithoutSchema<SkillRequest>('7.4');
  static readonly MSG_SRV_DATA = message('2.13', 'stServerBaseInfo');
  static readonly CLEAR_SKILL_CD = '7.2';
  static readonly UPDATE_RAGE_CHANGE = '2.66';
  static readonly DAY_PASSED = message('28.29', 'stClearDay');
}
