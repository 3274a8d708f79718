import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconGridNameCell } from '../Others/runtime/IconGridNameCell';
import type { BoxOption } from './SelectBoxTip';

interface Controls {
  item: IconGridNameCell;
  num: Label;
  red: Sprite;
  add: Sprite;
}

/** One thing that can be taken out of a box, with the buttons that count it. */
export class SelectNumGrid extends Cell<BoxOption, Controls> {
  override built(): void {
    super.built();
    this.controls.red.on('click', this, () => this.change(-1));
    this.controls.add.on('click', this, () => this.change(1));
  }

  protected override showRecord({ item, count, tip }: BoxOption): void {
    const { item: icon, num, add } = this.controls;
    icon.dataSource = item;
    num.text = count;
    add.disabled = tip.Max === 0;
  }

  private change(by: number): void {
    const option = this.dataSource;
    option?.tip.change(option, by);
  }
}
