/*
 * Draws one record of the guide in a list cell and, on a click of its button, runs the action
 * whose number the record holds.
 */
import type { Label } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { GameAction } from '../../Others/GameAction';
import type { BeStrongInfo } from './BeStrongTpl';

interface Controls {
  labName: Label;
  labDesc: Label;
  imgIcon: IconApe;
  btnGo: ScaleButton;
}

/** An entry of the guide to growth. */
export class LeftBox extends Cell<BeStrongInfo, Controls> {
  override built(): void {
    super.built();
    this.controls.btnGo.on('click', this, this.goThere);
  }

  protected override showRecord({ name, desc, res }: BeStrongInfo): void {
    const { labName, labDesc, imgIcon } = this.controls;
    labName.text = name;
    labDesc.text = desc;
    imgIcon.resID = res;
  }

  private goThere(): void {
    // The record is read at the click, so one listener serves whatever record the cell holds by
    // then; a cell without one does nothing.
    if (this.dataSource) GameAction.doAction(this.dataSource.gameactionID);
  }
}
