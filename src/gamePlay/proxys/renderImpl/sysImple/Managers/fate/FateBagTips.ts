import { yunshitips3UI } from '#src/gamePlay/ui/fate/yunshitips3UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';

/** The bag of fortunes, without a hero who would wear them. */
export class FateBagTips extends ManagerBase<yunshitips3UI> {
  constructor() {
    super(yunshitips3UI, 'zhanbu.json');
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  renderPanel(): void {
    const { listBag, labSize, imgNil } = this.view;
    const { list, maxsize } = SysRef.fateManager.BagInfo;
    listBag.array = list;
    labSize.text = `${list.length}/${maxsize}`;
    imgNil.visible = list.length === 0;
  }
}
