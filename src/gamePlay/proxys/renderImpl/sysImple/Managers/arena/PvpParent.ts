import { UINotice } from '#src/game/bry/render/UINotice';
import { pvpzhuUI } from '#src/gamePlay/ui/arena/pvpzhuUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';

/** The window of the contests between players: each enters itself as a page of the bar "tabPvp". */
export class PvpParent extends ManagerBase<pvpzhuUI> {
  constructor() {
    super(pvpzhuUI, 'pk.json');
  }

  override initManager(): void {
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.showOpen);
  }

  override initPanel(): void {
    this.place({ noTween: true });
    RDBinder.bindRD(this.view.imgTipArena, RDType.ARENA_TAB);
    this.showOpen();
  }

  /** Opens on the arena, unless a page has opened the window. */
  override afterOpen(): void {
    const { tabPvp } = this.view;
    if (tabPvp.selectedIndex < 0 && !this.opensForPage) tabPvp.selectedIndex = 0;
  }

  override afterClose(): void {
    this.view.tabPvp.selectedIndex = -1;
  }

  private showOpen(): void {
    if (!this.view) return;
    this.view.btnChapion.gray = !SysRef.funcopenManager.sysAvailable(FunID.CHAPIONSHIP);
  }
}
