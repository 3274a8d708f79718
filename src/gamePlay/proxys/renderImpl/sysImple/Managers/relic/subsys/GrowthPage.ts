import type { Label, View } from '#engine';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { UINotice } from '#src/game/bry/render/UINotice';
import type { shenqiUI } from '#src/gamePlay/ui/relic/shenqiUI';
import { SysRef } from '../../../SysRef';
import { ItemCmd } from '../../item/ItemCmd';
import { ManagerBase } from '../../ManagerBase';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { Price } from '../../price/Price';
import { showPrice } from '../../price/showPrice';
import { CoinType } from '../../shop/CoinType';
import { RelicCmd } from '../RelicCmd';
import { newRelic, type Relic, relicRow } from '../Relics';

/** What the rows of all growth tables have in common. */
interface GrowthRow {
  cost1: number[];
  cost2: number[];
  relicLev?: number;
}

/** The next step of a relic: it has a price, unless the relic has come to its end. */
export interface GrowthStep {
  prices: [item: Price, coin: Price];
  isLast: boolean;
  /** The level that the relic still lacks for it, 0 for none. */
  lacks: number;
}

const everything = -1;

/** Base of the pages on which relics grow. They show the relic of the relic screen. */
export abstract class GrowthPage<V extends View> extends ManagerBase<V> {
  /** A `RelicSys`, which is also the tab. */
  protected abstract readonly way: number;
  protected abstract readonly box: 'boxLev' | 'boxSkill' | 'boxRefine';
  /** The dot on the tab. */
  protected abstract readonly dot: number;

  /** The row of the present level, or of so many levels further on. */
  protected abstract rowOf(relic: Relic, further?: number): GrowthRow | undefined;

  /** `grown` while the relic has just grown in this way. */
  protected abstract draw(relic: Relic, grown: boolean): void;

  override initManager(): void {
    this.bePageOf<ManagerBase<shenqiUI>>(SysRef.relicManager, 'tabRelicOper', this.way, this.box);
    this.onCall(RelicCmd.UPDATE_INDEX, this.takeIndex);
    this.onCall(RelicCmd.UPDATE_SUB_SYS, this.takeGrowth);
    this.onCall(UINotice.UPDATE_WEALTH, this.checkTip);
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.checkTip);
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  renderPanel(grown = false): void {
    if (this.view) this.draw(SysRef.relicManager.CurrRelic, grown);
  }

  /** Shows on the tab and at the entrance that a relic can grow. */
  override checkTip(): void {
    const { relicManager } = SysRef;
    const open = Object.entries(relicManager.funcAct).filter(([, ways]) => ways[this.way]);
    const ready = open.some(([index]) => this.canGrow(relicManager.getData(Number(index))));
    RDBinder.sendTip(this, RDType.RELIC, ready);
    RDBinder.sendTip(this, this.dot, this.canGrow(relicManager.CurrRelic));
  }

  protected takeIndex(): void {
    this.checkTip();
    this.renderPanel();
  }

  protected takeGrowth({ type }: { type: number }): void {
    if (type === this.way || type === everything) this.renderPanel(type === this.way);
    this.checkTip();
  }

  /** One item and one currency pay for every step: the first row names them, also for the last level. */
  protected stepOf(relic: Relic): GrowthStep {
    const { cost1: [item = 0] = [], cost2: [money = 0] = [] } = this.rowOf(newRelic(1)) ?? {};
    const coin = CoinType.getTypeByNewWealthType(money);
    const row = this.rowOf(relic);
    const isLast = !this.rowOf(relic, 1);
    const needed = row?.relicLev ?? 0;
    const amountIn = (cost: readonly number[] = []) => (isLast ? 0 : (cost[1] ?? 0));
    return {
      prices: [Price.item(item, amountIn(row?.cost1)), Price.coin(coin, amountIn(row?.cost2))],
      isLast,
      lacks: needed > relic.lev ? needed : 0,
    };
  }

  protected showPrices(step: GrowthStep, labels: Label[], icons: IconApe[]): void {
    step.prices.forEach((price, place) => {
      showPrice(price, labels[place]!, icons[place]);
    });
  }

  private canGrow(relic: Relic): boolean {
    const { prices, isLast, lacks } = this.stepOf(relic);
    const told = relicRow(relic.index)?.tip !== 0;
    return told && !isLast && !lacks && prices.every((price) => price.enough);
  }
}
