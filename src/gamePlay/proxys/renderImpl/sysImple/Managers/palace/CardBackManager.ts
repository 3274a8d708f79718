import { beforeDraw } from '#engine';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { yingxiongshendianzi2UI } from '#src/gamePlay/ui/palace/yingxiongshendianzi2UI';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { CardTool } from '../card/cardBase/CardTool';
import { CardCmd } from '../card/cmd/CardCmd';
import { CardCamp } from '../card/type/CardCamp';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { MessageBox } from '../messageBox/MessageBox';
import { openPointShop } from '../Others/openPointShop';
import { PointTabType } from '../shop/PointTabType';
import { BackPrevTip1 } from './BackPrevTip1';
import { BackPrevTip2 } from './BackPrevTip2';
import { backItems } from './backItems';

const help = 1018;

const given = 1;

/** Heroes of so many stars are chosen by hand only; a question protects those of more. */
const commonStar = 3;
const rareStar = 5;

/** Gives heroes back for items: a page of the palace. */
export class CardBackManager extends ManagerBase<yingxiongshendianzi2UI> {
  static readonly NUM_BACK = 15;

  private backs: number[] = [];

  /** The stars of the heroes that the server has yet to answer for, in the order of the requests. */
  private asked: number[] = [];

  /** The stars of those that it has taken since. */
  private taken: number[] = [];

  constructor() {
    super(yingxiongshendianzi2UI, 'kapai.json');
  }

  override initManager(): void {
    this.onCall(CardCmd.BAG_REFRESH, this.refreshSoon);
    this.onCall(CardCmd.CARD_REFRESH, this.refreshSoon);
    this.onCall(CardCmd.FORMAT_REFRESH, this.refreshSoon);
    SendMsgTools.addOperMsgHandler(CardCmd.REQ_BACK, this.handlerRet);
    this.bePageOf(SysRef.cardPalaceMan, 'tabCardOper', 1, 'boxContent');
  }

  // ---- the choice ----

  /** The chosen heroes in the order in which they were chosen. */
  get Backs(): readonly number[] {
    return this.backs;
  }

  /** Whether the choice has changed. */
  addBack(onlyid: number): boolean {
    if (this.backs.includes(onlyid)) return false;
    if (this.backs.length >= CardBackManager.NUM_BACK) {
      SendMsgTools.message(`最多放入${CardBackManager.NUM_BACK}个`);
      return false;
    }
    this.backs.push(onlyid);
    this.showCount();
    return true;
  }

  delBack(onlyid: number): boolean {
    const place = this.backs.indexOf(onlyid);
    if (place < 0) return false;
    this.backs.splice(place, 1);
    this.showCount();
    return true;
  }

  /** What the chosen heroes give back. */
  getBackItem(): ItemRecord[] {
    return backItems(this.chosen.map(({ Star }) => Star));
  }

  private get chosen(): Card[] {
    return this.backs.flatMap((onlyid) => CardTool.getCard(onlyid) ?? []);
  }

  // ---- the page ----

  override initPanel(): void {
    this.view.tabBelong.on('change', this, this.showCamp);
    this.onClick({
      btnAuto: this.chooseCommon,
      btnUndo: this.undo,
      btnDetail: () => BackPrevTip1.getMe().open(this.getBackItem()),
      btnDone: this.confirm,
      btnShop: () => openPointShop(PointTabType.CURIOS),
      btnTip: () => IntroPanel.getMe().showIntro(help),
    });
  }

  override afterOpen(): void {
    const { tabBelong } = this.view;
    if (tabBelong.selectedIndex === 0) this.showCamp();
    else tabBelong.selectedIndex = 0;
  }

  private showCamp(): void {
    this.undo();
    this.view.listCard.scrollTo(0);
  }

  private undo(): void {
    this.backs = [];
    this.showHeroes();
  }

  /** Many heroes can change at once. */
  private refreshSoon(): void {
    beforeDraw.call(this, this.refresh);
  }

  private refresh(): void {
    this.backs = this.chosen.filter((card) => card.disOper() === 0).map(({ OnlyID }) => OnlyID);
    if (this.isOpen) this.showHeroes();
  }

  private showHeroes(): void {
    const { tabBelong, listCard, labCount, imgNull } = this.view;
    const tab = tabBelong.selectedIndex;
    const camp = tab === 0 ? CardCamp.ALL : CardCamp.campArr[tab - 1]!;
    listCard.array = inOrder(CardTool.getCardsByCamp2(camp));
    labCount.text = listCard.array.length;
    imgNull.visible = listCard.array.length === 0;
    this.showCount();
  }

  private showCount(): void {
    this.view.labNum.text = `${this.backs.length}/${CardBackManager.NUM_BACK}`;
    this.view.btnUndo.visible = this.backs.length > 0;
  }

  private chooseCommon(): void {
    const isCommon = (card: Card) =>
      card.Star <= commonStar && card.disOper() === 0 && !this.backs.includes(card.OnlyID);
    const common = (this.view.listCard.array as Card[]).filter(isCommon);
    const room = CardBackManager.NUM_BACK - this.backs.length;
    this.backs.push(...common.slice(0, room).map(({ OnlyID }) => OnlyID));
    this.showHeroes();
    if (common.length === 0) SendMsgTools.message('只能放入1~3星英雄');
  }

  // ---- giving them back ----

  private confirm(): void {
    if (this.backs.length === 0) SendMsgTools.message('没有选中任何英雄');
    else BackPrevTip2.getMe().open(this.getBackItem());
  }

  /** Rare heroes go only after another question. */
  reqBack(): void {
    if (this.chosen.every(({ Star }) => Star < rareStar)) {
      this.send();
      return;
    }
    const question = '本次献祭含有5星或以上英雄，是否确认献祭？';
    const send = () => this.send();
    MessageBox.showMsg(question, send, { title: '英雄献祭', thinkingTime: 1 });
  }

  /** One batch at a time. */
  private send(): void {
    if (this.asked.length > 0) return;
    const unanswered = () => this.answered(false);
    const sent = this.chosen.filter(({ OnlyID: cardonlyid }) =>
      this.sendRpcNotice(CardCmd.REQ_BACK, { cardonlyid }, unanswered),
    );
    this.asked = sent.map(({ Star }) => Star);
    this.undo();
  }

  /** The answers come in the order of the requests. */
  private readonly handlerRet: OperHandler = (_code, result) => this.answered(result === given);

  /** What gets no answer is not counted. */
  private answered(isTaken: boolean): void {
    const star = this.asked.shift();
    if (star !== undefined && isTaken) this.taken.push(star);
    if (this.asked.length > 0) return;
    const items = backItems(this.taken);
    this.taken = [];
    if (items.length > 0) ItemGetPanel.getMe().showPanel(items);
  }
}

/** Those that can go come first, then the highest stars and levels. */
function inOrder(cards: readonly Card[]): Card[] {
  const free = new Map(cards.map((card) => [card, card.disOper()]));
  return cards.toSorted(
    (a, b) =>
      free.get(a)! - free.get(b)! ||
      b.Star - a.Star ||
      b.Level - a.Level ||
      b.Camp - a.Camp ||
      b.CardID - a.CardID,
  );
}
