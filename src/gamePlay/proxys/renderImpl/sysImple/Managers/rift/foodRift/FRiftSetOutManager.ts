import { create, tweener } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { dreamlandUI } from '#src/gamePlay/ui/rift/dreamlandUI';
import { SysRef } from '../../../SysRef';
import type { Card } from '../../card/cardBase/Card';
import { AdvFmtCmd } from '../../card/format/AdvFmtCmd';
import { AdvFmtType } from '../../card/format/AdvFmtType';
import { ManagerBase } from '../../ManagerBase';
import { MessageBox } from '../../messageBox/MessageBox';
import { byPower, PartyChoice } from './PartyChoice';
import { type Trooper, troopersOf } from './Trooper';

const flightTime = 240;

/** Chooses the party for the dreamland, which then stays together until that begins anew. */
export class FRiftSetOutManager extends ManagerBase<dreamlandUI> {
  private party: readonly Trooper[] = [];
  private readonly choice = new PartyChoice();

  constructor() {
    super(dreamlandUI, 'dreamland.json');
  }

  override initManager(): void {
    this.hear(AdvFmtCmd.MSG_FORMAT, this.updateFormat);
  }

  /** Opens while no party has set out; answers whether it does. */
  checkOpen4SetOut(): boolean {
    if (this.party.length > 0) return false;
    this.openMe();
    return true;
  }

  private updateFormat({ formationType, cardinfos }: netData.pbFullDataFormationInfo): void {
    if (formationType !== AdvFmtType.GOD_RIFT) return;
    this.party = troopersOf(cardinfos);
    const { fRiftManager } = SysRef;
    fRiftManager.troopsInfo = this.party;
    if (this.party.length === 0) return;
    const { isInSight } = this;
    this.closeMe();
    if (isInSight) fRiftManager.openMe();
  }

  override initPanel(): void {
    const { tabType, listCandiFellows, listSelectedFellows } = this.view;
    this.place({});
    tabType.selectedIndex = 0;
    tabType.on('change', this, this.render);
    listCandiFellows.on('change', this, this.candiSelected);
    listSelectedFellows.on('change', this, this.onFmtSelected);
    this.onClick({
      btnQuickSetout: this.quickSetOut,
      btnConfirm: this.checkSetOut,
    });
  }

  override afterOpen(): void {
    this.render();
  }

  override afterClose(): void {
    this.choice.clear();
  }

  override dismiss(): void {
    this.closeMe();
    SysRef.riftManager.openMe();
  }

  /** All heroes, or those of a camp. */
  private candidates(camp = -1): Card[] {
    const all = SysRef.cardBagManager.Cards;
    return byPower(camp < 0 ? all : all.filter(({ Camp }) => Camp === camp));
  }

  private render(): void {
    const { view, choice } = this;
    view.listSelectedFellows.array = [...choice.places];
    view.labSelectedCP.text = choice.cards.reduce((sum, { Cp }) => sum + Cp, 0);
    view.listCandiFellows.array = this.candidates(view.tabType.selectedIndex - 1).map((card) => {
      return { card, chosen: choice.has(card), barred: choice.hasTwin(card) };
    });
  }

  private candiSelected(): void {
    const { listCandiFellows } = this.view;
    const { card, chosen, barred } = listCandiFellows.array?.[listCandiFellows.selectedIndex] ?? {};
    listCandiFellows.selectedIndex = -1;
    if (!card) return;
    if (barred) SendMsgTools.message('不能重复上阵同一英雄');
    else if (chosen) this.remove(card);
    else if (card.isConverting) SendMsgTools.message('该英雄存在未保存的转换结果');
    else this.choice.add(card);
    this.render();
  }

  private onFmtSelected(): void {
    const { listSelectedFellows } = this.view;
    const card = this.choice.places[listSelectedFellows.selectedIndex];
    listSelectedFellows.selectedIndex = -1;
    if (card) this.remove(card);
    this.render();
  }

  /** The head flies back to where the hero is listed, or to the tabs. */
  private remove(card: Card): void {
    const { view, choice } = this;
    const cell = view.listSelectedFellows.cellOf(choice.places.indexOf(card));
    const home = view.listCandiFellows.cells.find(({ dataSource }) => dataSource?.card === card);
    choice.remove(card);
    if (!cell) return;
    const head = create(IconApe, `${card.Tpl.icon}.png`);
    const end = (home ?? view.tabType).toNode(view, 0, 0);
    const { x, y } = cell.toNode(view, 0, 0);
    view.addChild(head).pos(x, y);
    tweener.to(head, { x: end.x, y: end.y }, flightTime, { end: () => head.destroy() });
  }

  private quickSetOut(): void {
    this.choice.fill(this.candidates().filter((card) => !card.isConverting));
    this.render();
  }

  private checkSetOut(): void {
    const { cards, isFull } = this.choice;
    if (cards.length === 0) SendMsgTools.message('最少上阵一个英雄');
    else if (isFull) this.setOut();
    else MessageBox.showMsg('您的美食幻境队伍未满，是否确认进入冒险', () => this.setOut());
  }

  private setOut(): void {
    const setinfos = this.choice.places.flatMap((card, cardpos) => {
      if (!card) return [];
      return { playeronlyid: MyLogicData.data.OnlyId, cardonlyid: card.OnlyID, cardpos };
    });
    this.sendRpcNotice(AdvFmtCmd.REQ_FORMAT, { formationtype: AdvFmtType.GOD_RIFT, setinfos });
  }
}
