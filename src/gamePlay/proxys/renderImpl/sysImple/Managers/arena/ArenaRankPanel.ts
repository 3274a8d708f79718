import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { pk7UI } from '#src/gamePlay/ui/arena/pk7UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { ownPlace } from '../rank/shared/Ranked';
import { ArenaCmd } from './ArenaCmd';
import { ranksOf, withBow, withoutBows } from './arenaRanks';
import { ownPower } from './ownPower';

/** The goals that the whole server reaches here. */
const arenaGoals = 1;

/** The rank list of the arena, in which one can bow to everybody. */
export class ArenaRankPanel extends ManagerBase<pk7UI> {
  private list: netData.stRaceRankList | null = null;

  constructor() {
    super(pk7UI, 'pk.json');
  }

  override initManager(): void {
    this.hear(ArenaCmd.RET_ARENA_INFO, () => this.isOpen && this.show());
    this.hear(ArenaCmd.RET_WORSHIP, this.takeBow);
    this.hear(LogicCmd.DAY_PASSED, this.beginDay);
  }

  showPanel(list: netData.stRaceRankList): void {
    this.list = list;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ uiStage: SysRef.arenaParPanel.view.boxStage, noTween: true });
    this.onClick({ btnReward: () => SysRef.rankRewardManager.openWithType(arenaGoals) });
  }

  override afterOpen(): void {
    this.show();
    this.view.listRank.scrollTo(0);
  }

  private show(): void {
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

  private beginDay(): void {
    if (this.list) this.list = withoutBows(this.list);
    if (this.isOpen) this.show();
  }

  private takeBow({ thecode, targetonlyid }: netData.pbRaceWorshipRet): void {
    if (!this.isOpen) return;
    SendMsgTools.msgByOper(ArenaCmd.RET_WORSHIP, thecode);
    if (thecode !== 0 || !this.list) return;
    this.list = withBow(this.list, targetonlyid);
    this.show();
  }
}
