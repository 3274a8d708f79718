import { QualityType } from '../../item/QualityType';
import type { Fortune } from '../shared/Fortune';

const all = 0;
const dust = 1;

/** The quality that each box stands for, from the third one on. */
export const boxQualities = [
  QualityType.GREEN,
  QualityType.BLUE,
  QualityType.PURPLE,
  QualityType.ORANGE,
  QualityType.RED,
];
const firstQuality = 2;
const boxes = firstQuality + boxQualities.length;

/**
 * Which fortunes are to be devoured. Boxes choose many at once: all below the best quality, all that
 * is only food, or the others of a quality. What is ticked last is remembered for the next time.
 */
export class DevourChoice {
  readonly ticked = Array.from({ length: boxes }, () => false);

  /** Unique ids in the order in which they were chosen. */
  private readonly chosen = new Set<number>();
  private offer: readonly Fortune[] = [];
  private memory = [...this.ticked];

  get ids(): number[] {
    return [...this.chosen];
  }

  get fortunes(): Fortune[] {
    return this.offer.filter((fortune) => this.has(fortune));
  }

  has({ data }: Fortune): boolean {
    return this.chosen.has(data.onlyId);
  }

  /** From now on this is offered. What was chosen stays as far as it is still there, like ticked boxes. */
  begin(offer: readonly Fortune[]): void {
    this.offer = offer;
    const left = new Set(offer.map(({ data }) => data.onlyId));
    for (const id of this.chosen) if (!left.has(id)) this.chosen.delete(id);
  }

  /** Ticks the boxes as the player left them. */
  restore(): void {
    for (const [box, ticked] of this.memory.entries()) {
      if (this.ticked[box] !== ticked) this.flip(box);
    }
  }

  end(): void {
    this.ticked.fill(false);
    this.chosen.clear();
  }

  toggle({ data }: Fortune): void {
    if (!this.chosen.delete(data.onlyId)) this.chosen.add(data.onlyId);
  }

  /** The player taps a box. */
  tap(box: number): void {
    this.memory = this.ticked.with(box, !this.ticked[box]);
    this.flip(box);
  }

  private flip(box: number): void {
    const now = !this.ticked[box];
    if (box === all) this.ticked.fill(false);
    else if (now && this.ticked[all]) {
      this.ticked[all] = false;
      this.mark(all, false);
    }
    this.ticked[box] = now;
    this.mark(box, now);
  }

  private mark(box: number, chosen: boolean): void {
    for (const { data } of this.offer.filter((fortune) => isOf(box, fortune))) {
      if (chosen) this.chosen.add(data.onlyId);
      else this.chosen.delete(data.onlyId);
    }
  }
}

function isOf(box: number, { item, tpl }: Fortune): boolean {
  if (box === all) return item.quality < QualityType.RED;
  if (box === dust) return !!tpl.isExpProp;
  return !tpl.isExpProp && item.quality === boxQualities[box - firstQuality];
}
