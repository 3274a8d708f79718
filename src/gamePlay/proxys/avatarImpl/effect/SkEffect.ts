/*
 * Plays a skeleton effect by resource id, with pivot, cycle time and blending from the effect
 * table. Setting `resID` fetches the rows of that id, and a change of motion picks its row among
 * them. The end runs through `playerStopped` into `motionComplete`, which subclasses can replace;
 * a motion that is missing takes the same path unless it loops.
 */
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { EffectConfigInfo } from '#src/game/resource/pattern/resource/templates/EffectConfigTpl';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SkAnimation } from '../animation/SkAnimation';

/** A skeleton effect. One that does not loop removes itself at its end. */
export class SkEffect extends SkAnimation {
  private config: Record<string, EffectConfigInfo> | null = null;

  override get url(): string {
    return ResLoader.getFullResUrl('effect', this.resID, `${this.resID}.sk`);
  }

  /**
   * Needed beside the setter: an accessor that defines only `set` would hide the inherited getter
   * and read as undefined.
   */
  override get resID(): string {
    return super.resID;
  }

  override set resID(value: string | number) {
    super.resID = value;
    this.queryMotionCfg();
    this.updateMotionCfg();
  }

  override dispose(): void {
    super.dispose();
    this.stop();
    this.removeSelf();
    this.giveParts();
  }

  protected queryMotionCfg(): void {
    const id = Number.parseInt(this.resID, 10);
    this.config = TplTable.getTbl(TplType.EFFECT_CONFIG).findTplInfo(id);
  }

  /** Place, cycle and blending of the present motion. */
  protected updateMotionCfg(): void {
    const row = this.config?.[this.motion];
    // Without a row, the values set before stay in force.
    if (!row) return;
    this.pivotX = row.pivotX;
    this.pivotY = row.pivotY;
    this.circleT = row.cycleTime;
    if (row.addBlend) this.blend = 'add';
  }

  protected motionComplete(): void {
    if (!this.loop) this.dispose();
  }

  protected override motionChanged(): void {
    this.updateMotionCfg();
  }

  /** What plays once must end, or its owner would wait for ever. */
  protected override motionMissing(): void {
    if (!this.loop) this.playerStopped();
  }

  protected override playerStopped(): void {
    super.playerStopped();
    this.motionComplete();
  }
}
