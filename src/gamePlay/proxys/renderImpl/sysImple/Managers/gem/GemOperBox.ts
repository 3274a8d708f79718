import type { Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconGridNameCellL } from '../Others/runtime/IconGridNameCellL';
import { GemOperPanel } from './GemOperPanel';
import { type Gem, itemOfGem } from './shared/Gem';

interface Controls {
  boxItem: IconGridNameCellL;
  /** Lies over a chosen gem. */
  imgMask: Picture;
}

/** A gem, or all of a kind, that can be made better; a tap chooses it. */
export class GemOperBox extends Cell<Gem, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.choose);
  }

  protected override showRecord(gem: Gem): void {
    const { boxItem, imgMask } = this.controls;
    boxItem.dataSource = itemOfGem(gem);
    imgMask.visible = !!gem.select;
  }

  protected choose(): void {
    if (this.dataSource) GemOperPanel.getMe().tapGem(this.dataSource);
  }
}
