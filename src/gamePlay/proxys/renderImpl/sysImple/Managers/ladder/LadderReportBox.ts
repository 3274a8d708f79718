import type { Label, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { momentText } from '../Others/momentText';
import { FightType } from '../video/FightType';
import { OperType } from '../video/OperType';
import type { RoleInfoBox } from './RoleInfoBox';
import type { Report } from './reports';

export interface ReportRow extends Report {
  fight: netData.pbTiantiRecords;
  /** Opens the choice of readers beside that button. */
  share?: (button: ScaleButton) => void;
}

interface Controls {
  boxLeft: RoleInfoBox;
  boxRight: RoleInfoBox;
  labResult?: Label;
  labArrow?: Label;
  imgArrow?: Picture;
  labTime: Label;
  btnLook: ScaleButton;
  btnShare?: ScaleButton;
}

/** A kept fight of the ladder, to be watched, and if it is the player's own to be shared. */
export class LadderReportBox extends Cell<ReportRow, Controls> {
  override built(): void {
    super.built();
    const { btnLook, btnShare } = this.controls;
    btnLook.on('click', this, this.watch);
    btnShare?.on('click', this, () => this.dataSource?.share?.(btnShare));
  }

  protected override showRecord({ fight, left, right, own }: ReportRow): void {
    const { boxLeft, boxRight, labTime, labResult, labArrow, imgArrow } = this.controls;
    boxLeft.dataSource = left;
    boxRight.dataSource = right;
    labTime.text = momentText(fight.thetime);
    if (!own || !labResult || !labArrow || !imgArrow) return;
    labResult.text = own.result;
    labArrow.text = own.moved === 0 ? '不变' : Math.abs(own.moved);
    imgArrow.visible = own.moved !== 0;
    imgArrow.rotation = own.moved > 0 ? 180 : 0;
  }

  private watch(): void {
    const { recordid } = this.dataSource!.fight;
    openManager(SysRef.videoManager, (videos) => {
      videos.replay(FightType.LADDER, recordid, OperType.LADDER);
    });
  }
}
