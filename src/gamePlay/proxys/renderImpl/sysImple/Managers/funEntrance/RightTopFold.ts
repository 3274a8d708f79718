import { tweener } from '#engine';
import type { zhujiemian1UI } from '#src/gamePlay/ui/funEntrance/zhujiemian1UI';
import type { ActButtons } from './ActButtons';
import { BtnID } from './BtnID';

const foldedY = 70;

/** Rolls the column of activity buttons up; then a lone button leads to the recharge. */
export class RightTopFold {
  private _boxRTVis = false;

  constructor(
    private readonly ui: zhujiemian1UI,
    private readonly buttons: ActButtons,
  ) {}

  get boxRTVis(): boolean {
    return this._boxRTVis;
  }

  set boxRTVis(value: boolean) {
    if (value === this._boxRTVis) return;
    this._boxRTVis = value;
    const { boxRT1, btnRecharge2, btnFold2 } = this.ui;
    btnFold2.rotation = value ? 180 : 0;
    if (value) {
      boxRT1.visible = true;
      btnRecharge2.visible = false;
      this.refreshFold2(true);
    }
    const end = () => {
      boxRT1.visible = value;
      btnRecharge2.visible = !value && this.buttons.reachesLevel(BtnID.RECHARGE);
      this.refreshFold2(value);
    };
    tweener.to(boxRT1, { y: value ? 54 : -600 }, 50, { replace: true, end });
  }

  /** Lets the knob hang from the column's end, or where the column was. */
  refreshFold2(visible = this._boxRTVis): void {
    const { pBox2, boxRT1, btnFold2 } = this.ui;
    boxRT1.layout();
    const end = pBox2.y + boxRT1.y + boxRT1.height - 60;
    btnFold2.y = visible ? Math.max(end, foldedY) : foldedY;
  }
}
