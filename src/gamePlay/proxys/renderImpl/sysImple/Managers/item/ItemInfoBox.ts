import type { Label, RichLabel } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { IconGridNameCellL, type IconNameControls } from '../Others/runtime/IconGridNameCellL';
import { followOwned } from '../price/followOwned';

interface Controls extends IconNameControls {
  desc?: RichLabel;
  num?: Label;
  req?: Label;
  reqLev?: Label;
}

/** The head of an item's tip: icon, name, description, how many there are, the level needed. */
export class ItemInfoBox extends IconGridNameCellL<Controls> {
  private designedHeight = 0;

  protected override showRecord(item: ItemRecord): void {
    if (!item.baseInfo) QueryTools.readItemTemplate(item);
    super.showRecord(item);
    this.icon!.canOperate = false;
    this.showCount(item.dwBaseId);
    this.showLevel(item.baseInfo!.reqLev);
    this.showDesc(item.baseInfo!.desc);
  }

  private showCount(id: number): void {
    const { num } = this.controls;
    if (!num) return;
    followOwned(num, () => {
      const count = MyLogicData.data.bag.getItemCountByBaseId(id);
      num.text = count ? `拥有${count}个` : '';
    });
  }

  private showLevel(level: number): void {
    const { req, reqLev } = this.controls;
    if (req) req.visible = level > 1;
    if (!reqLev) return;
    reqLev.visible = level > 1;
    reqLev.text = level;
    reqLev.color = MyLogicData.getLevel() >= level ? textColor.goodLight : textColor.badLight;
  }

  /** The box grows with the description. */
  private showDesc(text: string): void {
    this.designedHeight ||= this.height;
    const { desc } = this.controls;
    if (!desc) return;
    desc.style.lineHeight = 30;
    desc.innerHTML = StrTools.formatHTML(text, textColor.sentence);
    this.height = Math.max(this.designedHeight, desc.y + desc.contentHeight);
  }
}
