import { numbered } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { UINotice } from '#src/game/bry/render/UINotice';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { pk9UI } from '#src/gamePlay/ui/arena/pk9UI';
import { SysRef } from '../../SysRef';
import { ItemCmd } from '../item/ItemCmd';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { showBow } from '../rank/shared/RankCell';
import { ArenaCmd } from './ArenaCmd';
import { ranksOf, withBow, withoutBows } from './arenaRanks';
import { seasonDates } from './season';

const help = 1010;

/** The three best of the arena on their podium, to bow to. */
export class ArenaTop3Panel extends ManagerBase<pk9UI> {
  private list: netData.stRaceRankList | null = null;

  constructor() {
    super(pk9UI, 'pk.json');
  }

  override initManager(): void {
    this.hear(ArenaCmd.RET_ARENA_INFO, () => this.isOpen && this.show());
    this.hear(ArenaCmd.RET_WORSHIP, this.takeBow);
    this.hear(LogicCmd.DAY_PASSED, this.beginDay);
    this.onCall(UINotice.UPDATE_WEALTH, this.showTickets);
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.showTickets);
  }

  showPanel(list: netData.stRaceRankList): void {
    this.list = list;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ uiStage: SysRef.pvpParent.view.boxContain, noTween: true });
    this.view.imgTicket.resID = SysRef.arenaManager.ticket.icon;
    const backToArena = () => SysRef.arenaParPanel.openMe();
    this.onClick({
      btn0: () => this.bow(0),
      btn1: () => this.bow(1),
      btn2: () => this.bow(2),
      btnEnter: backToArena,
      btnClose: backToArena,
      btnGetItem: () => SysRef.arenaManager.getTickets(),
      btnIntro: () => IntroPanel.getMe().showIntro(help),
    });
  }

  override afterOpen(): void {
    this.show();
  }

  private show(): void {
    const { view } = this;
    const info = SysRef.arenaManager.arenaInfo;
    if (!info) return;
    view.labRank.text = info.rankindex >= 0 ? info.rankindex : '暂无';
    view.labScore.text = info.racepoint;
    view.labDay.text = seasonDates(info.lefttime, MyLogicData.data.serverNow);
    countDown(view.labTime, info.lefttime * 1000, { format: '距离赛季结束[hour]:[mm]:[ss]' });
    this.showTickets();
    this.showPodium();
  }

  private get winners() {
    return this.list ? ranksOf(this.list).slice(0, 3) : [];
  }

  private showPodium(): void {
    const { labMyWorship } = this.view;
    const { winners } = this;
    const buttons = numbered(this.view, 'btn');
    for (const [place, box] of numbered(this.view, 'box').entries()) {
      const winner = winners[place];
      box.dataSource = winner;
      showBow(buttons[place]!, winner?.bow, winner?.name ?? '');
    }
    labMyWorship.text = this.list?.mytimes ?? 0;
  }

  private showTickets(): void {
    if (this.isOpen) this.view.labItem.text = SysRef.arenaManager.ticket.balance;
  }

  private bow(place: number): void {
    this.winners[place]?.bow?.send();
  }

  private beginDay(): void {
    if (this.list) this.list = withoutBows(this.list);
    if (this.isOpen) this.showPodium();
  }

  private takeBow({ thecode, targetonlyid }: netData.pbRaceWorshipRet): void {
    if (!this.isOpen) return;
    SendMsgTools.msgByOper(ArenaCmd.RET_WORSHIP, thecode);
    if (thecode !== 0 || !this.list) return;
    this.list = withBow(this.list, targetonlyid);
    this.showPodium();
  }
}
