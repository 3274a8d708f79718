import type { List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { QualityType } from '../../item/QualityType';
import { showStars } from '../cardBase/showStars';

interface Head {
  quality: number;
  icon: string;
  star: number;
}

/** The head of a hero as its template describes it, with its stars. */
export class HeadBox extends Cell<Head, { imgQua: IconApe; imgIcon: IconApe; star: List }> {
  protected override showRecord({ quality, icon, star }: Head): void {
    this.controls.imgQua.resID = QualityType.getHeadIcon(quality);
    this.controls.imgIcon.resID = `${icon}.png`;
    showStars(this.controls.star, star);
  }
}
