import type { Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { doors } from '../../../doors';

interface Head {
  headid: number;
  frameid: number;
}

/** A player's portrait in its border. */
export class HeadIconBox extends Cell<Head, { head: IconApe; frame: Picture }> {
  protected override showRecord({ headid, frameid }: Head): void {
    this.controls.head.resID = doors.portraitOf?.(headid);
    doors.setPortraitBorder?.(this.controls.frame, frameid);
  }
}
