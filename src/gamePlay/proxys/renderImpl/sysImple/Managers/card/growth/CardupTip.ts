/*
 * Shows what the next tier of a hero changes, what it costs and which skill it wakes, and sends
 * the request for it. Everything is derived from the one stored hero, so a refresh swaps that
 * record and draws all parts again. The answer of the server comes back through a message handler,
 * which turns a refusal into a hint where to get what is missing.
 */
import type { RichLabel } from '#engine';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yingxiongjinjieUI } from '#src/gamePlay/ui/card/yingxiongjinjieUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { AttrType } from '../../attr/AttrType';
import { ManagerBase } from '../../ManagerBase';
import { followOwned } from '../../price/followOwned';
import { Price } from '../../price/Price';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { skillOfLevel } from '../cardBase/heroSkills';
import { CardCmd } from '../cmd/CardCmd';

/** Results that refuse a tier. */
const tooPoor = 3;
const noItems = 4;

/** The next tier of a hero: what it brings and what it costs. */
export class CardupTip extends ManagerBase<yingxiongjinjieUI> {
  private card!: Card;

  constructor() {
    super(yingxiongjinjieUI, 'yingxiong.json');
  }

  open(card: Card): void {
    this.card = card;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnUp: this.reqUp,
      // Prices are looked up at the moment of the tap, so they belong to the tier that is shown
      // then.
      imgCost1: () => this.prices.coin?.explain(),
      imgCost2: () => this.prices.item?.explain(),
    });
    // The handler is set once and outlives a closing of the tip. It can be passed bare because it
    // is an arrow function and keeps its `this`.
    SendMsgTools.addOperMsgHandler(CardCmd.REQ_UPGRADE, this.showWays);
  }

  override afterOpen(): void {
    this.renderInfo();
  }

  /** The hero has changed, perhaps into a new record of the same one. */
  refresh(card: Card): void {
    // The hero is not replaced while the tip is closed; `open` sets it anew.
    if (!this.isOpen) return;
    this.card = card;
    // Without a row for the next tier there is nothing left to raise, as after reaching the last
    // one.
    if (card.disposed || !this.row) this.closeMe();
    else this.renderInfo();
  }

  renderInfo(): void {
    this.showRises();
    this.showPrices();
    this.showSkill();
  }

  private get row() {
    return TplTable.getTbl(TplType.CARD_QUA).getTplInfo(this.card.Insqua + 1);
  }

  private get prices() {
    const { costWealth = '', costItem = '' } = this.row ?? {};
    return { coin: Price.coinIn(costWealth), item: Price.itemIn(costItem) };
  }

  private showRises(): void {
    const { view, row } = this;
    const { Insqua: tier, Star, Tpl } = this.card;
    const now = CardTool.getMaxLev(tier, Star) ?? 0;
    const next = CardTool.getMaxLev(tier + 1, Star) ?? 0;
    view.listAttr1.array = [{ name: '等级上限', now, next }];
    // Both tiers are compared at the level in the row of the next tier, not at the hero's own, so
    // the differences come from the tier alone.
    const lev = row?.level;
    const before = CardTool.getBaseAttr({ lev, insqua: tier }, Tpl);
    // Keyed by type because the rows follow the next tier's attributes; one that the present tier
    // lacks starts from 0.
    const values = new Map(before.map(({ type, value }) => [type, Math.round(value)]));
    view.listAttr2.array = CardTool.getBaseAttr({ lev, insqua: tier + 1 }, Tpl).map((attr) => ({
      icon: AttrType.getSimbolRes(attr.type),
      name: AttrType.toName(attr.type, false),
      now: values.get(attr.type) ?? 0,
      next: Math.round(attr.value),
    }));
  }

  private showPrices(): void {
    const { imgCost1, imgCost2, htmlCost1, htmlCost2 } = this.view;
    const { coin, item } = this.prices;
    imgCost1.resID = coin?.icon;
    imgCost2.resID = item?.icon;
    followOwned(htmlCost1, () => writePrice(coin, htmlCost1));
    followOwned(htmlCost2, () => writePrice(item, htmlCost2));
  }

  /** The skill that the tier wakes up. */
  private showSkill(): void {
    const { boxSkill, imgNul } = this.view;
    const skills = StrTools.splitAsInts(this.card.Tpl.skills);
    // The third number of a skill is the tier that wakes it: at `Insqua` 2 an entry ending in 3 is
    // found. The first two numbers pick the skill and its level.
    const woken = skills.find(([, , tier]) => tier === this.card.Insqua + 1);
    const skill = woken && skillOfLevel(woken[0]!, woken[1]!);
    boxSkill.visible = !!skill;
    imgNul.visible = !skill;
    if (skill) boxSkill.dataSource = { baseInfo: skill, act: true };
  }

  private reqUp(): void {
    // Levels are asked for with the same command and `bQua` false.
    this.sendRpcNotice(CardCmd.REQ_UPGRADE, { heroOnlyId: this.card.OnlyID, bQua: true });
  }

  /** What the server misses leads to where it can be got. */
  private readonly showWays: OperHandler = (_cmd, result) => {
    // Level requests share this command, so results can arrive while the tip is closed.
    if (!this.isOpen) return;
    if (result === tooPoor) this.prices.coin?.getMore();
    if (result === noItems) this.prices.item?.getMore();
  };
}

/** What is needed stands before what the player has. */
function writePrice(price: Price | null, text: RichLabel): void {
  // A missing price reads as 0 of 0 in the ordinary colour, since `enough` falls back to true.
  const { amount = 0, owned = 0, enough = true } = price ?? {};
  text.innerHTML =
    RTTool.cStr(amount, enough ? HTMLColor.NORMAL_COFFEE : textColor.bad, 24) +
    RTTool.cStr(`/${StrTools.getCurrencyStr(owned)}`, HTMLColor.NORMAL_BLACK_COFFEE, 24);
}
