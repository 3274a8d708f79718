import type { Label, Sprite } from '#engine';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { yingxiongxinxiUI } from '#src/gamePlay/ui/card/yingxiongxinxiUI';
import { SysRef } from '../../../SysRef';
import { CoinType } from '../../shop/CoinType';
import type { Card } from '../cardBase/Card';
import { type Growth, levelCosts, levelSteps, nextLevel } from './heroLevels';
import { RisenAttrs } from './RisenAttrs';

const enough = '#ffffff';
const lacking = '#fa5050';

/** The page of a hero's attributes and skills, from which its level and its tier are raised. */
export class HeroInfoPage {
  private readonly attrs = new RisenAttrs(() => this.showAttrs());
  private card: Card | null = null;

  constructor(private readonly view: yingxiongxinxiUI) {}

  /** Another hero is shown from now on. */
  forget(): void {
    this.attrs.forget();
  }

  show(card: Card, addLev: number): void {
    const { view } = this;
    const owned = card.OnlyID !== 0;
    this.card = card;
    this.showAttrs();
    view.listSkill.array = card.showSkills;
    view.boxOper.visible = owned;
    view.btnOper.visible = owned;
    view.operMask.visible = !owned;
    if (owned) this.showLevels({ level: card.Level, tier: card.Insqua, star: card.Star, addLev });
  }

  private showAttrs(): void {
    if (this.card) this.view.listAttrs.array = this.attrs.recordsOf(this.card.Attrs);
  }

  // ---- levels ----

  /** Where to get more of the first or the second currency of a level. */
  showWays(index: number): void {
    const cost = this.card && levelCosts(this.card.Level + 1)[index];
    if (cost) CoinType.getCoinWay(cost.type);
  }

  private showLevels(growth: Growth): void {
    const { boxUp, btnLevUp, btnQuaUp, imgTipUp, imgTipQua, labFull } = this.view;
    const { open, wantsTier } = nextLevel(growth);
    const steps = levelSteps(growth, CoinType.getCoinNum);
    boxUp.visible = open;
    labFull.visible = !open;
    labFull.text = wantsTier ? '进阶后可继续升级' : '当前已达等级上限';
    btnQuaUp.visible = wantsTier;
    btnLevUp.visible = !wantsTier;
    btnLevUp.disabled = !open || !!SysRef.levCrystalManager?.isAdded(this.card!.OnlyID);
    btnLevUp.label = steps ? `升 ${steps.count} 级` : '升 级';
    imgTipUp.visible = !!steps && btnLevUp.visible && !btnLevUp.disabled;
    imgTipQua.visible = wantsTier && canRaiseTier(growth.tier + 1);
    this.showCosts(levelCosts(growth.level + 1), steps?.costs);
  }

  /** The price of the levels that can be paid, else that of the next one. */
  private showCosts(next: readonly AttrEntry[], sums?: readonly number[]): void {
    const { view } = this;
    showCost(view.boxCost1, view.imgCost1, view.labCost1, next[0], sums?.[0]);
    showCost(view.boxCost2, view.imgCost2, view.labCost2, next[1], sums?.[1]);
  }
}

function showCost(box: Sprite, icon: IconApe, label: Label, cost?: AttrEntry, sum?: number): void {
  box.visible = !!cost;
  if (!cost) return;
  const short = sum === undefined && CoinType.getCoinNum(cost.type) < cost.value;
  icon.resID = CoinType.getCoinResId(cost.type);
  label.text = StrTools.getCurrencyStr(sum ?? cost.value);
  label.color = short ? lacking : enough;
}

/** Whether the player has what a tier costs. */
function canRaiseTier(tier: number): boolean {
  const row = TplTable.getTbl(TplType.CARD_QUA).getTplInfo(tier);
  if (!row) return false;
  const [coin = 0, amount = 0] = StrTools.splitAsInt(row.costWealth);
  const [item = 0, count = 0] = StrTools.splitAsInt(row.costItem);
  return (
    CoinType.getCoinNum(coin) >= amount && MyLogicData.data.bag.getItemCountByBaseId(item) >= count
  );
}
