import { DropShadowFilter } from 'pixi-filters';
import type { Filter } from './Filter';

/** A soft light of one colour behind the subtree, moved by an offset. */
export class GlowFilter implements Filter {
  #filter: DropShadowFilter | null = null;
  #blur: number;

  constructor(
    readonly color: string,
    blur = 4,
    readonly offsetX = 0,
    readonly offsetY = 0,
  ) {
    this.#blur = blur;
  }

  get blur(): number {
    return this.#blur;
  }

  set blur(value: number) {
    this.#blur = value;
    if (this.#filter) this.#filter.blur = value;
  }

  get pixi(): DropShadowFilter {
    this.#filter ??= this.#make();
    return this.#filter;
  }

  #make(): DropShadowFilter {
    const filter = new DropShadowFilter({
      color: this.color,
      alpha: 1,
      blur: this.#blur,
      quality: 6,
      offset: { x: this.offsetX, y: this.offsetY },
    });
    filter.resolution = 'inherit';
    return filter;
  }
}
