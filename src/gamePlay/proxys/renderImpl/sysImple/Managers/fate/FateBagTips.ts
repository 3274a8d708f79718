import { yunshitips3UI } from '#src/gamePlay/ui/fate/yunshitips3UI';
import { openDoor } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';

/** The bag of fortunes, without a hero who would wear them. */
export class FateBagTips extends ManagerBase<yunshitips3UI> {
  constructor() {
    super(yunshitips3UI, 'zhanbu.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnWear: this.showWearer });
    RDBinder.bindRD(this.view.imgTipWear, RDType.FATE_TAB);
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  renderPanel(): void {
    const { listBag, labSize, imgNil, btnWear } = this.view;
    const { list, maxsize } = SysRef.fateManager.BagInfo;
    listBag.array = list;
    labSize.text = `${list.length}/${maxsize}`;
    imgNil.visible = list.length === 0;
    btnWear.visible = SysRef.fateManager.wearer !== undefined;
  }

  private showWearer(): void {
    const { wearer } = SysRef.fateManager;
    if (wearer) openDoor('openHero', wearer);
  }
}
