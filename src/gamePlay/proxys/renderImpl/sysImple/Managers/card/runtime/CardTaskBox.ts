import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { StarTask } from '../star/StarTask';
import { StarTaskPanel } from '../star/StarTaskPanel';

interface Controls {
  imgBG: Sprite;
  labTask: Label;
  imgDone: Sprite;
  imgTip: Sprite;
}

/** A task on the way to a star; it is grey when it is done. */
export class CardTaskBox extends Cell<StarTask, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.open);
  }

  protected override showRecord({ index, done, tip }: StarTask): void {
    const { imgBG, labTask, imgDone, imgTip } = this.controls;
    imgBG.gray = done;
    imgDone.visible = done;
    imgTip.visible = tip;
    labTask.text = `任务${index + 1}`;
  }

  private open(): void {
    if (this.dataSource) StarTaskPanel.getMe().showMe(this.dataSource);
  }
}
