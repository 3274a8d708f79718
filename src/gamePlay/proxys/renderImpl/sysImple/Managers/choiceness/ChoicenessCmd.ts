import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the daily choice. */
export class ChoicenessCmd {
  static readonly REQ_DAILY = request('13.34', 'pbGetVipDaily');
  static readonly MSG_CHOICE = '13.35';
}
