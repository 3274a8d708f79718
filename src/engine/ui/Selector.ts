import type { events } from '../core/Dispatcher';
import { Box } from '../display/Box';
import type { SpriteEvents } from '../display/Sprite';
import type { PointerInfo } from '../input/PointerInfo';

/**
 * Base of the controls of which one part is selected. Taps and code write the same
 * `selectedIndex`; -1 is none.
 *
 * Event 'change' after every change of the index, then `selectHandler`.
 */
export abstract class Selector extends Box {
  declare readonly [events]: SpriteEvents & { change: undefined };

  selectHandler: ((index: number) => void) | null = null;

  #selection = -1;
  #changes = 0;

  get selectedIndex(): number {
    return this.#selection;
  }

  set selectedIndex(value: number) {
    if (value === this.#selection) return;
    this.moveMark(value);
    const change = this.#changes;
    this.event('change');
    // What a listener has selected instead has been reported by now.
    if (change === this.#changes) this.selectHandler?.(this.#selection);
  }

  /** A tap has chosen a part; if it is called off, the next one on the same part is news again. */
  protected choose(index: number, tap: PointerInfo): void {
    const before = this.#selection;
    tap.orElse(() => this.moveMark(before));
    this.selectedIndex = index;
  }

  /** Moves the selection without a word to anybody. */
  protected moveMark(value: number): void {
    const old = this.#selection;
    this.#selection = value;
    this.#changes++;
    this.setSelect(old, false);
    this.setSelect(value, true);
  }

  /** The selected part has got another index. */
  protected renumberSelection(index: number): void {
    this.#selection = index;
  }

  /** Shows that an index is selected or no longer; there may be nothing at it. */
  protected abstract setSelect(index: number, selected: boolean): void;
}
