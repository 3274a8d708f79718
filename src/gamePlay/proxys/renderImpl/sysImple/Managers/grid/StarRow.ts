import { create, HBox } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';

const starSize = 21;
const overlap = 10;

/** The stars that stand at the lower edge of an icon cell. */
export class StarRow extends HBox {
  constructor(
    private readonly gridWidth: number,
    gridHeight: number,
  ) {
    super();
    this.space = -overlap;
    this.anchorY = 1;
    this.y = gridHeight + 3;
  }

  showStars(count: number): void {
    if (count === this.numChildren) return;
    while (this.numChildren > count) this.children.at(-1)!.destroy();
    while (this.numChildren < count) {
      this.addChild(create(IconApe, 'img_star.png', true, false)).size(starSize, starSize);
    }
    this.x = (this.gridWidth - starSize * count + overlap * (count - 1)) / 2;
  }
}
