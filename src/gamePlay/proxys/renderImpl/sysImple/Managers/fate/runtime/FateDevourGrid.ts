import type { Sprite } from '#engine';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { QualityType } from '../../item/QualityType';
import { FateDevourTip } from '../FateDevourTip';
import type { Fortune } from '../shared/Fortune';
import { FateCell, type FateControls } from './FateCell';

interface Controls extends FateControls {
  grid: IconApe;
  select: Sprite;
}

/** A fortune that can be devoured; a tap chooses it, or leaves it be. */
export class FateDevourGrid extends FateCell<Fortune, Controls> {
  override onMouseClick(): void {
    if (this.dataSource) FateDevourTip.getMe().toggle(this.dataSource);
  }

  protected override showRecord(fortune: Fortune): void {
    const { grid, select } = this.controls;
    this.showFortune(fortune);
    grid.resID = QualityType.getBigGridBg(fortune.item.quality);
    select.visible = FateDevourTip.getMe().isChosen(fortune);
  }
}
