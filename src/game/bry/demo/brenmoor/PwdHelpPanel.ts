/*
 * Shows the first two service groups of the build settings and copies either of them to the
 * clipboard at a click. A message then tells the player whether the copying worked.
 */
import { clipboard, type PointerInfo } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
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
    // The text is taken from the label, so what is copied is what the player sees; clicks beside
    // the three buttons do nothing.
    if (target === view.btnCopy1) this.copy(view.labQQ1.text);
    else if (target === view.btnCopy2) this.copy(view.labQQ2.text);
    else if (target === view.btnConfirm) this.closeMe();
  }

  private async copy(text: string): Promise<void> {
    const copied = await clipboard.write(text);
    SendMsgTools.message(copied ? '已复制' : '浏览器无法适配，复制失败');
  }
}
