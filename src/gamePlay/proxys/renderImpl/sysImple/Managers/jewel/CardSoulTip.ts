/*
 * Shows a soul with its type, its ways to be got and, if the player may act on it, buttons to
 * combine or melt it. Combining opens the jewel workshop, melting hands the item on to
 * `CardSoulResolveTip`, and both close this tip.
 */
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { daojutips11UI } from '#src/gamePlay/ui/jewel/daojutips11UI';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ItemTool } from '../item/ItemTool';
import { GetWayTip } from '../tips/GetWayTip';
import { OperableTip } from '../tips/OperableTip';
import { placeButtons } from '../tips/placeButtons';
import { CardSoulResolveTip } from './CardSoulResolveTip';

/** The tip of a hero's soul, which can be combined or melted. */
export class CardSoulTip extends OperableTip<daojutips11UI> {
  constructor() {
    super(daojutips11UI);
  }

  static getIns(): CardSoulTip {
    return CardSoulTip.getMe();
  }

  /** Shows the item that stands for experience. */
  open4Exp(): void {
    this.openId(WealthType.getCurrencyID(WealthType.CUR_EXP));
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      // Reads `_info` at the tap, as the panel is set up once but may show one item after another.
      btnGetWay: () => GetWayTip.getMe().open(this._info),
      btnComb: this.combine,
      btnResolve: this.resolve,
    });
  }

  override renderInfo(): void {
    const { view, _info: item } = this;
    const { typeName, isCompOrig } = item.baseInfo!;
    view.boxItem.dataSource = item;
    view.labType.text = typeName;
    // Ways that the tables do not know are not in the list, so an item with only such ways has no
    // button for them.
    view.boxWay.visible = ItemTool.getAccessList(item).length > 0;
    // An item that merely stands for its kind, such as the one for experience, has no `i64Id`, so
    // there is no piece to act on.
    view.boxUse.visible = this._canOper && !!item.i64Id;
    view.btnComb.visible = !!isCompOrig;
    view.boxUse1.width = placeButtons([view.btnResolve, view.btnComb], 0) - 200;
  }

  private combine(): void {
    openManager(SysRef.jewCombMan);
    this.closeMe();
  }

  private resolve(): void {
    CardSoulResolveTip.getMe().open(this._info);
    this.closeMe();
  }
}
