import { Picture } from '../display/Picture';
import type { ScrollBar } from './ScrollBar';

/** Less than this of the rest is no row. */
const slack = 12;

/** So much of it lies above the edge, where it could cover words. */
const inside = 7;

/** Says on the lower edge of an area that its content goes on below. */
export class MoreMark extends Picture {
  constructor(skin: string) {
    super();
    this.input = 'off';
    this.zOrder = 1;
    this.anchorX = 0.5;
    this.skin = skin;
  }

  follow({ area, max, value }: ScrollBar): void {
    this.visible = value < max - slack;
    this.pos(area.width / 2, area.height - inside);
  }
}
