/*
 * Shows one page of the guide at a time: each change of tab filters the table's rows by page and
 * hands them to the list on the right.
 */
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { bianqiangUI } from '#src/gamePlay/ui/combat/bianqiangUI';
import { ManagerBase } from '../../ManagerBase';
import { BeStrongTpl } from './BeStrongTpl';

/** The guide to growth: pages of features in which the player becomes stronger or richer. */
export class BeStrongManager extends ManagerBase<bianqiangUI> {
  constructor() {
    super(bianqiangUI);
  }

  override initManager(): void {
    this.registerTplParser(TplType.BESTRONG, BeStrongTpl);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnReturn: this.closeMe });
    // Attached before the first tab is chosen, so that a change raised by that choice already
    // fills the list.
    this.view.tabType.on('change', this, this.renderList);
    this.view.tabType.selectedIndex = 0;
  }

  private renderList(): void {
    // Tabs count from 0 and pages from 1: index 0 asks for the rows with tabType 1.
    const tabType = this.view.tabType.selectedIndex + 1;
    const table = TplTable.getTbl(TplType.BESTRONG);
    this.view.listRight.array = table.getTplUnits({ tabType });
  }
}
