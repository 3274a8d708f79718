import { Script } from '#engine';
import { BRYRender } from '../../BRYRender';

/** Hides the bottom bar of the main screen while its node is on the stage. */
export class CusView extends Script {
  protected override onEnable(): void {
    this.hideBar(true);
  }

  protected override onDisable(): void {
    this.hideBar(false);
  }

  private hideBar(hide: boolean): void {
    BRYRender._this.logicCommandHandler('hideBar', { window: this, hide });
  }
}
