import { message } from '#src/game/bry/netconnection/business/message';

/** Message codes of the packs that are offered for a short time. */
export class HitRwdCmd {
  static readonly MSG_INFO = message('9.24', 'stSyncQiyuGifts');
}
