import type { List, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { Card } from '../../card/cardBase/Card';
import type { FlatCardGrid } from '../../card/runtime/FlatCardGrid';
import type { CombatValue, CombatValueCell } from './CombatValueCell';

/** A hero with what it has done. */
export interface HeroStatistics {
  card: Card;
  /** It has dealt the most damage on its side. */
  isBest: boolean;
  values: CombatValue[];
}

interface Controls {
  imgMVP: Sprite;
  boxGrid: FlatCardGrid;
  listValues: List<CombatValueCell>;
}

/** A hero in the statistics of a battle. */
export class CombatStatisticsCell extends Cell<HeroStatistics, Controls> {
  protected override showRecord({ card, isBest, values }: HeroStatistics): void {
    const { imgMVP, boxGrid, listValues } = this.controls;
    imgMVP.visible = isBest;
    boxGrid.dataSource = card;
    listValues.array = values;
  }
}
