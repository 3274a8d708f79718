import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the rank lists. */
export class RankCmd {
  static readonly REQ_RANK_INFO = request('16.1', 'stQueryRank');
  static readonly RET_RANK_INFO = '16.2';
  static readonly REQ_DEV_RANK = request('16.13', 'stReturnCampHeroRankTopData');
  static readonly RET_DEV_RANK = '16.13';
}
