import type { Label, List, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { CardTool } from '../../../card/cardBase/CardTool';
import type { FlatCardGrid } from '../../../card/runtime/FlatCardGrid';
import { showStatistics } from '../../../combat/shared/showStatistics';
import { momentText } from '../../../Others/momentText';
import { CSArenaField } from '../CSArenaField';
import { verdictOf } from './verdictOf';

interface KeptFight {
  info: netData.pbFightResult;
  /** Its number in the series, from 1. */
  id: number;
  /** In seconds. */
  time: number;
}

interface Controls {
  labNum1: Label;
  labNum2: Label;
  imgRes1: Picture;
  imgRes2: Picture;
  labRound: Label;
  labCP1: Label;
  labCP2: Label;
  labTime: Label;
  listFmt1: List<FlatCardGrid>;
  listFmt2: List<FlatCardGrid>;
  btnPlay: ScaleButton;
  btnData: ScaleButton;
}

const mostRounds = 15;
const fought = 1;
/** A battle of a kept series, to be watched or read of. */
export class RecordBox extends Cell<KeptFight, Controls> {
  override built(): void {
    super.built();
    this.controls.btnPlay.on('click', this, this.play);
    this.controls.btnData.on('click', this, () => showStatistics(this.dataSource!.info));
  }

  protected override showRecord({ info, id, time }: KeptFight): void {
    const { controls } = this;
    for (const label of [controls.labNum1, controls.labNum2]) label.text = `队伍${id}`;
    for (const label of [controls.labCP1, controls.labCP2]) label.text = '';
    controls.imgRes1.skin = verdictOf(info.win);
    controls.imgRes2.skin = verdictOf(!info.win);
    controls.labRound.text = `${info.rounds.length}/${mostRounds}回合`;
    controls.labTime.text = time ? momentText(time) : '';
    controls.listFmt1.array = teamOf(info, true);
    controls.listFmt2.array = teamOf(info, false);
  }

  private play(): void {
    const { info: fightresult, id } = this.dataSource!;
    CSArenaField.getMe().playRec([{ resulttype: fought, fightresult }], null, id);
  }
}

/** Relics have no place. */
function teamOf({ carobjs }: netData.pbFightResult, isLeft: boolean) {
  const team = carobjs.filter((one) => one.isplayerteam === isLeft && one.cardpos !== -1);
  return team.map(({ cardid, cardlev }) => CardTool.genCard(cardid, cardlev));
}
