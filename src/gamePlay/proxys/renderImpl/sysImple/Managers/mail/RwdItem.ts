import type { Label, Picture, Sprite } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { ItemIconCell } from '../item/ItemIconCell';
import { shortName } from '../item/shortName';

export interface Reward extends ItemRecord {
  /** The player cannot have it yet. */
  lock?: boolean;
  hasGet?: boolean;
}

interface Controls {
  imgIcon: Sprite;
  labName?: Label;
  /** Marks of what is locked and of what the player has taken. */
  lock?: Picture;
  act?: Picture;
}

/** An item of a reward, with its count on the icon. */
export class RwdItem extends ItemIconCell<Reward, Controls> {
  protected override showRecord(item: Reward): void {
    const { imgIcon, labName, lock, act } = this.controls;
    if (!item.baseInfo) QueryTools.tryItemTemplate(item);
    this.showIcon(imgIcon, item);
    this.showName(labName, item, shortName);
    if (lock) lock.visible = !!item.lock;
    if (act) act.visible = !!item.hasGet;
  }
}
