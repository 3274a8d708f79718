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
  btnRevenge: ScaleButton;
}

/** A fight of the player: it can be watched, and a lost one fought again. */
export class ArenaRecordItem extends Cell<netData.pbRaceFightLog, Controls> {
  override built(): void {
    super.built();
    const { btnLook, btnRevenge } = this.controls;
    btnLook.on('click', this, this.watch);
    btnRevenge.on('click', this, this.takeRevenge);
  }

  protected override showRecord(log: netData.pbRaceFightLog): void {
    const { boxMyInfo, boxRivalInfo, labState, labYear, labArrow, ...more } = this.controls;
    [boxMyInfo.dataSource, boxRivalInfo.dataSource] = fightersOf(log);
    const isGood = endedWell(log);
    labYear.text = momentText(log.thetime);
    labState.text = resultOf(log);
    labArrow.text = pointsOf(log);
    labState.color = isGood ? textColor.jade : textColor.badLight;
    labArrow.color = isGood ? textColor.jade : textColor.badLight;
    more.imgScore.visible = log.changepoing !== 0;
    more.btnRevenge.visible = !isGood;
  }

  private watch(): void {
    const { fightindex } = this.dataSource!;
    openManager(SysRef.videoManager, (videos) => {
      videos.replay(FightType.ARENA, fightindex, OperType.ARENA);
    });
  }

  private takeRevenge(): void {
    const { targetname: name, targetonlyid: onlyid, targetbotid: botid } = this.dataSource!;
    SysRef.arenaManager.challenge({ name, onlyid, botid });
  }
}
