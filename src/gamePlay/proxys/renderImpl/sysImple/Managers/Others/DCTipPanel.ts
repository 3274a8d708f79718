import type { PointerInfo } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { diaoxianUI } from '#src/gamePlay/ui/diaoxianUI';
import { PfApi } from '#src/pf/PfApi';
import { ManagerBase } from '../ManagerBase';

/** The account is in use on another device: the game can only be loaded again. */
export class DCTipPanel extends ManagerBase<diaoxianUI> {
  constructor() {
    super(diaoxianUI, 'diaoxian', '', false);
  }

  override initPanel(): void {
    const { view } = this;
    UIStage.getInstance().setStagePosConfig(view, { uiStage: BRYRender.myAlert });
    view.labDCTime.text = '你的账号已在其他设备登陆';
    view.labDCDesc.text = '';
  }

  override mouse_click({ target }: PointerInfo): void {
    if (target !== this.view.sureBtn) return;
    this.closeMe();
    PfApi.getMe().reloadGame();
  }
}
