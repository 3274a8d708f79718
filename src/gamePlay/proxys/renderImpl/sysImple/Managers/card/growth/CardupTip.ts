import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yingxiongjinjieUI } from '#src/gamePlay/ui/card/yingxiongjinjieUI';
import { doors } from '../../../doors';
import { AttrType } from '../../attr/AttrType';
import { itemOf } from '../../item/itemOf';
import { ManagerBase } from '../../ManagerBase';
import { CoinType } from '../../shop/CoinType';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { describe } from '../cardBase/heroSkills';
import { CardCmd } from '../cmd/CardCmd';

/** The next tier of a hero: what it brings and what it costs. */
export class CardupTip extends ManagerBase<yingxiongjinjieUI> {
  private card!: Card;

  constructor() {
    super(yingxiongjinjieUI, 'yingxiongjinjie', 'yingxiong.json');
  }

  override initManager(): void {
    this.onCall('updateBagWealth', () => this.isOpen && this.renderInfo());
  }

  open(card: Card): void {
    this.card = card;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnClose: this.closeMe,
      btnUp: this.reqUp,
      imgCost1: () => doors.showPlainItemTip?.(itemOf(CoinType.getCoinItem(this.costs.coin))),
      imgCost2: () => doors.showPlainItemTip?.(itemOf(this.costs.item)),
    });
  }

  override afterOpen(): void {
    this.renderInfo();
  }

  renderInfo(): void {
    this.showRises();
    this.showCosts();
    this.showSkill();
  }

  private get row() {
    return TplTable.getTbl(TplType.CARD_QUA).getTplInfo(this.card.Insqua + 1);
  }

  private get costs() {
    const [coin = 0, amount = 0] = StrTools.splitAsInt(this.row?.costWealth);
    const [item = 0, count = 0] = StrTools.splitAsInt(this.row?.costItem);
    return { coin, amount, item, count };
  }

  private showRises(): void {
    const { view, row } = this;
    const { Insqua: tier, Star, Tpl } = this.card;
    const now = CardTool.getMaxLev(tier, Star) ?? 0;
    const next = CardTool.getMaxLev(tier + 1, Star) ?? 0;
    view.listAttr1.array = [{ name: '等级上限', now, next }];
    const lev = row?.level;
    const before = CardTool.getBaseAttr({ lev, insqua: tier }, Tpl);
    const values = new Map(before.map(({ type, value }) => [type, Math.round(value)]));
    view.listAttr2.array = CardTool.getBaseAttr({ lev, insqua: tier + 1 }, Tpl).map((attr) => ({
      icon: AttrType.getSimbolRes(attr.type),
      name: AttrType.toName(attr.type, false),
      now: values.get(attr.type) ?? 0,
      next: Math.round(attr.value),
    }));
  }

  private showCosts(): void {
    const { imgCost1, imgCost2, htmlCost1, htmlCost2 } = this.view;
    const { coin, amount, item, count } = this.costs;
    const owned = MyLogicData.data.bag.getItemCountByBaseId(item);
    imgCost1.resID = CoinType.getCoinResId(coin);
    imgCost2.resID = `${itemOf(item).baseInfo?.icon}.png`;
    htmlCost1.innerHTML = costText(amount, CoinType.getCoinNum(coin));
    htmlCost2.innerHTML = costText(count, owned);
  }

  /** The skill that the tier wakes up. */
  private showSkill(): void {
    const { boxSkill, imgNul } = this.view;
    const skills = StrTools.splitAsInts(this.card.Tpl.skills);
    const woken = skills.find(([, , tier]) => tier === this.card.Insqua + 1);
    const skill = woken && describe(woken[0]!, woken[1]!);
    boxSkill.visible = !!skill;
    imgNul.visible = !skill;
    if (skill) boxSkill.dataSource = { baseInfo: skill, act: true };
  }

  private reqUp(): void {
    this.sendRpcNotice(CardCmd.REQ_UPGRADE, { heroOnlyId: this.card.OnlyID, bQua: true });
  }
}

function costText(cost: number, owned: number): string {
  const color = owned >= cost ? '#87655e' : '#eb442b';
  return (
    RTTool.cStr(cost, color, 24) + RTTool.cStr(`/${StrTools.getCurrencyStr(owned)}`, '#493333', 24)
  );
}
