import { message } from '#src/game/bry/netconnection/business/message';
import { requestWithoutSchema } from '#src/game/bry/netconnection/business/request';
import type { SkillRequest } from '../materias/SkillCaster';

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
  static readonly MAP_CHANGE = '2.1';
  static readonly CRET_FEATURE_CHANGE = '2.15';
  static readonly INFO_GAME_SERVER_ENTERED = message('2.47', 'stServerWaittingClient');
  static readonly DAY_PASSED = message('28.29', 'stClearDay');
  static readonly UPDATE_WEALTH = '2.2';
  static readonly UPDATE_SHIELD = '2.151';
  static readonly UPDATE_VIP_LEV = '2.3';
  static readonly CRET_NAME_CHANGE = '2.21';
  static readonly GS_OPER_PRIO = requestWithoutSchema<{ index?: string; controlIndex?: number }>(
    '2.22',
  );
  static readonly UPDATE_HEALTH = '2.24';
  static readonly UPDATE_LIFE_STATE = '2.36x';
  static readonly UPDATE_ABILITY = '2.10';
  static readonly REQ_TRANSMIT = requestWithoutSchema<Transmit>('2.29');
  static readonly RET_TRANSMIT = '2.34';
  static readonly UPDATE_ATTR = '2.12';
  static readonly UPDATE_LEVEL = '2.25';
  static readonly UPDATE_TROOPS = '19.18';
  static readonly REQ_RECRUIT_CLASS = '19.19';
  static readonly RET_RECRUIT_CLASS = '19.20';
  static readonly REQ_USE_SKILL = requestWithoutSchema<SkillRequest>('7.4');
  static readonly MSG_SRV_DATA = '2.13';
  static readonly CLEAR_SKILL_CD = '7.2';
  static readonly UPDATE_RAGE_CHANGE = '2.66';
}
