import { timer } from '#engine';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import type { AttrRecord } from '../../Others/runtime/AttrCell';

/** How long a rise is marked. */
const markTime = 4000;

/** The attributes of the shown hero as a list has them; those that have just risen are marked. */
export class RisenAttrs {
  private values = new Map<number, number>();
  private readonly rises = new Map<number, number>();

  /** `calm` draws the list again when the marks are to go. */
  constructor(private readonly calm: () => void) {}

  /** Another hero is shown from now on. */
  forget(): void {
    this.values.clear();
    this.rises.clear();
    timer.clear(this, this.end);
  }

  recordsOf(attrs: readonly AttrEntry[]): AttrRecord[] {
    const rounded = attrs.map(({ type, value }) => ({ type, value: Math.round(value) }));
    for (const { type, value } of rounded) this.compare(type, value);
    this.values = new Map(rounded.map(({ type, value }) => [type, value]));
    return rounded.map((attr) => this.marked(attr));
  }

  private compare(type: number, value: number): void {
    const before = this.values.get(type) ?? value;
    if (value < before) this.rises.delete(type);
    if (value <= before) return;
    this.rises.set(type, (this.rises.get(type) ?? 0) + value - before);
    timer.once(markTime, this, this.end);
  }

  /** The cell writes the rise behind the value. */
  private marked({ type, value }: { type: number; value: number }): AttrRecord {
    const rise = this.rises.get(type);
    return rise ? { type, value, nextValue: value + rise, color: textColor.good } : { type, value };
  }

  private end(): void {
    this.rises.clear();
    this.calm();
  }
}
