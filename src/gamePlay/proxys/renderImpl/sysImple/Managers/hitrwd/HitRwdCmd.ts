import { message } from '#src/game/bry/netconnection/business/message';
import { requestWithoutSchema } from '#src/game/bry/netconnection/business/request';

/** Message codes of the packs that are offered for a short time. */
export class HitRwdCmd {
  static readonly MSG_INFO = message('9.24', 'stSyncQiyuGifts');

  /** Takes the free part of a pack. */
  static readonly REQ_GET = requestWithoutSchema<{ nIndex: number }>('9.53');

  /** Not in use. */
  static readonly RET_CODE = '9.54';
}
