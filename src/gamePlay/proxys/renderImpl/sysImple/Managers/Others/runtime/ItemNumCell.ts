import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { doors } from '../../../doors';
import { itemOf } from '../../item/itemOf';
import { ownedOf } from '../../item/ownedOf';
import { followOwned } from '../../price/followOwned';

/** An item and a number: that of the record, or else how many the player has. */
export class ItemNumCell extends Cell<ItemRecord, { icon: IconApe; num: Label; add?: Sprite }> {
  override built(): void {
    super.built();
    this.controls.add?.on('click', this, this.showTip);
  }

  /** Counts what the player has anew; the cell does so itself whenever that changes. */
  refreshNum(): void {
    const item = this.dataSource;
    if (item) this.controls.num.text = StrTools.getCurrencyStr(item.dwCount || ownedOf(item));
  }

  protected override showRecord(item: ItemRecord): void {
    if (!item.baseInfo) QueryTools.tryItemTemplate(item);
    this.controls.icon.resID = iconFile(item.baseInfo);
    followOwned(this.controls.num, () => this.refreshNum());
  }

  private showTip(): void {
    if (this.dataSource) doors.showPlainItemTip?.(itemOf(this.dataSource.dwBaseId));
  }
}
