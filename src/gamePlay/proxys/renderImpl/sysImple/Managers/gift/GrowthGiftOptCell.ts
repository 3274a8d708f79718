/*
 * Copies a pack's hero and dot into the two controls; both come from getters that are read while
 * showRecord runs, so the controls do not follow later changes by themselves.
 */
import type { Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { PartnerItem } from '../arena/PartnerItem';
import type { GrowthPack } from './GrowthPack';
import { headOf } from './headOf';

interface Controls {
  boxHead: PartnerItem;
  imgDot: Picture;
}

/** The head of the hero whose pack can be chosen. */
export class GrowthGiftOptCell extends Cell<GrowthPack, Controls> {
  protected override showRecord({ heroId, dot }: GrowthPack): void {
    this.controls.boxHead.dataSource = headOf(heroId);
    this.controls.imgDot.visible = dot;
  }
}
