import { type Picture, page } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { FeatureTool } from '../feature/shared/FeatureTool';

/** Ids of heroes or monsters. */
type LineUp = readonly { type: number }[];

export interface RobotRow {
  head: string;
  card: LineUp;
}

/** How the robots look that stand in for players. */
export class Robots {
  static portraitOf(id: number): string {
    const row = rowOf(id);
    return row ? `${row.head}.png` : '';
  }

  /** Robots wear the border of the first one in their line-up; none where a hero leads it. */
  static borderOf([first]: LineUp = []): number | undefined {
    return first && TplTable.getTbl(TplType.MONSTER).findTplInfo(first.type)?.portBorder;
  }

  static showBorder(image: Picture, id: number, row: RobotRow | null = rowOf(id)): void {
    const border = Robots.borderOf(row?.card);
    if (border !== undefined) FeatureTool.setCosPortBorder(image, border);
  }
}

function rowOf(id: number): RobotRow | null {
  const row = TplTable.getTbl<RobotRow>(TplType.RACE_ROBOT).getTplInfo(id);
  if (!row) page.alert(`机器人id->${id}`);
  return row;
}
