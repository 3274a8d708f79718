import { BRYRender } from '#src/game/bry/render/BRYRender';
import { diaoxianUI } from '#src/gamePlay/ui/Others/diaoxianUI';
import { PfApi } from '#src/pf/PfApi';
import { ManagerBase } from '../ManagerBase';

/** The account is in use on another device: the game can only be loaded again. */
export class DCTipPanel extends ManagerBase<diaoxianUI> {
  constructor() {
    super(diaoxianUI, '', false);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ uiStage: BRYRender.myAlert });
    this.onClick({ sureBtn: this.reload });
    view.labDCTime.text = '你的账号已在其他设备登陆';
    view.labDCDesc.text = '';
  }

  private reload(): void {
    this.closeMe();
    PfApi.getMe().reloadGame();
  }
}
