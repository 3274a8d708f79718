import { numbered } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { UINotice } from '#src/game/bry/render/UINotice';
import { pk9UI } from '#src/gamePlay/ui/arena/pk9UI';
import { SysRef } from '../../SysRef';
import { ItemCmd } from '../item/ItemCmd';
import { IntroPanel } from '../messageBox/IntroPanel';
import { showBow } from '../rank/shared/RankCell';
import { ranksOf } from './arenaRanks';
import { BowWindow } from './BowWindow';
import { seasonDates } from './season';

const help = 1010;

/** The three best of the arena on their podium, to bow to. */
export class ArenaTop3Panel extends BowWindow<pk9UI> {
  constructor() {
    super(pk9UI, 'pk.json');
  }

  override initManager(): void {
    super.initManager();
    this.onCall(UINotice.UPDATE_WEALTH, this.showTickets);
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.showTickets);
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

  protected override show(): void {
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
}
