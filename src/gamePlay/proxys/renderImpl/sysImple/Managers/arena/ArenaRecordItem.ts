import type { Label, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { momentText } from '../Others/momentText';
import { FightType } from '../video/FightType';
import { OperType } from '../video/OperType';
import type { FighterBox } from './FighterBox';
import { endedWell, fightersOf, pointsOf, resultOf } from './fightLog';

interface Controls {
  /** The attacker and the defender, whichever of them is the player. */
  boxMyInfo: FighterBox;
  boxRivalInfo: FighterBox;
  labState: Label;
  labYear: Label;
  labArrow: Label;
  imgScore: Picture;
  btnLook: ScaleButton;
}

/** A fight of the player, which can be watched. */
export class ArenaRecordItem extends Cell<netData.pbRaceFightLog, Controls> {
  override built(): void {
    super.built();
    this.controls.btnLook.on('click', this, this.watch);
  }

  protected override showRecord(log: netData.pbRaceFightLog): void {
    const { boxMyInfo, boxRivalInfo, labState, labYear, labArrow, imgScore } = this.controls;
    [boxMyInfo.dataSource, boxRivalInfo.dataSource] = fightersOf(log);
    const isGood = endedWell(log);
    labYear.text = momentText(log.thetime);
    labState.text = resultOf(log);
    labArrow.text = pointsOf(log);
    labState.color = isGood ? textColor.jade : textColor.badLight;
    labArrow.color = isGood ? textColor.jade : textColor.badLight;
    imgScore.visible = log.changepoing !== 0;
  }

  private watch(): void {
    const { fightindex } = this.dataSource!;
    openManager(SysRef.videoManager, (videos) => {
      videos.replay(FightType.ARENA, fightindex, OperType.ARENA);
    });
  }
}
