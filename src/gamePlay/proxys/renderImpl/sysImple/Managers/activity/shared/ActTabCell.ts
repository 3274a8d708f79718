import type { Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import type { ActivityMainInfo } from '../tpl/ActivityMainTpl';

/** The tab of an event. */
export interface ActTab {
  tpl: ActivityMainInfo;
  dot: boolean;
}

interface Controls {
  icon: EditorImg;
  dot: Picture;
}

/** A tab with its picture and its red dot. */
export class ActTabCell extends Cell<ActTab, Controls> {
  protected override showRecord({ tpl, dot }: ActTab): void {
    this.controls.icon.resID = tpl.btnRes;
    this.controls.dot.visible = dot;
  }
}
