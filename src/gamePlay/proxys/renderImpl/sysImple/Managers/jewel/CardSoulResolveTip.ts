/*
 * Lets the player choose how many of a stack to melt and sends that number to the server. The
 * chooser reports each count to `showProducts`, which works the yield out anew from the item's
 * row; `resolve` reads the count from the same chooser when the button is tapped.
 */
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { fenjietipsUI } from '#src/gamePlay/ui/jewel/fenjietipsUI';
import { AttrType } from '../attr/AttrType';
import { BagCmd } from '../bags/BagCmd';
import { itemOf } from '../item/itemOf';
import { CoinType } from '../shop/CoinType';
import { CountChooser } from '../tips/CountChooser';
import { TipsBase } from '../tips/TipsBase';
import { fillMiddle } from './fillMiddle';

/** Melts as many of a stack as the player chooses, and shows beforehand what comes of it. */
export class CardSoulResolveTip extends TipsBase<ItemRecord, fenjietipsUI> {
  private chooser!: CountChooser;

  constructor() {
    super(fenjietipsUI);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnResolve: this.resolve });
    this.chooser = new CountChooser(this.view, (count) => this.showProducts(count));
  }

  override renderInfo(): void {
    const { view, _info: item } = this;
    // A copy, so that the cell shows a single piece while the record keeps the stack's count,
    // which the chooser needs just below.
    view.boxItem.dataSource = { ...item, dwCount: 1 };
    view.labType.text = item.baseInfo!.typeName;
    this.chooser.begin(item.dwCount!, item.dwCount!);
  }

  /** Currencies before items. */
  private showProducts(chosen: number): void {
    const { listRes } = this.view;
    const { meltMat, meltItem } = this._info.baseInfo!;
    // The row names currencies by type; each is turned into the item that stands for it, so that
    // both lists can be shown alike.
    const coins = AttrType.splitAsPair(meltMat, '|', '_').map(({ type, value }) => {
      return { type: CoinType.getCoinItem(type), value };
    });
    const products = [...coins, ...AttrType.splitAsPair(meltItem, '|', '_')];
    // The row tells the yield of one piece: "5_2" with 3 chosen shows 6 of item 5.
    const items = products.map(({ type, value }) => itemOf(type, value * chosen));
    fillMiddle(listRes, items);
  }

  private resolve(): void {
    const body = { item64id: [], itemid: this._info.dwBaseId, delnum: this.chooser.count };
    this.sendRpcNotice(BagCmd.REQ_MELT, body);
    this.closeMe();
  }
}
