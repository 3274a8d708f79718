import { ChlgSucPanel } from './ChlgSucPanel';

const middle = 375;

/** What the spoils would take. */
const spared = 150;

/** A victory without spoils; it leads back to the feature that started the battle. */
export class ChlgSucRetPanel extends ChlgSucPanel {
  override initPanel(): void {
    super.initPanel();
    const { view } = this;
    view.btnBack.visible = true;
    view.btnClose.visible = view.boxItems.visible = false;
    view.btnConfirm.label = '确 定';
    view.btnConfirm.x = middle;
    view.imgBand.height -= spared;
    const { btnStatistics, btnConfirm, labCloseCD } = view;
    for (const control of [btnStatistics, btnConfirm, labCloseCD]) control.y -= spared;
  }
}
