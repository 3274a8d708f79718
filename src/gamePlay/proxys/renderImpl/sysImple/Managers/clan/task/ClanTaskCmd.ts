import { message } from '#src/game/bry/netconnection/business/message';

/** Message codes of the clan tasks. */
export class ClanTaskCmd {
  static readonly MSG_TASK_INFO = message('6.116', 'stSyncGuildTaskData');
}
