import { numbered, type Picture, tweener } from '#engine';
import type { dianjiangUI } from '#src/gamePlay/ui/activity/dianjiangUI';

const turnTime = 1000;

type Slot = Pick<Picture, 'x' | 'y' | 'width' | 'height' | 'alpha'>;

/** Three heroes in a circle, one of them in front. */
export class HeroCarousel {
  readonly images: readonly Picture[];

  /** Which of them stands in each slot; the first slot is the front. */
  private _posArr = [0, 1, 2];
  private readonly slots: readonly Slot[];

  constructor(private readonly view: dianjiangUI) {
    this.images = numbered(view, 'img');
    this.slots = this.images.map(({ x, y, width, height, alpha }) => {
      return { x, y, width, height, alpha };
    });
  }

  /** The hero in front. */
  get front(): number {
    return this._posArr[0]!;
  }

  /** The next one comes forward; until it stands there, nobody turns again. */
  turn(): void {
    const { btnChange, imgUp } = this.view;
    const [old, ...others] = this._posArr;
    this._posArr = [...others, old!];
    btnChange.disabled = true;
    imgUp.visible = false;
    this._posArr.forEach((hero, slot) => {
      const end = slot === 0 ? () => this.arrive() : undefined;
      tweener.to(this.images[hero]!, this.slots[slot]!, turnTime, { replace: true, end });
    });
  }

  private arrive(): void {
    const { btnChange, imgUp } = this.view;
    btnChange.disabled = false;
    imgUp.visible = true;
  }
}
