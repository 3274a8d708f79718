import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { zhanbuUI } from '#src/gamePlay/ui/fate/zhanbuUI';
import { SysRef } from '../../../SysRef';
import { FunID } from '../../funcOpen/FunID';
import { ManagerBase } from '../../ManagerBase';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { FateGridTpl } from '../FateGridTpl';
import { DivinationTpl } from './DivinationTpl';

/** The observatory, in which fortunes are divined. */
export class FateMainManager extends ManagerBase<zhanbuUI> {
  constructor() {
    super(zhanbuUI, 'zhanbu.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.DIVINATION, DivinationTpl);
    this.registerTplParser(TplType.OPEN_GRID, FateGridTpl);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.FATE);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    RDBinder.bindRD(view.imgTipDivine, RDType.DIVINE_TAB);
  }

  override afterOpen(): void {
    this.view.tabFate.selectedIndex = 0;
  }

  /** Selecting nothing closes the page. */
  override afterClose(): void {
    this.view.tabFate.selectedIndex = -1;
  }
}
