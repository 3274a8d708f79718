/*
 * Turns the two ids of a record into pictures: the head gets the icon found for `headid`, and the
 * frame picture is handed over with `frameid` to be given its border.
 */
import type { Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { FeatureTool } from '../../feature/shared/FeatureTool';

interface Head {
  headid: number;
  frameid: number;
}

/** A player's portrait in its border. */
export class HeadIconBox extends Cell<Head, { head: IconApe; frame: Picture }> {
  protected override showRecord({ headid, frameid }: Head): void {
    this.controls.head.resID = FeatureTool.getIcon(headid);
    FeatureTool.setCosPortBorder(this.controls.frame, frameid);
  }
}
