import type { Label, Sprite } from '#engine';
import { numbered } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { guardsIn } from '../card/cardBase/guardsIn';
import type { MonsterModel } from './MonsterModel';
import { PracticeTowerChaPanel } from './PracticeTowerChaPanel';
import type { TowerFloor } from './towerFloors';

interface Controls {
  btnCha: ScaleButton;
  info: ScaleButton;
  /** The storey: cleared, to be fought on, or still dark. */
  imgState: Sprite;
  imgBG: Sprite;
  imgMask: Sprite;
  labFloor: Label;
  model0: MonsterModel;
  model1: MonsterModel;
  model2: MonsterModel;
  model3: MonsterModel;
  model4: MonsterModel;
  model5: MonsterModel;
}

/** A floor of the tower with its guards. */
export class PracticeTowerItem extends Cell<TowerFloor, Controls> {
  override built(): void {
    super.built();
    const { btnCha, info } = this.controls;
    btnCha.on('click', this, this.enter);
    info.on('click', this, () => this.openFloor(true));
  }

  protected override showRecord({ index, com, maxFloor, insID }: TowerFloor): void {
    const { btnCha, imgState, imgBG, imgMask, labFloor } = this.controls;
    labFloor.text = `第${index}层`;
    imgState.visible = com;
    imgBG.visible = !com;
    imgMask.visible = maxFloor;
    btnCha.visible = !maxFloor;
    btnCha.label = com ? '扫荡' : '挑战';
    const guards = guardsIn(insID);
    for (const [place, model] of this.models.entries()) {
      model.dataSource = guards.find((guard) => guard.place === place)?.tpl ?? null;
    }
  }

  private get models(): MonsterModel[] {
    return numbered(this.controls, 'model');
  }

  private enter(): void {
    const { com, curFloor } = this.dataSource!;
    if (com || curFloor) this.openFloor(false);
    else SendMsgTools.message('请先通关前置关卡');
  }

  private openFloor(onlyView: boolean): void {
    if (this.dataSource) PracticeTowerChaPanel.getMe().showPanel(this.dataSource, onlyView);
  }
}
