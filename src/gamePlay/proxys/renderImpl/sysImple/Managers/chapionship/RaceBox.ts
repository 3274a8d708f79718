import type { Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { CardCamp } from '../card/type/CardCamp';
import { QualityType } from '../item/QualityType';
import type { Unit } from './sides';

/** A slot of a line-up; nothing is seen of an empty one. */
export class RaceBox extends Cell<
  Unit,
  { imgHead: IconApe; imgType: Picture; imgQuality: Picture }
> {
  protected override showRecord({ icon, camp, quality }: Unit): void {
    const { imgHead, imgType, imgQuality } = this.controls;
    this.visible = true;
    imgHead.resID = `${icon}.png`;
    imgType.skin = baseUI(CardCamp.getFlagRes(camp));
    imgQuality.skin = baseUI(QualityType.getHeadIcon(quality));
  }

  protected override showNothing(): void {
    this.visible = false;
  }
}

const baseUI = (name: string) => name && ResLoader.getFullResUrl('uiACBase', name);
