import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the clan skills. */
export class ClanSkillCmd {
  /** Answered by a result of the clans. */
  static readonly REQ_UP = deed('6.114', 'stQueryClanSkillOpt');
  static readonly MSG_INFO = message('6.113', 'stSyncClanGuildskill');
}
