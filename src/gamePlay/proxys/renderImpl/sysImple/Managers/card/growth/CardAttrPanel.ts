/*
 * Fills a tip with the attributes handed to it: base ones go to one list, the rest to a second,
 * and their combat power is written as a short number.
 */
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { shuxingUI } from '#src/gamePlay/ui/card/shuxingUI';
import { AttrType } from '../../attr/AttrType';
import { TipsBase } from '../../tips/TipsBase';

/** All attributes of a hero, and the combat power that they make. */
export class CardAttrPanel extends TipsBase<{ attr: readonly AttrEntry[] }, shuxingUI> {
  constructor() {
    super(shuxingUI, '', false);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { listBaseAttr, listAttr, labCP, boxTitle, boxAttr } = this.view;
    const { attr } = this._info;
    const rounded = attr.map(({ type, value }) => ({ type, value: Math.round(value) }));
    const isBase = ({ type }: AttrEntry) => AttrType.BASE_ATTRS.includes(type);
    listBaseAttr.array = rounded.filter(isBase);
    listAttr.array = rounded.filter((one) => !isBase(one));
    // With base attributes alone the second list is empty, so its title and box are hidden
    // together.
    boxTitle.visible = boxAttr.visible = listAttr.array.length > 0;
    // The power is reckoned from the exact values, not from the rounded ones of the lists.
    labCP.text = StrTools.getShortStr(AttrType.getCPByAttrs(attr));
  }
}
