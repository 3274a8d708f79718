import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the goals that a whole server reaches. */
export class RankRewardCmd {
  static readonly REQ_CHARTACH_QUERY = request('28.1', 'pbChartAchQueryOpt');
  static readonly RET_CHARTACH_SIMPLE = '28.2';
  static readonly RET_CHARTACH_SINGLE = '28.3';
  static readonly RET_CHARTACH_PRIZE = '28.7';

  /** What "28.1" asks for. */
  static readonly CLAIM = 0;
  static readonly FIRST = 1;
  static readonly ALL = 2;
}
