/*
 * Announces a newly woken skin in the layout that RelicActedTip also uses, here with a picture and
 * another title. Enter through showActived: it stores the skin before opening, and afterOpen reads
 * it.
 */
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { shenqijihuotishiUI } from '#src/gamePlay/ui/relic/shenqijihuotishiUI';
import { ManagerBase } from '../ManagerBase';
import type { RelicFashionInfo } from './RelicFashionTpl';

/** The player has another skin for relics. */
export class RelicFashionActPanel extends ManagerBase<shenqijihuotishiUI> {
  private skin!: RelicFashionInfo;

  constructor() {
    super(shenqijihuotishiUI, 'shenqi.json', false);
  }

  showActived(skin: RelicFashionInfo): void {
    this.skin = skin;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.labTitle.text = '已激活皮肤';
  }

  override afterOpen(): void {
    const { imgPic, listAttr } = this.view;
    const { pic, attr } = this.skin;
    imgPic.resID = pictureFile(pic);
    // One attribute gets a single column; three get min(3, 2) = 2.
    listAttr.columns = Math.min(attr.length, 2);
    listAttr.array = attr;
  }
}
