import type { Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';

interface MedalInfo {
  id: number;
  /** The relic before it still sleeps. */
  locked: boolean;
  chosen: boolean;
}

/** A relic in the strip of the relic screen. */
export class RelicMedal extends Cell<MedalInfo, { relic: IconApe; selectBox: Sprite }> {
  protected override showRecord({ id, locked, chosen }: MedalInfo): void {
    const { relic, selectBox } = this.controls;
    relic.resID = `img_shenqi${id}.png`;
    relic.gray = locked;
    selectBox.visible = chosen;
  }
}
