import { beforeDraw } from '../core/timers';
import { Box } from '../display/Box';
import type { Sprite } from '../display/Sprite';

/**
 * Base of the boxes that place their children: before the next drawing after a child was added,
 * removed, moved in their order, resized, shown or hidden, or at once by `layout`.
 */
export abstract class LayoutBox extends Box {
  #gap = 0;

  /** Room between two neighbours; below 0 they overlap. */
  get space(): number {
    return this.#gap;
  }

  set space(value: number) {
    this.#gap = value;
    this.layoutLater();
  }

  /** Places the children now. */
  layout(): void {
    beforeDraw.clear(this, this.layout);
    for (const child of this.children) {
      // What a box inside still has to do changes the room that it takes.
      if (child instanceof LayoutBox) beforeDraw.runNow(child, child.layout);
    }
    this.placeChildren();
  }

  /** Asks for a layout before the next drawing. */
  layoutLater(): void {
    beforeDraw.call(this, this.layout);
  }

  override setChildIndex(child: Sprite, index: number): void {
    super.setChildIndex(child, index);
    this.layoutLater();
  }

  protected abstract placeChildren(): void;

  protected override childAdded(child: Sprite): void {
    child.on('resize', this, this.layoutLater).on('visible', this, this.layoutLater);
    this.layoutLater();
  }

  protected override childRemoved(child: Sprite): void {
    child.off('resize', this, this.layoutLater).off('visible', this, this.layoutLater);
    this.layoutLater();
  }
}
