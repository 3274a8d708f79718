import { type Button, type List, tweener } from '#engine';
import type { ClanRBBox } from './ClanRBBox';
import type { ClanRedBagInfo } from './ClanRedBagTpl';

const slideTime = 300;

/** Cells lose this share of their size on the way to their neighbour's place. */
const shrink = 1 / 4;

/** The kinds of red bags in a row: the chosen one stands in the middle, larger than the others. */
export class RedBagCarousel {
  private index = 0;
  private kinds: readonly ClanRedBagInfo[] = [];
  private dragFrom = 0;

  /** `moving` hears whether the row moves, `chosen` which kind has been chosen. */
  constructor(
    private readonly list: List<ClanRBBox>,
    private readonly btnPrev: Button,
    private readonly btnNext: Button,
    private readonly moving: (moves: boolean) => void,
    private readonly chosen: () => void,
  ) {
    const { scrollBar } = list;
    scrollBar.glide = false;
    scrollBar.on('change', this, this.scale);
    scrollBar.on('dragStart', this, this.dragStart);
    scrollBar.on('dragEnd', this, this.dragEnd);
    btnPrev.on('click', this, () => this.select(this.index - 1));
    btnNext.on('click', this, () => this.select(this.index + 1));
  }

  get kind(): ClanRedBagInfo | undefined {
    return this.kinds[this.index];
  }

  /** An empty cell on each side lets the outer ones come to the middle. */
  show(kinds: readonly ClanRedBagInfo[]): void {
    this.kinds = kinds;
    this.list.array = [null, ...kinds, null];
    this.settle();
  }

  private get step(): number {
    const { list } = this;
    return (list.cells[0]?.width ?? 0) + list.spaceX;
  }

  private select(index: number): void {
    this.index = Math.min(Math.max(index, 0), this.kinds.length - 1);
    this.moving(true);
    const end = () => this.moving(false);
    const value = this.index * this.step;
    tweener.to(this.list.scrollBar, { value }, slideTime, { replace: true, end });
    this.settle();
    this.chosen();
  }

  private settle(): void {
    this.btnPrev.visible = this.index > 0;
    this.btnNext.visible = this.index < this.kinds.length - 1;
    this.scale();
  }

  private dragStart(): void {
    tweener.clearAll(this.list.scrollBar);
    this.dragFrom = this.list.scrollBar.value;
    this.moving(true);
  }

  private dragEnd(): void {
    this.select(this.index + Math.sign(this.list.scrollBar.value - this.dragFrom));
  }

  private scale(): void {
    const { list, step, index } = this;
    const middle = list.scrollBar.value / step + 1;
    for (let place = 0; place < this.kinds.length + 2; place++) {
      const cell = list.cellOf(place);
      if (!cell) continue;
      cell.scale(1 - Math.abs(middle - place) * shrink);
      const isKind = place > 0 && place <= this.kinds.length;
      cell.controls.iconDark.visible = isKind && place !== index + 1;
    }
  }
}
