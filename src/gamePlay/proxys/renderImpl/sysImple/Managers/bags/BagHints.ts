import { type RichLabel, timer } from '#engine';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';

const showTime = 5000;

/** Shows one of several hints after the other on a label. */
export class BagHints {
  private _prev = -1;

  constructor(
    private readonly label: RichLabel,
    private readonly _descs: readonly string[],
  ) {}

  /** Shows a hint at once, and the next one after a while. */
  next(): void {
    const last = this._descs.length - 1;
    if (last < 0) return;
    let index = Math.round(Math.random() * last);
    if (index === this._prev && last > 0) index = last - index === index ? index - 1 : last - index;
    this._prev = index;
    this.label.innerHTML = StrTools.formatHTML(this._descs[index]!);
    timer.once(showTime, this, this.next);
  }
}
