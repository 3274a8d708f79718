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
  static readonly INFO_GAME_SERVER_ENTERED = message('2.47', 'stServerWaittingClient');
  static readonly DAY_PASSED = message('28.29', 'stClearDay');
  static readonly GS_OPER_PRIO = requestWithoutSchema<{ index?: string; controlIndex?: number }>(
    '2.22',
  );
  static readonly REQ_TRANSMIT = requestWithoutSchema<Transmit>('2.29');
  static readonly REQ_USE_SKILL = requestWithoutSchema<SkillRequest>('7.4');
}
