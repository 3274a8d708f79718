import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';

export interface Motion {
  readonly name: string;
  /** Its length in milliseconds. */
  readonly time: number;
}

/** A motion of a figure. */
export class SkMotionCell extends Cell<Motion, { labName: Label; labTime: Label }> {
  protected override showRecord({ name, time }: Motion): void {
    this.controls.labName.text = name;
    this.controls.labTime.text = Math.round(time);
  }
}
