import type { Sprite } from '../display/Sprite';
import { LayoutBox } from './LayoutBox';
import { pivotFromLeft, pivotFromTop, shownHeight, shownWidth } from './shownSize';

/** Places its visible children in a row, in their order. */
export class HBox extends LayoutBox {
  #align: 'left' | 'right' | 'spread' = 'left';
  #valign: 'top' | 'middle' | 'bottom' | 'free' = 'free';

  /** In a set width the row begins at the left, ends at the right, or is spread over it. */
  get align(): 'left' | 'right' | 'spread' {
    return this.#align;
  }

  set align(value: 'left' | 'right' | 'spread') {
    this.#align = value;
    this.layoutLater();
  }

  /** Where the children stand in the box's height; 'free' leaves their y alone. */
  get valign(): 'top' | 'middle' | 'bottom' | 'free' {
    return this.#valign;
  }

  set valign(value: 'top' | 'middle' | 'bottom' | 'free') {
    this.#valign = value;
    this.layoutLater();
  }

  protected override sizeWritten(): void {
    if (this.#align !== 'left' || this.#valign !== 'free') this.layoutLater();
  }

  protected placeChildren(): void {
    const shown = this.children.filter((child) => child.visible);
    const used = shown.reduce((sum, child) => sum + shownWidth(child), 0);
    const rest = this.hasWidth ? this.width - used : 0;
    const spread = this.hasWidth && this.#align === 'spread' && shown.length > 1;
    const gap = spread ? rest / (shown.length - 1) : this.space;
    const end = this.hasWidth && this.#align === 'right';
    let x = end ? rest - gap * (shown.length - 1) : 0;
    for (const child of shown) {
      child.x = x + pivotFromLeft(child);
      x += shownWidth(child) + gap;
    }
    if (this.#valign !== 'free') this.#placeAcross(shown);
  }

  #placeAcross(shown: readonly Sprite[]): void {
    const height = this.hasHeight ? this.height : Math.max(0, ...shown.map(shownHeight));
    const part = { top: 0, middle: 0.5, bottom: 1, free: 0 }[this.#valign];
    for (const child of shown) {
      child.y = (height - shownHeight(child)) * part + pivotFromTop(child);
    }
  }
}
