import { Button, List } from '#engine';

/** The sections of the servers; the button of the selected one looks selected. */
export class SrvSecList extends List {
  protected override setSelect(index: number, selected: boolean): void {
    const button = this.drawnCell(index)?.childByName('btnSrvSec');
    if (button instanceof Button) button.selected = selected;
  }
}
