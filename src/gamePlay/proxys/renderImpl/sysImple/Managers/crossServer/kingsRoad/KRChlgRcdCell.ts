import type { Label } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../../SysRef';
import { minuteText } from '../../Others/momentText';
import type { KRChlgRcdPlayerCell } from './KRChlgRcdPlayerCell';
import { KROperType } from './KROperType';

interface Controls {
  labChlgT: Label;
  boxLeft: KRChlgRcdPlayerCell;
  boxRight: KRChlgRcdPlayerCell;
  btnDetail: ScaleButton;
}

/** A fight of the records, which leads to its details. */
export class KRChlgRcdCell extends Cell<netData.stDwrBattleLogDetail, Controls> {
  override built(): void {
    super.built();
    this.controls.btnDetail.on('click', this, this.askForDetails);
  }

  protected override showRecord({ dwTime, left, right }: netData.stDwrBattleLogDetail): void {
    this.controls.labChlgT.text = minuteText(dwTime);
    this.controls.boxLeft.dataSource = left;
    this.controls.boxRight.dataSource = right;
  }

  private askForDetails(): void {
    SysRef.krManager.sendOper(KROperType.CHLG_SUM_INFO, this.dataSource!.fightId);
  }
}
