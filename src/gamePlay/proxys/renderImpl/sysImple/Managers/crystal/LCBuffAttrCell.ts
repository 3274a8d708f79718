/*
 * Draws one attribute of the star bonus, with the stars' share in brackets behind the value. That
 * share is blank at 0, and its place follows from the measured width of the value, so the value's
 * text must be set first.
 */
import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { AttrType } from '../attr/AttrType';

/** An attribute of the star bonus, and what stars add to it. */
export interface BuffAttr {
  type: number;
  value: number;
  /**
   * Not contained in value; whoever needs the full gain adds the two.
   */
  added: number;
}

interface Controls {
  imgIcon: Picture;
  labName: Label;
  labAttr: Label;
  labAdded: Label;
}

export class LCBuffAttrCell extends Cell<BuffAttr, Controls> {
  protected override showRecord({ type, value, added }: BuffAttr): void {
    const { imgIcon, labName, labAttr, labAdded } = this.controls;
    imgIcon.skin = AttrType.getSimbolRes(type);
    labName.text = AttrType.toName(type, false);
    labAttr.text = AttrType.toStr(type, value);
    labAdded.text = added > 0 ? `(+${AttrType.toStr(type, added)})` : '';
    labAdded.x = labAttr.x + labAttr.textWidth + 6;
  }
}
