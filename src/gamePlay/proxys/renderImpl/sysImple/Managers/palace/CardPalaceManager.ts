import { UINotice } from '#src/game/bry/render/UINotice';
import { yingxiongshendianzhuUI } from '#src/gamePlay/ui/palace/yingxiongshendianzhuUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';

/** The palace of heroes: its pages enter themselves in its tab bar. */
export class CardPalaceManager extends ManagerBase<yingxiongshendianzhuUI> {
  constructor() {
    super(yingxiongshendianzhuUI);
  }

  override initManager(): void {
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.showLock);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.ENTRY_PALACE);
  }

  override initPanel(): void {
    const { tabCardOper } = this.view;
    this.place({ noTween: true });
    for (const [index, tab] of tabCardOper.items.entries()) {
      tab.visible = tabCardOper.getCoInfoByIndex(index) !== undefined;
    }
    this.showLock();
  }

  private showLock(): void {
    if (!this.view) return;
    this.view.btnCrys.gray = !SysRef.funcopenManager.sysAvailable(FunID.LEV_CRYSTAL);
  }

  /** The next opening begins with the page that it is asked for. */
  override afterClose(): void {
    this.view.tabCardOper.selectedIndex = -1;
  }
}
