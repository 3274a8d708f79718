import { TabNav } from '#src/game/bry/render/sysTools/comp/TabNav';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { kuafuleitai2UI } from '#src/gamePlay/ui/crossServer/kuafuleitai2UI';
import { SysRef } from '../../../../SysRef';
import { ownPlace } from '../../../rank/shared/Ranked';
import { showRanks } from '../../../rank/shared/showRanks';
import { TipsBase } from '../../../tips/TipsBase';
import { askRing } from '../askRing';
import { CSArenaCmd } from '../CSArenaCmd';
import { defence } from '../ringPeople';
import { bestRank, noteOf, ranksOf } from '../ringRanks';

type RankList = netData.pbLeiTaiQueryRankListRet;

/** The rank list of the ring; behind the other tab of its window are the rewards. */
export class CSArenaRankTip extends TipsBase<void, kuafuleitai2UI> {
  private list: RankList | null = null;

  constructor() {
    super(kuafuleitai2UI);
  }

  override initManager(): void {
    TabNav.addCoInfo('tabCsArenaRank', 0, this, 'boxRank');
    this.hear(CSArenaCmd.RET_RANKS, this.takeRanks);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    askRing(CSArenaCmd.TYPE_RANK);
    this.show();
  }

  private takeRanks(list: RankList): void {
    this.list = list;
    if (this.view) this.show();
  }

  private show(): void {
    const { view, list } = this;
    const { MyInfo, myPoint } = SysRef.csArenaManager;
    const rows = ranksOf(list?.infos ?? []);
    const rank = Math.max(MyInfo?.myrank ?? 0, 0);
    showRanks(view, rows);
    view.boxMine.dataSource = {
      ...ownPlace(rows, myPoint),
      rank,
      value: myPoint,
      note: noteOf(MyLogicData.getLevel(), ownPower()),
    };
    view.labHis.text = bestRank(list?.histroyrank ?? 0, rank);
  }
}

/** Of the own teams that opponents see. */
function ownPower(): number {
  const { cardFormatManager } = SysRef;
  const open = defence.filter((type) => !cardFormatManager.isHide(type));
  return open.reduce((sum, type) => sum + cardFormatManager.getCP(type), 0);
}
