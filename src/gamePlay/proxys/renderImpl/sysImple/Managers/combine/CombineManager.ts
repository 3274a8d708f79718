import { combineUI } from '#src/gamePlay/ui/combine/combineUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { openCombineDoors } from './combineDoors';

/** The window of the workshop: its pages enter themselves in the tab bar "tabOper". */
export class CombineManager extends ManagerBase<combineUI> {
  constructor() {
    super(combineUI, 'combine.json');
  }

  override initManager(): void {
    openCombineDoors();
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.ENTRY_COM);
  }

  override initPanel(): void {
    const { imgTipEquip, imgTipRune, imgTipJew } = this.view;
    this.place({ noTween: true, friend: SysRef.bagManager });
    RDBinder.bindRD(imgTipEquip, RDType.COMBINE_TAB0);
    RDBinder.bindRD(imgTipRune, RDType.RUNE_FORGE);
    RDBinder.bindRD(imgTipJew, RDType.JEWEL_COMBINE);
  }

  /** Opens on the first page, unless a page has opened the window. */
  override afterOpen(): void {
    const { tabOper } = this.view;
    if (tabOper.selectedIndex < 0 && !this.opensForPage) tabOper.selectedIndex = 0;
  }

  override afterClose(): void {
    this.view.tabOper.selectedIndex = -1;
  }
}
