import { clipboard, type PointerInfo } from '#engine';
import { denglu6UI } from '#src/gamePlay/ui/denglu6UI';
import { buildSettings } from '#src/pf/buildSettings';
import { AccountPanel } from './AccountPanel';

/** Tells where to get help with a forgotten password. */
export class PwdHelpPanel extends AccountPanel<denglu6UI> {
  constructor() {
    super(denglu6UI, 'denglu6', 'denglu.json');
  }

  override initPanel(): void {
    super.initPanel();
    const [first, second] = buildSettings.serviceGroups;
    this.view.labQQ1.text = first;
    this.view.labQQ2.text = second;
  }

  override mouse_click({ target }: PointerInfo): void {
    const { view } = this;
    if (target === view.btnCopy1) clipboard.write(view.labQQ1.text);
    else if (target === view.btnCopy2) clipboard.write(view.labQQ2.text);
    else if (target === view.btnConfirm) this.closeMe();
  }
}
