import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { zhuangbeichushou1UI } from '#src/gamePlay/ui/bags/zhuangbeichushou1UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { IconGrid } from '../grid/IconGrid';
import { ItemIcons } from '../item/ItemIcons';
import { QualityType } from '../item/QualityType';
import { TipsBase } from '../tips/TipsBase';
import { BagCmd } from './BagCmd';

/** Orange and red equipment is sold only after a moment of thought. */
const precious = [3, 4] as const;
const isPrecious = ({ baseInfo }: ItemRecord) => baseInfo!.quality >= precious[0];
const thinkingTime = 3000;

/** As many kinds find room over the buttons. */
const mostNamed = 12;

/** Asks before equipment is sold, and sells it. */
export class ItemSellPanel extends TipsBase<readonly ItemRecord[], zhuangbeichushou1UI> {
  private readonly _timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '出售([s])');

  constructor() {
    super(zhuangbeichushou1UI);
  }

  override initManager(): void {
    this._timer.timerListener = (rest: number, text) => this.countDown(rest, text);
  }

  open4Sell(items: readonly ItemRecord[]): void {
    this.open(items);
  }

  sellItems(itemOnlyIds: netData.Id[]): void {
    this.sendRpcNotice(BagCmd.REQ_SELL_ITEM, { itemOnlyIds });
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnCancel: this.closeMe, btnSell: this.sell });
  }

  override renderInfo(): void {
    const { labDesc, imgIcon, labTip, htmlPrecious, btnSell } = this.view;
    const rare = this._info.filter(isPrecious);
    const warned = rare.length > 0;
    labDesc.text = `本次出售${this._info.length}件装备，可获得如下奖励`;
    ItemIcons.removeIcon(imgIcon)?.destroy();
    ItemIcons.addIcon(imgIcon, IconGrid.getCurrencyGrid(WealthType.GOLD, this.price));
    labTip.innerHTML = warned ? warning() : '';
    htmlPrecious.innerHTML = namesOf(rare);
    btnSell.disabled = warned;
    btnSell.label = '出售';
    if (warned) this._timer.startCount(thinkingTime);
    else this._timer.stopCount();
  }

  /** Prices name a currency and an amount; all of them are paid in gold. */
  private get price(): number {
    const prices = this._info.map(({ baseInfo }) => Number(baseInfo!.sellPrice.split('_')[1]));
    return prices.reduce((sum, price) => sum + price, 0);
  }

  private countDown(rest: number, text: string): void {
    const { btnSell } = this.view;
    btnSell.label = rest > 0 ? text : '出售';
    btnSell.disabled = rest > 0;
  }

  private sell(): void {
    this.sellItems(this._info.map(({ i64Id }) => i64Id!));
    this.closeMe();
  }
}

function warning(): string {
  const [orange, red] = precious.map((quality) => {
    return RTTool.cStr(QualityType.getName2(quality), textColor.badLight);
  });
  return `（注意：本次出售包含${orange}或${red}装备）`;
}

/** The kinds in the colours of their qualities, with the numbers of their pieces above one. */
function namesOf(items: readonly ItemRecord[]): string {
  const kinds = [...new Set(items.map(({ baseInfo }) => baseInfo!))];
  const names = kinds.slice(0, mostNamed).map((kind) => {
    const count = items.filter(({ baseInfo }) => baseInfo === kind).length;
    const text = count > 1 ? `${kind.name}x${count}` : kind.name;
    return RTTool.cStr(text, QualityType.getColor(kind.quality));
  });
  if (kinds.length > mostNamed) names.push(RTTool.cStr(`等${kinds.length}种`, textColor.onPaper));
  return names.join('　');
}
