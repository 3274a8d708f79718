import type { Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import type { Card } from '../../../card/cardBase/Card';

interface Place {
  hide: boolean;
  card?: Card;
}

/** A place in a team: a hero, nobody, or somebody who is hidden. */
export class FmtGrid extends Cell<Place, { hide: Sprite; head: IconApe }> {
  protected override showRecord({ hide, card }: Place): void {
    this.controls.hide.visible = hide;
    this.controls.head.resID = iconFile(card?.Tpl);
  }
}
