import type { Label } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { openManager } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { minuteText } from '../../Others/momentText';
import { FightType } from '../../video/FightType';
import { OperType } from '../../video/OperType';
import type { KRFightRcdPlayerCell } from './KRFightRcdPlayerCell';

interface Controls {
  labChlgT: Label;
  labRound: Label;
  boxLeft: KRFightRcdPlayerCell;
  boxRight: KRFightRcdPlayerCell;
  btnFightRcd: ScaleButton;
}

/** How a fight went, with both teams. */
export class KRFightRcdCell extends Cell<netData.pbFightBriefing, Controls> {
  override built(): void {
    super.built();
    this.controls.btnFightRcd.on('click', this, this.watch);
  }

  protected override showRecord(briefing: netData.pbFightBriefing): void {
    const { labChlgT, labRound, boxLeft, boxRight } = this.controls;
    const { timetick, rounds, roundsmax, leftPlayer, rightPlayer, winside } = briefing;
    const leftWon = winside === 0;
    labChlgT.text = minuteText(timetick);
    labRound.text = `战斗回合：${rounds}/${roundsmax}`;
    boxLeft.dataSource = leftPlayer && { ...leftPlayer, bWin: leftWon };
    boxRight.dataSource = rightPlayer && { ...rightPlayer, bWin: !leftWon };
  }

  private watch(): void {
    const { fightindex } = this.dataSource!;
    openManager(SysRef.videoManager, (videos) => {
      videos.replay(FightType.KINGS_ROAD, fightindex, OperType.KINGROAD);
    });
  }
}
