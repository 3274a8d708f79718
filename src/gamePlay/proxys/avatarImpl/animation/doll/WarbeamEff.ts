/*
 * Sets pivot and cycle from a table entry picked by the effect's number, then by its motion; a
 * change of either applies the row again.
 */
import type { EffectConfigInfo } from '#src/game/resource/pattern/resource/templates/EffectConfigTpl';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { DollUnit } from './DollUnit';

/** A part that is an effect: it has its own place and its own time. */
export class WarbeamEff extends DollUnit {
  private config: Record<string, EffectConfigInfo> | null = null;

  override get resID(): string {
    return super.resID;
  }

  override set resID(value: string | number) {
    // Parsing ends at the dye: "12-3" gives 12.
    const id = Number.parseInt(String(value), 10);
    this.config = TplTable.getTbl(TplType.EFFECT_CONFIG).getTplInfo(id);
    this.motionChanged();
    super.resID = value;
  }

  protected override motionChanged(): void {
    const row = this.config?.[this.motion];
    // Without a row the former pivot and cycle stay in force.
    if (!row) return;
    this.pivotX = row.pivotX;
    this.pivotY = row.pivotY;
    this.circleT = row.cycleTime;
  }
}
