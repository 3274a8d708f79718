import type { Label, Sprite } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemIconCell } from '../../item/ItemIconCell';
import { itemOf } from '../../item/itemOf';
import { shortName } from '../../item/shortName';

const smallScale = 52 / 74;

interface RewardItem extends ItemRecord {
  small?: boolean;
}

/** An item of a reward: its icon with the count, and its name as far as there is room. */
export class IconGridNameCell extends ItemIconCell<RewardItem, { ctn: Sprite; name?: Label }> {
  protected override showRecord({ dwBaseId, dwCount, small }: RewardItem): void {
    const { ctn, name } = this.controls;
    const item = itemOf(dwBaseId, dwCount);
    const icon = this.showIcon(ctn, item);
    if (small) icon.pos(0, 0).scale(smallScale);
    this.showName(name, item, shortName);
  }
}
