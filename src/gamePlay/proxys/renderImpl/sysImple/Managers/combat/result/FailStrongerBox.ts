import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { GameAction } from '../../Others/GameAction';
import type { StrongerInfo } from '../stronger/StrongerTpl';

/** A way to become stronger; a tap leads there. */
export class FailStrongerBox extends Cell<StrongerInfo, { btnAction: Picture; labName: Label }> {
  override built(): void {
    super.built();
    this.on('click', this, this.goThere);
  }

  protected override showRecord({ res, funName }: StrongerInfo): void {
    const { btnAction, labName } = this.controls;
    btnAction.skin = ResLoader.getFullResUrl('uiAtlasClip', 'jiesuan', `${res}.png`);
    labName.text = funName;
  }

  private goThere(): void {
    if (this.dataSource) GameAction.doAction(this.dataSource.gameActionID);
  }
}
