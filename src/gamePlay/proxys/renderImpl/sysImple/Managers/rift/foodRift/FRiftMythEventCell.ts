import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { Price } from '../../price/Price';
import type { FRiftTask } from './FRiftTaskTpl';

interface Controls {
  labContent: Label;
  boxCost: Sprite;
  imgCost: IconApe;
  labCost: Label;
}

/** Something that the player can do in an encounter, with its price. */
export class FRiftMythEventCell extends Cell<FRiftTask, Controls> {
  protected override showRecord({ answer, cost }: FRiftTask): void {
    const { labContent, boxCost, imgCost, labCost } = this.controls;
    const price = Price.coinIn(cost);
    labContent.text = answer;
    labContent.y = price ? 16 : 30;
    boxCost.visible = !!price;
    labCost.text = price ? `需要消耗 ${price.needed}` : '';
    imgCost.resID = price?.icon;
  }
}
