import type { Label, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { momentText } from '../../../Others/momentText';
import { sideOf } from '../ringPeople';
import { RecTip } from '../tips/RecTip';
import { verdictOf } from './verdictOf';

interface Controls {
  name1: Label;
  name2: Label;
  head1: IconApe;
  head2: IconApe;
  pt1: Label;
  pt2: Label;
  res1: Picture;
  res2: Picture;
  arrow1: Picture;
  arrow2: Picture;
  time: Label;
  detail: ScaleButton;
}

/** A kept series in the ring: the challenger on the left, the defender on the right. */
export class RecordCell extends Cell<netData.pbLeiTaiFightRec, Controls> {
  override built(): void {
    super.built();
    this.controls.detail.on('click', this, () => RecTip.getMe().open(this.dataSource!));
  }

  protected override showRecord({
    player1,
    player2,
    win,
    thetime,
  }: netData.pbLeiTaiFightRec): void {
    const { name1, name2, head1, head2, pt1, pt2, time, ...pictures } = this.controls;
    const [left, right] = [sideOf(player1), sideOf(player2)];
    name1.text = left.name;
    name2.text = right.name;
    head1.resID = left.head;
    head2.resID = right.head;
    pt1.text = left.points;
    pt2.text = right.points;
    pictures.res1.skin = verdictOf(win);
    pictures.res2.skin = verdictOf(!win);
    pictures.arrow1.skin = win ? ResLoader.getFullResUrl('uiACBase', 'upjiantou.png') : '';
    pictures.arrow2.skin = win ? ResLoader.getFullResUrl('uiACBase', 'downjiantou.png') : '';
    time.text = momentText(thetime);
  }
}
