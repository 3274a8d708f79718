import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { itemOf } from '../../item/itemOf';
import type { IconGridNameCell } from '../../Others/runtime/IconGridNameCell';

interface Controls {
  imgBox: Picture;
  imgCtn: IconGridNameCell;
  labPlayerName: Label;
}

export interface FieldBox {
  /** What was in it, and who has opened it; nothing for a closed one. */
  info: netData.stBaseItemInfo | null;
  szName: string;
}

/** A box of the battlefield. */
export class CBFieldBoxCell extends Cell<FieldBox, Controls> {
  protected override showRecord({ info, szName }: FieldBox): void {
    const { imgBox, imgCtn, labPlayerName } = this.controls;
    imgBox.visible = info === null;
    imgCtn.visible = labPlayerName.visible = info !== null;
    if (!info) return;
    imgCtn.dataSource = itemOf(info.itemid, info.itemcount);
    labPlayerName.text = szName;
  }
}
