import { Box, type Sprite } from '#engine';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { CardCamp } from '../type/CardCamp';

/** How many heroes of a camp stand in a line-up. */
export interface CampCount {
  camp: number;
  num: number;
}

/** The leaf of each camp. */
const leaves = ['hong', 'lan', 'lv', 'zi', 'hui', 'huang'];

/** The emblem of a line-up: six leaves, "img0" to "img5", in the colours of its camps. */
export class FmtIcon extends Box {
  private camps: readonly number[] = [];

  /** All camps, the one with most heroes first. */
  static sortFmt(onCamps: readonly number[]): CampCount[] {
    return Array.from({ length: CardCamp.NUM }, (_, camp) => ({
      camp,
      num: onCamps.filter((one) => one === camp).length,
    })).sort((a, b) => b.num - a.num);
  }

  /** A picture of the base UI. */
  static getRes(camp: number): string {
    return leaves[camp] ? `img_${leaves[camp]}.png` : '';
  }

  /** The camps that the emblem shows. */
  get onCamps(): readonly number[] {
    return this.camps;
  }

  loadFmt(onCamps: readonly number[]): void {
    this.camps = onCamps;
    const lit = FmtIcon.sortFmt(onCamps).flatMap(({ camp, num }) => Array(num).fill(camp));
    for (let index = 0; index < CardCamp.NUM; index++) {
      const leaf = this.childByName(`img${index}`) as (IconApe & Sprite) | null;
      if (!leaf) continue;
      leaf.visible = index < lit.length;
      if (leaf.visible) leaf.resID = FmtIcon.getRes(lit[index]);
    }
  }
}
