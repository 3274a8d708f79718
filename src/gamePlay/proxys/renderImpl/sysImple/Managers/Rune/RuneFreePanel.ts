import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fuwenduihuanUI } from '#src/gamePlay/ui/Rune/fuwenduihuanUI';
import { SysRef } from '../../SysRef';
import { itemOf } from '../item/itemOf';
import { QualityType } from '../item/QualityType';
import { ManagerBase } from '../ManagerBase';
import { RuneCmd } from './RuneCmd';

/** Constant: the rune that the exchange brings. */
const prize = 148;

/** Exchanges rune points for a rune. */
export class RuneFreePanel extends ManagerBase<fuwenduihuanUI> {
  constructor() {
    super(fuwenduihuanUI);
  }

  override initPanel(): void {
    const { imgItem, labName, labTip } = this.view;
    const rune = TplTable.getTbl(TplType.FRUIT).getTplInfo(constantOf(prize))!;
    this.place({ free: true });
    this.onClick({ btnChange: this.exchange });
    imgItem.dataSource = itemOf(rune.dwBaseId);
    labName.text = rune.name;
    labName.color = QualityType.getColor(rune.quality);
    labTip.text = SysRef.runeManager.wishPrice;
  }

  private exchange(): void {
    this.sendRpcNotice(RuneCmd.REQ_FREE_RUNE);
    this.closeMe();
  }
}
