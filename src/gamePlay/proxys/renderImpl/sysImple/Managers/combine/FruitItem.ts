/*
 * Draws one rune in a list and hands taps on to `runeForge`, which holds the choice; the cell
 * keeps no state of it.
 */
import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { SysRef } from '../../SysRef';
import type { IconGridNameCellL } from '../Others/runtime/IconGridNameCellL';
import type { Rune } from '../Rune/shared/Rune';

interface Controls {
  imgItem: IconGridNameCellL;
  select: Picture;
  labCP: Label;
}

/** A rune that can be forged; a tap chooses it, or lets it go. */
export class FruitItem extends Cell<Rune, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.choose);
  }

  protected override showRecord({ onlyid, data }: Rune): void {
    const { imgItem, select, labCP } = this.controls;
    imgItem.dataSource = data;
    // Read only while the record is drawn, so a changed choice shows here when the cell is drawn
    // again.
    select.visible = SysRef.runeForge.selected(onlyid);
    labCP.text = `战力 ${StrTools.getShortStr(data.cp)}`;
  }

  private choose(): void {
    // A cell without a record ignores the tap.
    if (this.dataSource) SysRef.runeForge.settingFruit(this.dataSource);
  }
}
