import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { diaoxianUI } from '#src/gamePlay/ui/Others/diaoxianUI';
import { ManagerBase } from '../ManagerBase';

const turningEffect = '40003';

/** Covers the game while its line is lost and the client logs in again by itself. */
export class ReconnectTip extends ManagerBase<diaoxianUI> {
  constructor() {
    super(diaoxianUI, '', false);
  }

  /** Loads the turning sign while there is a connection. */
  prepare(): void {
    ResGetTools.effects?.holdEffect(turningEffect, 'start');
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ uiStage: BRYRender.myAlert });
    view.imgBg.visible = false;
    view.imgBand.visible = true;
    // The turning sign stands in the middle.
    view.labDCTime.centerY = 88;
    view.labDCDesc.centerY = 130;
    view.labDCTime.color = textColor.onLacquer;
    view.labDCDesc.color = textColor.onLacquerSoft;
    ResGetTools.playEffect(view, turningEffect, 'start', true);
  }

  override afterOpen(): void {
    this.view.labDCDesc.text = TimerServer.formatByDate(
      '[hh]:[mm]:[ss]  正在重新连接……',
      new Date(),
    );
  }
}
