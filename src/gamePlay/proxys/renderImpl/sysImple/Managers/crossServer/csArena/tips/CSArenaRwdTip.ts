import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { kuafuleitai4UI } from '#src/gamePlay/ui/crossServer/kuafuleitai4UI';
import { SysRef } from '../../../../SysRef';
import { ItemTool } from '../../../item/ItemTool';
import { bandAt, bandsOf } from '../../../rank/shared/bands';
import { TipsBase } from '../../../tips/TipsBase';
import { CSArenaRankTip } from './CSArenaRankTip';

/** What the places of the ring are rewarded with at the end of the season. */
export class CSArenaRwdTip extends TipsBase<void, kuafuleitai4UI> {
  constructor() {
    super(kuafuleitai4UI);
  }

  override initManager(): void {
    this.bePageOf(CSArenaRankTip.getMe(), 'tabCsArenaRank', 1, 'boxRwds');
  }

  override renderInfo(): void {
    const { listRwds, boxMy } = this.view;
    const rank = SysRef.csArenaManager.MyInfo?.myrank ?? 0;
    const bands = bandsOf(
      TplTable.getTbl(TplType.CS_ARENA_RANK).getTplUnits(),
      ({ id }) => id,
      ({ srwds }) => ItemTool.splitAsItems(srwds),
    );
    const rwds = bandAt(bands, rank)?.rwds ?? [];
    listRwds.array = bands;
    listRwds.scrollTo(0);
    boxMy.dataSource = rank > 0 ? { rank, rwds } : { rank: -1, rankDesc: '未上榜', rwds };
  }
}
