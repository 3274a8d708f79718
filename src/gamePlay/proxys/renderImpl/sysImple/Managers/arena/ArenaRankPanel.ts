import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { pk7UI } from '#src/gamePlay/ui/arena/pk7UI';
import { SysRef } from '../../SysRef';
import { ownPlace } from '../rank/shared/Ranked';
import { ranksOf } from './arenaRanks';
import { BowWindow } from './BowWindow';
import { ownPower } from './ownPower';

/** The goals that the whole server reaches here. */
const arenaGoals = 1;

/** The rank list of the arena, in which one can bow to everybody. */
export class ArenaRankPanel extends BowWindow<pk7UI> {
  constructor() {
    super(pk7UI, 'pk.json');
  }

  override initPanel(): void {
    this.place({ uiStage: SysRef.arenaParPanel.view.boxStage, noTween: true });
    this.onClick({ btnReward: () => SysRef.rankRewardManager.openWithType(arenaGoals) });
  }

  override afterOpen(): void {
    super.afterOpen();
    this.view.listRank.scrollTo(0);
  }

  protected override show(): void {
    const { list, view } = this;
    const info = SysRef.arenaManager.arenaInfo;
    if (!list || !info) return;
    const rows = ranksOf(list);
    view.listRank.array = rows;
    view.boxMine.dataSource = {
      ...ownPlace(rows),
      rank: Math.max(info.rankindex, 0),
      value: `${info.racepoint}积分`,
      note: `${MyLogicData.getLevStr()}  战力 ${StrTools.getShortStr(ownPower())}`,
    };
    view.labMyGood.text = `被膜拜 ${list.mytimes} 次`;
  }
}
