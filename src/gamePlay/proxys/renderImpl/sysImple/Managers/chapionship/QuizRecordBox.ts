import type { Label, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { askRecord } from './askRecord';
import { outcomeOf } from './bets';
import { PeriodType } from './PeriodType';

interface Controls {
  labType: Label;
  imgAttackHead: IconApe;
  imgEnemyHead: IconApe;
  labAttackName: Label;
  labEnemyName: Label;
  imgAttackWin: Picture;
  imgEnemyWin: Picture;
  border: Picture;
  rivalBorder: Picture;
  labChangeState: Label;
  labChangeCnt: Label;
  btnLook: ScaleButton;
}

const payoutRate = 100;

/** A bet with its fight and what has come of it. */
export class QuizRecordBox extends Cell<netData.pbClBetTotalSingle, Controls> {
  override built(): void {
    super.built();
    this.controls.btnLook.on('click', this, () => {
      const fight = this.dataSource?.fightinfo;
      if (fight?.fightid) askRecord(fight.fightid);
    });
  }

  protected override showRecord(bet: netData.pbClBetTotalSingle): void {
    const { controls } = this;
    const { othersManager } = SysRef;
    const { betinfo, fightinfo } = bet;
    const fight = fightinfo!;
    const { state, count, good } = outcomeOf(bet, constantOf(payoutRate));
    controls.labType.text = PeriodType.getRound(betinfo!.period, betinfo!.round);
    controls.imgAttackHead.resID = FeatureTool.getIcon(fight.attackerHeadId, fight.attackersex);
    controls.imgEnemyHead.resID = FeatureTool.getIcon(fight.enemyHeadId, fight.enemysex);
    controls.labAttackName.text = othersManager.getPlatformName(fight.attackername);
    controls.labEnemyName.text = othersManager.getPlatformName(fight.enemyname);
    controls.imgAttackWin.visible = fight.winside === 0;
    controls.imgEnemyWin.visible = fight.winside === 1;
    showBorder(controls.border, fight.attackBotId, fight.attackerheadframe);
    showBorder(controls.rivalBorder, fight.enemyBotId, fight.enemyheadframe);
    controls.labChangeState.text = state;
    controls.labChangeCnt.text = count;
    for (const label of [controls.labChangeState, controls.labChangeCnt]) {
      label.color = good ? textColor.good : textColor.bad;
    }
  }
}

function showBorder(border: Picture, robot: number, id: number): void {
  if (robot) SysRef.othersManager.setBotPortBorder(border, robot);
  else FeatureTool.setCosPortBorder(border, id);
}
