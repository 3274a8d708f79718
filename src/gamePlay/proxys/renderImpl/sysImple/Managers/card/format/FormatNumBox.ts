import type { Point } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { Card } from '../cardBase/Card';
import type { LineUpWindow } from '../shared/LineUpWindow';
import type { FormatModelBox } from './FormatModelBox';

/** A place of a team, who stands there, and the window that it belongs to. */
export interface FormatPlace {
  slot: number;
  card: Card | null;
  man: LineUpWindow;
}

/** A place on which a hero can be dropped. */
export class FormatNumBox extends Cell<FormatPlace, { model: FormatModelBox }> {
  /** Whether a point of the stage lies on it. */
  acceptDrop({ x, y }: Point): boolean {
    const point = this.fromStage(x, y);
    return point.x >= 0 && point.x <= this.width && point.y >= 0 && point.y <= this.height;
  }

  protected override showRecord(place: FormatPlace): void {
    this.controls.model.dataSource = place;
  }
}
