import type { Box, Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { PlayerUIRole } from '#src/gamePlay/proxys/avatarImpl/role/PlayerUIRole';
import { FeatureTool } from '../../feature/shared/FeatureTool';

interface TopPlayer extends netData.stDwrTopRankDetail {
  /** Of the place, 0 for none. */
  title: number;
}

/** One of the best of a season on the pedestal, under the title of the place. */
export class KRTopPlayerCell extends Cell<
  TopPlayer,
  { boxModel: Box; labCP: Label; labName: Label }
> {
  private figure: PlayerUIRole | null = null;

  protected override showRecord({ szName, nBodyId, scoreVal, title }: TopPlayer): void {
    const { boxModel, labCP, labName } = this.controls;
    this.release();
    this.figure = FeatureTool.getCosUIModel(nBodyId);
    this.figure?.changeTitle(title);
    if (this.figure) boxModel.addChild(this.figure);
    labCP.text = `战斗力：${StrTools.getShortStr(scoreVal)}`;
    labName.text = szName;
  }

  protected override showNothing(): void {
    this.release();
    this.controls.labCP.text = '';
    this.controls.labName.text = '虚位以待';
  }

  private release(): void {
    this.figure?.dispose();
    this.figure = null;
  }
}
