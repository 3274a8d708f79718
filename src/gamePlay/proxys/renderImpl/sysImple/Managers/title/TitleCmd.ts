import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the titles. */
export class TitleCmd {
  static readonly MSG_TITLE_INFO = '13.1';

  /** Request and reply. */
  static readonly REQ_WEAR_TITLE = request('13.2', 'stOPCretsTitleShow');
}
