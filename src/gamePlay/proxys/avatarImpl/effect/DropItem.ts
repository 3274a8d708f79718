/*
 * Builds the picture of a dropped item once, in the constructor: an icon centred on the pixel
 * point of its grid cell, and a name in the colour of its quality.
 */
import { Label, Sprite } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import type { DropItem as DropRecord } from '#src/gamePlay/proxys/logicImpl/materias/DropItem';
import { MapUtil } from '#src/gamePlay/proxys/mapImpl/engine/MapUtil';
import { QualityType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/QualityType';

const iconSize = 32;

/** An item that lies on the map, with its name above. */
export class DropItem extends Sprite {
  constructor({ dwCurx, dwCury, baseInfo }: DropRecord) {
    super();
    const { x, y } = MapUtil.curCfg.grid2Pix(dwCurx, dwCury);
    this.pos(x, y);
    const icon = this.addChild(new IconApe(iconFile(baseInfo), false, false, true));
    icon.size(iconSize, iconSize).pos(-iconSize / 2, -iconSize / 2);
    const name = this.addChild(new Label());
    name.fontSize = 14;
    name.stroke = 2;
    name.color = QualityType.getColor(baseInfo?.quality ?? 0);
    name.text = baseInfo?.name;
    // Comes last, since the label's size depends on font and text; the bottom edge of the name
    // lies on the item's point.
    name.pos(-name.width / 2, -name.height);
  }
}
