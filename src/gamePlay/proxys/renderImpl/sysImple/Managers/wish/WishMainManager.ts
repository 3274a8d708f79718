/*
 * Runs the window that frames the altar's pages, and registers the decoders for the exchange and
 * preview tables. It also owns the list of item ids that the pages read by position. Opening picks
 * a page, closing clears the pick, and each bag change updates the red dot.
 */
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { longshenjitanUI } from '#src/gamePlay/ui/wish/longshenjitanUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ItemCmd } from '../item/ItemCmd';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { FellowTransTpl } from './FellowTransTpl';
import { WishPrevTpl } from './WishPrevTpl';

/** The wishing tree: its pages enter themselves in the tab bar "tabDragon". */
export class WishMainManager extends ManagerBase<longshenjitanUI> {
  /** What wishes, exchanges and star summons take. */
  readonly ITEM_COST: readonly number[] = [207013, 207014, 701015];

  constructor() {
    super(longshenjitanUI, 'longshenjitan.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.FELLOW_TRANSFORM, FellowTransTpl);
    this.registerTplParser(TplType.WISH_PREV, WishPrevTpl);
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.checkTip);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.WISHING);
  }

  override initPanel(): void {
    this.place({ noTween: true });
    RDBinder.bindRD(this.view.imgTipWish, RDType.WISHING);
  }

  /** Opens on the wishes, unless a page has opened the window. */
  override afterOpen(): void {
    const { tabDragon } = this.view;
    // A page that opens the window selects its own tab, so the default must not override it.
    if (tabDragon.selectedIndex < 0 && !this.opensForPage) tabDragon.selectedIndex = 0;
  }

  override afterClose(): void {
    // Without this reset the index would stay at 0 or more, and the next opening would not fall
    // back to the first page.
    this.view.tabDragon.selectedIndex = -1;
    SysRef.wishSummonMan?.onMasterClosed();
  }

  /** There is something to wish with. */
  override checkTip(): void {
    if (!SysRef.funcopenManager.sysAvailable(FunID.WISHING)) return;
    // Only the first item, 207013, counts for the tip; the other two do not light it.
    const ready = MyLogicData.data.bag.getItemCountByBaseId(this.ITEM_COST[0]!) > 0;
    RDBinder.sendTip(this, RDType.WISHING, ready);
  }
}
