import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../../SysRef';
import { canTake, type EventEntry, takeEntry } from '../shared/entries';

interface Controls {
  btnRwd: Picture;
  imgTipRwd: Picture;
  /** The purchases of the whole server that it needs. */
  labCnt: Label;
}

/** A reward for everybody who has bought a pack, once enough others have. */
export class GiftBox extends Cell<EventEntry, Controls> {
  override built(): void {
    super.built();
    this.controls.btnRwd.on('click', this, this.takeOrShow);
  }

  protected override showRecord(step: EventEntry): void {
    const { btnRwd, imgTipRwd, labCnt } = this.controls;
    const picture = step.hasGet ? 'img_box1.png' : 'img_box.png';
    btnRwd.skin = ResLoader.getFullResUrl('uiACBase', picture);
    imgTipRwd.visible = canTake(step);
    labCnt.text = step.tpl.param1;
  }

  private takeOrShow(): void {
    const step = this.dataSource!;
    if (canTake(step)) takeEntry(step.tpl);
    else SysRef.allGift.showRwd(step);
  }
}
