import { create, type Label, type Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { UITools } from '#src/game/bry/render/sysTools/utils/UITools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { IconGrid } from '../../grid/IconGrid';
import { itemOf } from '../../item/itemOf';
import { QualityType } from '../../item/QualityType';
import { shortName } from '../../item/shortName';

const smallScale = 52 / 74;

interface RewardItem extends ItemRecord {
  small?: boolean;
}

/** An item of a reward: its icon with the count, and its name as far as there is room. */
export class IconGridNameCell extends Cell<RewardItem, { ctn: Sprite; name?: Label }> {
  private icon: IconGrid | null = null;

  protected override showRecord(item: RewardItem): void {
    if (this.icon?.info.dwBaseId === item.dwBaseId) {
      this.icon.updateCount(item.dwCount);
      return;
    }
    this.icon?.destroy();
    this.icon = this.makeIcon(item);
    const { name } = this.controls;
    const { baseInfo } = this.icon.info;
    if (!name) return;
    name.text = baseInfo && shortName(baseInfo.name);
    if (baseInfo) name.color = QualityType.getColor(baseInfo.quality);
  }

  private makeIcon({ dwBaseId, dwCount, small }: RewardItem): IconGrid {
    const icon = create(IconGrid, itemOf(dwBaseId, dwCount));
    if (small) this.controls.ctn.addChild(icon).scale(smallScale);
    else UITools.addIcon(this.controls.ctn, icon);
    return icon;
  }
}
