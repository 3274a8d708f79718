import type { ProgressBar, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import type { FlatCardGrid } from '../../card/runtime/FlatCardGrid';
import { stands, type Trooper } from './Trooper';

interface Controls {
  imgBg: FlatCardGrid;
  imgDead: Sprite;
  imgHPBg: Sprite;
  progHP: ProgressBar;
}

/** One of the party, with what is left of its life. */
export class FRiftFellowStateCell extends Cell<Trooper, Controls> {
  /** Whom the cell has shown last, and with how much life: whoever is healed shines. */
  private last: Trooper | null = null;

  protected override showRecord(trooper: Trooper): void {
    const { imgBg, imgDead, imgHPBg, progHP } = this.controls;
    const { onlyID, card, life } = trooper;
    const alive = stands(trooper);
    imgBg.visible = true;
    imgBg.dataSource = card;
    imgBg.alpha = alive ? 1 : 0.5;
    imgDead.visible = !alive;
    imgHPBg.visible = alive;
    progHP.value = life / 10_000;
    if (this.stage && this.last?.onlyID === onlyID && life > this.last.life) {
      ResGetTools.playSkEffect(imgBg, healed);
    }
    this.last = trooper;
  }

  protected override showNothing(): void {
    const { imgBg, imgDead, imgHPBg } = this.controls;
    this.last = null;
    imgBg.visible = false;
    imgDead.visible = false;
    imgHPBg.visible = false;
  }
}

const healed = '20006';
