import type { Label, List, ProgressBar } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { ItemTool } from '../../item/ItemTool';
import { moneyText } from '../../price/moneyText';
import { sellForMoney } from '../../recharge/shared/sellForMoney';
import { barOf } from '../shared/barOf';
import type { EventEntry } from '../shared/entries';
import type { GiftBox } from './GiftBox';

/** A pack of which the whole server has some copies, and what its buyers get besides. */
export interface GiftGroup {
  /** `count` copies are left. */
  rmbGift: EventEntry & { count: number };
  gift: EventEntry[];
}

interface Controls {
  name: Label;
  rwd: List;
  count: Label;
  price: Label;
  buy: ScaleButton;
  proRwd: ProgressBar;
  gift: List<GiftBox>;
}

const stepWidth = 66;

/** The bar with all boxes reached. */
const whole = 500;

/** A pack with its price, and the boxes that more purchases open. */
export class AllGiftBox extends Cell<GiftGroup, Controls> {
  protected override showRecord({ rmbGift, gift }: GiftGroup): void {
    const { name, rwd, count, price, buy, gift: steps } = this.controls;
    const { tpl, count: left, hasGet } = rmbGift;
    const sold = tpl.param2 - left;
    name.text = tpl.desc;
    rwd.array = ItemTool.splitAsItems(tpl.rwd0, '|', ':');
    count.text = `${sold}/${tpl.param2}`;
    count.color = sold >= tpl.param2 ? textColor.badLight : textColor.jade;
    price.text = moneyText(tpl.param4);
    sellForMoney(buy, tpl.param1, { soldOut: hasGet && '已购买' });
    if (left <= 0) buy.disabled = true;
    // The button itself names the price, until the pack is bought.
    price.visible = buy.label !== price.text;
    steps.array = gift;
    this.showProgress(sold, gift);
  }

  private showProgress(sold: number, gift: readonly EventEntry[]): void {
    const { proRwd, gift: steps } = this.controls;
    const needed = gift.map(({ tpl }) => tpl.param1);
    const first = steps.x + stepWidth / 2 - proRwd.x;
    const pitch = stepWidth + steps.spaceX;
    const start = first + stepWidth - steps.spaceX / 2;
    const places = { start, first, pitch, whole };
    Object.assign(proRwd, barOf(sold, needed, places));
  }
}
