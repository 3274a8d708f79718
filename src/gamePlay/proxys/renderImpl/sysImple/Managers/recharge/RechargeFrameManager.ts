import { chongzhiUI } from '#src/gamePlay/ui/recharge/chongzhiUI';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';

/** The recharge window: its pages enter themselves in the tab bar "tabRecharge". */
export class RechargeFrameManager extends ManagerBase<chongzhiUI> {
  constructor() {
    super(chongzhiUI, 'vip.json');
  }

  override initPanel(): void {
    const { imgTipYb, imgTipVip, imgTipChoice } = this.view;
    this.place({ free: true, noTween: true });
    RDBinder.bindRD(imgTipYb, RDType.YB_MALL);
    RDBinder.bindRD(imgTipVip, RDType.VIP_GIFT);
    RDBinder.bindRD(imgTipChoice, RDType.CHOICENESS);
  }

  /** Opens on the first page, unless a page has opened the window. */
  override afterOpen(): void {
    const { tabRecharge } = this.view;
    if (tabRecharge.selectedIndex < 0 && !this.opensForPage) tabRecharge.selectedIndex = 0;
  }

  override afterClose(): void {
    this.view.tabRecharge.selectedIndex = -1;
  }
}
