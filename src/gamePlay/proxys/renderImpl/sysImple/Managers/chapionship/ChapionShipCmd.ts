import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the championship. */
export class ChapionShipCmd {
  static readonly MSG_CHAPION_PHASE = '16.49';
  static readonly MSG_CHAPION_RANK = request('16.50', 'pbClQueryChart');
  static readonly MSG_CHAPION_INFO = request('16.51', 'pbClQueryFightInfo');
  static readonly MSG_CHAPION_RECORD = request('16.52', 'pbClQueryFightRecord');
  static readonly MSG_CHAPION_CHANGE = '16.53';
  static readonly MSG_CHAPION_OPEN = '16.54';
  static readonly RET_GET_COIN = request('16.55');
  static readonly MSG_QUIZ = request('16.56', 'pbClQueryBet');
  static readonly REQ_ALLQUIZ_INFO = request('16.57');
  static readonly MSG_UPDATE_QUIZ = '16.58';
  static readonly MSG_FIGHT_RESULT = '16.59';
  static readonly MSG_QUIZ_RESULT = '16.60';
}
