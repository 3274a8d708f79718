import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the operators' command panel. */
export class GMCmd {
  /** Runs one command of the tree with the text typed as its argument. */
  static readonly REQ_CALL_SRV_FUNC = request('9.9', 'stQueryChuanjiabao');

  /** The commands; their arrival opens the panel. */
  static readonly UPDATE_FUN_LIST = message('9.8', 'stChuanjiabaoInfo');
}
