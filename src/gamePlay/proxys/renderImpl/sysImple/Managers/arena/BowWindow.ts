import type { View } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { ManagerBase } from '../ManagerBase';
import { ArenaCmd } from './ArenaCmd';
import { withBow, withoutBows } from './arenaRanks';

/** A window with the rank list of the arena, in which one can bow to everybody once a day. */
export abstract class BowWindow<V extends View> extends ManagerBase<V> {
  protected list: netData.stRaceRankList | null = null;

  override initManager(): void {
    this.hear(ArenaCmd.RET_ARENA_INFO, this.refresh);
    this.hear(ArenaCmd.RET_WORSHIP, this.takeBow);
    this.hear(LogicCmd.DAY_PASSED, this.beginDay);
  }

  showPanel(list: netData.stRaceRankList): void {
    this.list = list;
    this.openMe();
  }

  override afterOpen(): void {
    this.show();
  }

  protected abstract show(): void;

  private refresh(): void {
    if (this.isOpen) this.show();
  }

  private beginDay(): void {
    if (this.list) this.list = withoutBows(this.list);
    this.refresh();
  }

  private takeBow({ thecode, targetonlyid }: netData.pbRaceWorshipRet): void {
    if (!this.isOpen) return;
    SendMsgTools.msgByOper(ArenaCmd.RET_WORSHIP, thecode);
    if (thecode !== 0 || !this.list) return;
    this.list = withBow(this.list, targetonlyid);
    this.show();
  }
}
