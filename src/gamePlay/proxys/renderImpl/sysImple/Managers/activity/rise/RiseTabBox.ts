import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import type { ActivityMainInfo } from '../tpl/ActivityMainTpl';

/** A day of the climbing plan. */
export interface PlanDay {
  tpl: ActivityMainInfo;
  /** It has begun. */
  open: boolean;
  /** Something waits in it. */
  tip: boolean;
}

interface Controls {
  res: EditorImg;
  /** The picture of the selected day. */
  selectBox: EditorImg;
  day: Label;
  imgTip: Picture;
}

/** The tab of a day. */
export class RiseTabBox extends Cell<PlanDay, Controls> {
  protected override showRecord({ tpl, open, tip }: PlanDay): void {
    const { res, selectBox, day, imgTip } = this.controls;
    res.resID = tpl.btnRes;
    selectBox.resID = tpl.btnRes2;
    day.text = tpl.name;
    imgTip.visible = tip;
    this.gray = !open;
  }
}
