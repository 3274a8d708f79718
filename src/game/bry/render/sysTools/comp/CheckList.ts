import { Button, List, type Sprite } from '#engine';

/** A list whose selected cells have their check button selected. */
export class CheckList<C extends Sprite = Sprite> extends List<C> {
  protected override readonly canWait = false;

  protected override setSelect(index: number, selected: boolean): void {
    super.setSelect(index, selected);
    const check = this.drawnCell(index)?.childByName('selectBtn');
    if (check instanceof Button) check.selected = selected;
  }
}
