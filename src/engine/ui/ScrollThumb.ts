import { Picture } from '../display/Picture';
import type { ScrollBar } from './ScrollBar';

/** Shows which part of the content can be seen, at the right or lower edge of its area. */
export class ScrollThumb extends Picture {
  constructor() {
    super();
    this.input = 'off';
    this.zOrder = 1;
  }

  follow(bar: ScrollBar): void {
    const { area, horizontal, max, value } = bar;
    const view = horizontal ? area.width : area.height;
    const length = (view * view) / (view + max);
    const place = (value / Math.max(max, 1)) * (view - length);
    this.visible = max > 0;
    if (horizontal) this.size(length, null).pos(place, area.height - this.height);
    else this.size(null, length).pos(area.width - this.width, place);
  }
}
