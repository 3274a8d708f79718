import type { Box, Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { HeroFigure } from '../card/cardBase/HeroFigure';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { nobody } from './robots';

/** One of the first three places, and the player who holds it. */
export interface HeroPlace {
  /** The picture of the title that belongs to the place. */
  title: string;
  hero?: netData.stSimpleDisplayInfo;
}

interface Controls {
  labName: Label;
  labClan: Label;
  model: Box;
  imgTitle: IconApe;
}

/** One of the first three in the hall of heroes. */
export class DazenTop3Box extends Cell<HeroPlace, Controls> {
  private figure!: HeroFigure;

  override built(): void {
    super.built();
    this.figure = new HeroFigure(this.controls.model);
  }

  protected override showRecord({ title, hero }: HeroPlace): void {
    const { labName, labClan, imgTitle } = this.controls;
    imgTitle.resID = title;
    labName.text = hero?.myname ?? nobody;
    labClan.text = hero?.clanname ?? '';
    this.figure.show(hero ? FeatureTool.getCosUIModelID(hero.bodyId, hero.sex) : null);
  }
}
