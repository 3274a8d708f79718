import type { ProgressBar, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { Card } from '../card/cardBase/Card';
import type { CardGrid } from '../card/runtime/CardGrid';

interface Controls {
  boxHero: CardGrid;
  progHP: ProgressBar;
  imgDead: Sprite;
  imgHired: Sprite;
}

/** A hero or a foe, with what is left of its life. */
export class HeroInsGrid extends Cell<Card, Controls> {
  protected override showRecord(card: Card): void {
    const { boxHero, progHP, imgDead, imgHired } = this.controls;
    const { hpnow = 1, hpMax = 1, hireOnlyId = 0 } = card.ext ?? {};
    boxHero.dataSource = card;
    boxHero.gray = imgDead.visible = hpnow <= 0;
    progHP.value = Math.min(1, hpnow / hpMax);
    imgHired.visible = Number(hireOnlyId) !== 0;
  }
}
