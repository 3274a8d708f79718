/*
 * Defines one request, "28.1", whose `opttype` picks a claim or one of two questions, and the
 * messages that tell who reached goals and which prizes were taken.
 */
import { message } from '#src/game/bry/netconnection/business/message';
import { requestOf } from '#src/game/bry/netconnection/business/request';

/** Message codes of the goals that a whole server reaches. */
export class RankRewardCmd {
  /** What "28.1" asks for. */
  static readonly CLAIM = 0;
  static readonly FIRST = 1;
  static readonly ALL = 2;
  /**
   * `questions` pairs each query with its answer: `FIRST` with "28.2", `ALL` with "28.3".
   */
  static readonly REQ_CHARTACH_QUERY = requestOf('28.1', 'pbChartAchQueryOpt', 'opttype', {
    claims: { [RankRewardCmd.CLAIM]: [] },
    questions: { [RankRewardCmd.FIRST]: '28.2', [RankRewardCmd.ALL]: '28.3' },
  });
  static readonly RET_CHARTACH_SIMPLE = message('28.2', 'pbChartAchSimpleInfo');
  static readonly RET_CHARTACH_SINGLE = message('28.3', 'pbChartAchSingleDetail');
  static readonly RET_CHARTACH_PRIZE = message('28.7', 'pbChartAchPrizeLog');
}
