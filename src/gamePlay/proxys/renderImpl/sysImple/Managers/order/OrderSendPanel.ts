import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { Takeawayfood1UI } from '#src/gamePlay/ui/order/Takeawayfood1UI';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { CardTool } from '../card/cardBase/CardTool';
import { CardCamp } from '../card/type/CardCamp';
import { TipsBase } from '../tips/TipsBase';
import { chooseCrew, type Lacking, lackingIn } from './crew';
import { energyOf } from './energyOf';
import type { OrderCondition } from './OrderCondiBox';
import type { OrderEntry } from './OrderEntry';
import type { OrderHero } from './OrderHero';

/** Above them, stars begin anew with another picture. */
const plainStars = 10;

/** The player chooses who delivers an order. */
export class OrderSendPanel extends TipsBase<OrderEntry, Takeawayfood1UI> {
  /** The unique ids of the chosen heroes in the order in which they were chosen. */
  private teams: number[] = [];

  constructor() {
    super(Takeawayfood1UI, 'kapai.json');
  }

  override initPanel(): void {
    this.place({ friend: SysRef.orderManager });
    this.view.tabType.on('change', this, this.renderFellow);
    this.onClick({
      btnSend: () => SysRef.orderManager.send(this._info, this.teams),
      btnSendAuto: this.selectAuto,
    });
  }

  override renderInfo(): void {
    const { view } = this;
    const { tpl } = this._info;
    this.teams = [];
    view.tabType.selectedIndex = 0;
    const energy = StrTools.getCurrencyStr(MyLogicData.data.wealth.OrderEnergy ?? 0);
    view.labEnergy.text = `${energy}/${energyOf(tpl)}`;
    view.labTime.text = TimerServer.formatByMiniSec('[hour]:[mm]:[ss]', 1000 * tpl.time, true);
    this.renderFellow();
    this.renderCrew();
  }

  // ---- the crew ----

  /** Whether there was room for the hero. */
  addMember(card: Card): boolean {
    if (this.teams.length >= this._info.tpl.maxNum) {
      SendMsgTools.message('已达伙伴数量上限！');
      return false;
    }
    this.teams.push(card.OnlyID);
    this.renderCrew();
    return true;
  }

  /** Whether the hero was in the crew. */
  delMember(card: Card, refreshPal = false): boolean {
    const place = this.teams.indexOf(card.OnlyID);
    if (place < 0) return false;
    this.teams.splice(place, 1);
    this.renderCrew();
    if (refreshPal) this.renderFellow();
    return true;
  }

  private get crew(): Card[] {
    return this.teams.flatMap((id) => CardTool.getCard(id) ?? []);
  }

  private get lacking(): Lacking {
    return lackingIn(this._info.tpl, this.crew);
  }

  private selectAuto(): void {
    const { lacking } = this;
    if (lacking.camps.length === 0 && lacking.star === 0) {
      SendMsgTools.message('已满足任务条件');
      return;
    }
    const busy = [...SysRef.orderManager.OnWayFellow, ...this.teams];
    const free = SysRef.cardBagManager.Cards.filter(({ OnlyID }) => !busy.includes(OnlyID));
    const chosen = chooseCrew(lacking, this._info.tpl.reqQua, free);
    if (chosen.length === 0) SendMsgTools.message('没有符合条件的英雄');
    // Those who find no place any more stay at home.
    chosen.every((card) => this.addMember(card));
    this.renderFellow();
  }

  private renderCrew(): void {
    const { listTeam, listCondi } = this.view;
    const { crew } = this;
    const places = Array.from({ length: this._info.tpl.maxNum });
    listTeam.array = places.map((_, place) => crew[place] ?? null);
    listCondi.array = this.conditions;
  }

  private get conditions(): OrderCondition[] {
    const { reqQua, reqType } = this._info.tpl;
    const { camps, star } = this.lacking;
    const high = reqQua > plainStars;
    const stars = {
      icon: high ? 'img_star2.png' : 'img_star.png',
      star: high ? reqQua - plainStars : reqQua,
      gray: star > 0,
    };
    const flags = reqType.map((camp) => ({
      icon: CardCamp.getGridFlagRes(camp),
      star: '' as const,
      gray: camps.includes(camp),
    }));
    return [stars, ...flags];
  }

  // ---- the heroes ----

  private renderFellow(): void {
    const { tabType, listPals } = this.view;
    const tab = tabType.selectedIndex;
    const camp = tab === 0 ? CardCamp.ALL : CardCamp.campArr[tab - 1]!;
    const away = SysRef.orderManager.OnWayFellow;
    const heroes = CardTool.getCardsByCamp2(camp).map((card) => ({
      card,
      going: away.includes(card.OnlyID),
      select: this.teams.includes(card.OnlyID),
    }));
    listPals.array = heroes.sort(atHomeFirst);
  }
}

function atHomeFirst(a: OrderHero, b: OrderHero): number {
  return (
    Number(a.going) - Number(b.going) ||
    b.card.Quality - a.card.Quality ||
    b.card.Star - a.card.Star
  );
}
