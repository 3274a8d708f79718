import { changeappearancezhuUI } from '#src/gamePlay/ui/feature/changeappearancezhuUI';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';

/** The window of the player's looks: its pages enter themselves in the tab bar "tabFeature". */
export class FeatureManager extends ManagerBase<changeappearancezhuUI> {
  constructor() {
    super(changeappearancezhuUI, 'xingxiang.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    RDBinder.bindRD(this.view.imgTipTitle, RDType.TITLE);
  }

  /** Opens on the first page, unless a page has opened the window. */
  override afterOpen(): void {
    const { tabFeature } = this.view;
    if (tabFeature.selectedIndex < 0 && !this.opensForPage) tabFeature.selectedIndex = 0;
  }

  override afterClose(): void {
    this.view.tabFeature.selectedIndex = -1;
  }
}
