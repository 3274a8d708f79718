/*
 * Turns the skeleton effect into a figure by replacing its file path, its table and what happens
 * at the end. The model table gives only a cycle time for each motion.
 */
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { ModelConfigInfo } from '#src/game/resource/pattern/resource/templates/ModelConfigTpl';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SkEffect } from './SkEffect';

/** A skeleton figure. After a motion that does not loop it stands still again. */
export class SkModel extends SkEffect {
  private measures: ModelConfigInfo | null = null;

  override get url(): string {
    return ResLoader.getFullResUrl('avatar', this.resID, `${this.resID}.sk`);
  }

  protected override queryMotionCfg(): void {
    this.measures = TplTable.getTbl(TplType.MODEL_CONFIG).getTplInfo(this.resID);
  }

  protected override updateMotionCfg(): void {
    // A missing row or motion gives NaN, which becomes 0 here.
    this.circleT = Number(this.measures?.[this.motion as keyof ModelConfigInfo]) || 0;
  }

  protected override motionComplete(): void {
    // Replaces the removal that an effect would do here.
    if (!this.loop) this.changeMotion('idle', true);
  }
}
