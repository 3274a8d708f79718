import { Dispatcher, type events } from '../core/Dispatcher';
import type { Sprite } from '../display/Sprite';
import { ScrollThumb } from './ScrollThumb';
import { TouchScroll } from './TouchScroll';

/**
 * How far the content of an area is scrolled, from 0 to `max`; with a skin the bar can be seen.
 *
 * Events: 'change' for every change of the value, 'dragStart', 'dragEnd'.
 */
export class ScrollBar extends Dispatcher {
  declare readonly [events]: { change: undefined; dragStart: undefined; dragEnd: undefined };

  /** How far the content can be pulled beyond its ends. */
  elasticDistance = 0;

  /** Time in which it comes back from there. */
  elasticBackTime = 300;

  /** Whether the content goes on moving after it was let go. */
  glide = true;

  #value = 0;
  #max = 0;
  #thumb: ScrollThumb | null = null;
  readonly #touch: TouchScroll;

  constructor(
    /** Takes the presses; its size is the part that can be seen. */
    readonly area: Sprite,
    public horizontal: boolean,
  ) {
    super();
    this.#touch = new TouchScroll(this);
  }

  get value(): number {
    return this.#value;
  }

  set value(value: number) {
    const inside = Math.min(Math.max(value, 0), this.#max);
    if (!Number.isFinite(inside) || inside === this.#value) return;
    this.#touch.halt();
    this.#place(inside);
  }

  /** 0 when everything fits. */
  get max(): number {
    return this.#max;
  }

  set max(value: number) {
    const old = this.#max;
    this.#max = Math.max(value, 0);
    // What was pulled beyond an end that is still there comes back by itself.
    if (this.#max < old && this.#value > this.#max) this.value = this.#max;
    this.#thumb?.follow(this);
  }

  /** Picture of the bar; none hides it. */
  get skin(): string {
    return this.#thumb?.skin ?? '';
  }

  set skin(value: string) {
    this.#thumb ??= this.area.addChild(new ScrollThumb());
    this.#thumb.skin = value;
    this.#thumb.follow(this);
  }

  get sizeGrid(): string {
    return this.#thumb?.sizeGrid ?? '';
  }

  /** Margins of the skin that are not stretched. */
  set sizeGrid(value: string) {
    this.#thumb ??= this.area.addChild(new ScrollThumb());
    this.#thumb.sizeGrid = value;
  }

  /** Moves the content, also beyond its ends as far as that is allowed. */
  stretch(value: number): void {
    const beyond = this.elasticDistance;
    this.#place(Math.min(Math.max(value, -beyond), this.#max + beyond));
  }

  #place(value: number): void {
    if (value === this.#value) return;
    this.#value = value;
    this.#thumb?.follow(this);
    this.event('change');
  }
}
