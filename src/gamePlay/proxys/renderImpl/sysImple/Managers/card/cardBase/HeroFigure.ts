import type { Box } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import type { PlayerUIRole } from '#src/gamePlay/proxys/avatarImpl/role/PlayerUIRole';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { SysRef } from '../../../SysRef';
import { EventSoundRes } from '../../sound/EventSoundRes';

const bored = 'bored';
const strike = 'attack';

/** Rises from the ground where strength grows. */
const growth = '20000502';

/** The figure of the shown hero, which answers to taps and to its own growth. */
export class HeroFigure {
  private figure: PlayerUIRole | null = null;
  private model: string | number | null = null;

  /** The figure stands on the zero point of the box. */
  constructor(private readonly box: Box) {}

  /** Without a model nobody stands there. */
  show(model: string | number | null): void {
    if (model === this.model) return;
    this.figure?.dispose();
    this.model = model;
    this.figure = ModelType.getPanelFigure(model);
    if (this.figure) this.box.addChild(this.figure);
  }

  /** From the feet to the top of the head, as it stands in its box. */
  get height(): number {
    return (this.figure?.bodyHeight ?? 0) * this.box.scaleY;
  }

  /** Somebody has tapped on it. */
  stir(): void {
    if (this.figure && this.figure.doll.motion !== bored) this.figure.gotoAndPlay(false, bored);
  }

  /** It has become stronger. */
  cheer(): void {
    if (!this.figure) return;
    this.figure.gotoAndPlay(false, strike);
    SysRef.soundCtrl?.playEffectSound(EventSoundRes.LEVEL_UP);
    ResGetTools.playSkEffect(this.box, growth);
  }
}
