import type { Label, Picture, Sprite } from '#engine';
import { numbered } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { GemInfo } from './GemTpl';

/** A stage in the column of its chapter. */
export interface GemStageRow {
  stage: GemInfo;
  /** From the foot of the column. */
  place: number;
  stars: readonly boolean[];
}

interface Controls {
  boxSpot: Sprite;
  imgSpot: Picture;
  imgPath: Sprite;
  selectBox: Sprite;
  labPass: Label;
  star0: Picture;
  star1: Picture;
  star2: Picture;
}

const right = 495;

/** A stage; the way goes from one side to the other. Without a row nothing stands there. */
export class GemStageBox extends Cell<GemStageRow, Controls> {
  protected override showRecord({ stage, place, stars }: GemStageRow): void {
    const { boxSpot, imgSpot, imgPath, selectBox, labPass } = this.controls;
    this.visible = true;
    const onRight = place % 2 === 1;
    boxSpot.x = selectBox.x = onRight ? right : 0;
    imgPath.visible = place > 0;
    imgPath.scaleX = onRight ? -1 : 1;
    imgSpot.skin = pictureOf(stage.isBoss === '1' ? 'spot_boss.png' : 'spot.png');
    labPass.text = `${stage.chapter}-${stage.pass}`;
    for (const [index, star] of numbered(this.controls, 'star').entries()) {
      star.skin = pictureOf(stars[index] ? 'img_star.png' : 'img_star2.png');
    }
  }

  protected override showNothing(): void {
    this.visible = false;
  }
}

function pictureOf(name: string): string {
  return ResLoader.getFullResUrl('uiClip', 'guanfuxuanshang', name);
}
