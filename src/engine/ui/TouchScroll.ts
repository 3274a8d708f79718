import { Ease } from '../core/Ease';
import { timer, tweener } from '../core/timers';
import { stage } from '../display/Stage';
import type { PointerInfo } from '../input/PointerInfo';
import type { ScrollBar } from './ScrollBar';

/** A press becomes a scroll when it has moved this far. */
const threshold = 10;
/** Pixels a second below which gliding content stands still. */
const slowest = 30;
/** What is left of the speed after a second of gliding. */
const glideLeft = 0.05;
/** Pixels for a step of the wheel; a notch has about three. */
const wheelStep = 33;

/** The area that a finger scrolls now: of areas inside one another only one moves. */
let scrolling: TouchScroll | null = null;

interface Grip {
  x: number;
  y: number;
  value: number;
}

/** Moves the content of a scroll bar's area by finger and wheel, with its glide and way back. */
export class TouchScroll {
  private grip: Grip | null = null;
  /** Pixels a second. */
  private speed = 0;
  private lastValue = 0;
  /** Whether the content glides or comes back. */
  private moving = false;

  constructor(private readonly bar: ScrollBar) {
    bar.area
      .on('down', this, this.pressed)
      .on('wheel', this, this.wheeled)
      .on('undisplay', this, this.released);
  }

  /** The content stays where it is, unless a finger holds it. */
  halt(): void {
    if (!this.moving) return;
    this.moving = false;
    this.speed = 0;
    timer.clear(this, this.slide);
    tweener.clearAll(this);
  }

  /** Written by the way back from beyond an end. */
  get place(): number {
    return this.bar.value;
  }

  set place(value: number) {
    this.bar.stretch(value);
  }

  private pressed(info: PointerInfo): void {
    if (this.bar.max === 0) return;
    // Catching what still glides is no tap on it.
    if (this.moving) stage.pointer.cancelClick();
    this.halt();
    this.hold(info);
    stage.on('move', this, this.moved).on('up', this, this.released);
  }

  private hold(info: PointerInfo): void {
    const { x, y } = info.localIn(this.bar.area);
    this.grip = { x, y, value: this.bar.value };
  }

  private moved(info: PointerInfo): void {
    if (!this.grip) return;
    const { x, y } = info.localIn(this.bar.area);
    const { horizontal, max } = this.bar;
    const way = horizontal ? this.grip.x - x : this.grip.y - y;
    if (scrolling !== this) {
      const across = horizontal ? this.grip.y - y : this.grip.x - x;
      const other = scrolling || stage.pointer.only;
      if (other || Math.abs(way) < threshold || Math.abs(way) < Math.abs(across)) return;
      this.begin(info);
      return;
    }
    const wanted = this.grip.value + way;
    const inside = Math.min(Math.max(wanted, 0), max);
    this.bar.stretch(inside + (wanted - inside) / 2);
  }

  private begin(info: PointerInfo): void {
    scrolling = this;
    stage.pointer.cancelClick();
    this.hold(info);
    this.lastValue = this.bar.value;
    this.speed = 0;
    timer.frameLoop(1, this, this.measure);
    this.bar.event('dragStart');
  }

  private measure(): void {
    if (timer.delta <= 0) return;
    const speed = ((this.bar.value - this.lastValue) / timer.delta) * 1000;
    this.speed = (this.speed + speed) / 2;
    this.lastValue = this.bar.value;
  }

  private released(): void {
    stage.off('move', this, this.moved).off('up', this, this.released);
    this.grip = null;
    if (scrolling !== this) {
      this.settle();
      return;
    }
    scrolling = null;
    timer.clear(this, this.measure);
    if (this.bar.glide) this.glide();
    else this.settle();
    this.bar.event('dragEnd');
  }

  private glide(): void {
    this.moving = true;
    timer.frameLoop(1, this, this.slide);
  }

  private slide(): void {
    const { bar } = this;
    const before = bar.value;
    bar.stretch(before + (this.speed * timer.delta) / 1000);
    const beyond = bar.value < 0 || bar.value > bar.max;
    this.speed *= glideLeft ** ((timer.delta / 1000) * (beyond ? 10 : 1));
    if (Math.abs(this.speed) < slowest || bar.value === before) this.settle();
  }

  /** Ends the glide; content beyond an end comes back. */
  private settle(): void {
    this.halt();
    const inside = Math.min(Math.max(this.place, 0), this.bar.max);
    if (inside === this.place) return;
    this.moving = true;
    const end = () => this.halt();
    tweener.to(this, { place: inside }, this.bar.elasticBackTime, { ease: Ease.circOut, end });
  }

  private wheeled(info: PointerInfo): void {
    const before = this.bar.value;
    this.bar.value -= info.delta * wheelStep;
    if (this.bar.value !== before) info.stop();
  }
}
