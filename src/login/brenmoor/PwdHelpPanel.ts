/*
 * Shows two service groups from the build settings and copies the one whose button is tapped. The
 * outcome of the copying is told in a message, and the panel stays open until it is confirmed.
 */
import { clipboard } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { denglu6UI } from '#src/gamePlay/ui/login/denglu6UI';
import { buildSettings } from '#src/pf/buildSettings';
import { AccountPanel } from './AccountPanel';

/** Tells where to get help with a forgotten password. */
export class PwdHelpPanel extends AccountPanel<denglu6UI> {
  constructor() {
    super(denglu6UI, 'denglu.json');
  }

  override initPanel(): void {
    super.initPanel();
    const [first, second] = buildSettings.serviceGroups;
    this.view.labQQ1.text = first;
    this.view.labQQ2.text = second;
    this.onClick({
      btnCopy1: () => this.copy(this.view.labQQ1.text),
      btnCopy2: () => this.copy(this.view.labQQ2.text),
      btnConfirm: this.closeMe,
    });
  }

  private async copy(text: string): Promise<void> {
    // The write yields whether it worked, so a browser that refuses leads to a message of its own.
    const copied = await clipboard.write(text);
    SendMsgTools.message(copied ? '已复制' : '浏览器无法适配，复制失败');
  }
}
