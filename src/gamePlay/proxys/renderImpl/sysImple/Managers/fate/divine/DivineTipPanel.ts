import { tishi3UI } from '#src/gamePlay/ui/fate/tishi3UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { PrivilegeType } from '../../Others/PrivilegeType';
import { Price } from '../../price/Price';
import { showPrice } from '../../price/showPrice';
import type { DivinationInfo } from './DivinationTpl';
import { DivineAct } from './DivineAct';

/** Calls a better diviner at once, a few times a day. */
export class DivineTipPanel extends ManagerBase<tishi3UI> {
  private diviner!: DivinationInfo;
  private used = 0;

  constructor() {
    super(tishi3UI, 'zhanbu.json');
  }

  showPanel(diviner: DivinationInfo, used: number): void {
    this.diviner = diviner;
    this.used = used;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnCancle: this.closeMe,
      btnConfirm: () => SysRef.divineManager.ask(DivineAct.GET_LUCK, { param: this.diviner.id }),
    });
  }

  override afterOpen(): void {
    const { labDesc, labPrice, imgPrice, labCnt } = this.view;
    const allowed = SysRef.othersManager.getVIPTimeByType(PrivilegeType.DIVINE);
    const left = Math.max(0, allowed - this.used);
    labDesc.text = `花费元宝，立即请来${this.diviner.name}`;
    showPrice(Price.coinIn(this.diviner.costFate), labPrice, imgPrice, { onlyNeeded: true });
    labCnt.text = left;
    labCnt.color = left > 0 ? textColor.good : textColor.bad;
  }
}
