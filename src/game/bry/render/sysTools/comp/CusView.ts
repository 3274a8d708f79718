import { Script } from '#engine';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';

/** Hides the bottom bar of the main screen while its node is on the stage. */
export class CusView extends Script {
  protected override onEnable(): void {
    SysRef.funEntranceManager?.hideMe(this, true);
  }

  protected override onDisable(): void {
    SysRef.funEntranceManager?.hideMe(this, false);
  }
}
