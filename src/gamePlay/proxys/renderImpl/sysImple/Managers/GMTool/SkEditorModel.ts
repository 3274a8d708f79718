import { DollUnit } from '#src/gamePlay/proxys/avatarImpl/animation/doll/DollUnit';

/** A figure that stands again after what it was told to do. */
export class SkEditorModel extends DollUnit {
  override dispose(): void {
    super.dispose();
    this.stop();
    this.removeSelf();
  }

  protected override playerStopped(): void {
    super.playerStopped();
    if (!this.loop) this.changeMotion('idle', true);
  }
}
