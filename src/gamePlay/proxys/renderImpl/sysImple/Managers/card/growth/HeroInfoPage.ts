import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { yingxiongxinxiUI } from '#src/gamePlay/ui/card/yingxiongxinxiUI';
import { SysRef } from '../../../SysRef';
import { Price } from '../../price/Price';
import { showPrice } from '../../price/showPrice';
import { CoinType } from '../../shop/CoinType';
import type { Card } from '../cardBase/Card';
import { recipeOf } from '../shared/StarCost';
import { levelCosts, levelSteps, nextLevel } from './heroLevels';
import { RisenAttrs } from './RisenAttrs';
import { whyOnlyShown } from './whyOnlyShown';

const look = { onlyNeeded: true };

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
    if (!owned) view.labMask.text = whyOnlyShown(card);
    if (owned) this.showLevels(card, addLev);
  }

  private showAttrs(): void {
    if (this.card) this.view.listAttrs.array = this.attrs.recordsOf(this.card.Attrs);
  }

  // ---- levels ----

  /** Where to get more of the first or the second currency of a level. */
  showWays(index: number): void {
    if (this.card) pricesOf(this.card.Level + 1)[index]?.getMore();
  }

  private showLevels({ OnlyID, CardID, Level, Insqua, Star }: Card, addLev: number): void {
    const { boxUp, btnLevUp, btnQuaUp, imgTipUp, imgTipQua, labFull } = this.view;
    if (SysRef.levCrystalManager?.isAdded(OnlyID)) {
      this.showLentLevel();
      return;
    }
    const growth = { level: Level, tier: Insqua, star: Star, addLev };
    const { row, open, wantsTier } = nextLevel(growth);
    const steps = levelSteps(growth, CoinType.getCoinNum);
    boxUp.visible = open;
    labFull.visible = !open;
    if (wantsTier) labFull.text = '进阶后可继续升级';
    else labFull.text = row && recipeOf(CardID) ? '升星后可继续升级' : '当前已达等级上限';
    btnQuaUp.visible = wantsTier;
    btnLevUp.visible = !wantsTier;
    btnLevUp.disabled = !open;
    btnLevUp.gray = false;
    btnLevUp.label = steps ? `升 ${steps.count} 级` : '升 级';
    imgTipUp.visible = !!steps && open;
    imgTipQua.visible = wantsTier && canRaiseTier(Insqua + 1);
    this.showPrices(pricesOf(Level + 1, steps?.costs));
  }

  /** A hero in the crystal has the level of that; a tap tells that it cannot rise by itself. */
  private showLentLevel(): void {
    const { boxUp, btnLevUp, btnQuaUp, imgTipUp, imgTipQua, labFull } = this.view;
    for (const control of [boxUp, btnQuaUp, imgTipUp, imgTipQua]) control.visible = false;
    labFull.visible = true;
    labFull.text = '原力水晶中，等级与水晶相同';
    btnLevUp.visible = true;
    btnLevUp.disabled = false;
    btnLevUp.gray = true;
    btnLevUp.label = '升 级';
  }

  private showPrices([first, second]: Price[]): void {
    const { boxCost1, labCost1, imgCost1, boxCost2, labCost2, imgCost2 } = this.view;
    boxCost1.visible = !!first;
    boxCost2.visible = !!second;
    showPrice(first, labCost1, imgCost1, look);
    showPrice(second, labCost2, imgCost2, look);
  }
}

/** The price of a level, or of several with those sums. */
function pricesOf(level: number, sums: readonly number[] = []): Price[] {
  return levelCosts(level).map(({ type, value }, index) => Price.coin(type, sums[index] ?? value));
}

/** Whether the player has what a tier costs. */
function canRaiseTier(tier: number): boolean {
  const row = TplTable.getTbl(TplType.CARD_QUA).getTplInfo(tier);
  if (!row) return false;
  return [Price.coinIn(row.costWealth), Price.itemIn(row.costItem)].every(
    (price) => !price || price.enough,
  );
}
