import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../../SysRef';
import { ChlgSucPanel } from './ChlgSucPanel';

/** The victory over the boss of a stage. The next one can be challenged at once. */
export class StageSucPanel extends ChlgSucPanel {
  /** The next battle begins on the field that is still open. */
  private _chlgNext = false;

  override initPanel(): void {
    super.initPanel();
    this._back2Sys = false;
    this.onClick({ btnConfirm: this.chlgNext, btnClose: this.closeMe, btnBack: this.closeMe });
  }

  override afterClose(): void {
    const { stageField, funEntranceManager } = SysRef;
    const wasOpen = stageField.isOpen;
    const goesOn = this._chlgNext;
    this._chlgNext = false;
    this.stop();
    if (goesOn) return;
    stageField.checkCloseFieldRelative(this._back2Sys);
    if (wasOpen) funEntranceManager.changeUI2CombatMode();
  }

  /** The last stages of the chapters wait for the player. */
  protected override setTimer(): void {
    const beaten = SysRef.autoHuntingManager.stageID - 1;
    if (TplTable.getTbl(TplType.AUTO_HUTING).getTplInfo(beaten)?.jump) {
      super.setTimer();
    } else {
      this._timer.stopCount();
      this.view.labCloseCD.text = '';
    }
  }

  /** Who cannot fight yet goes on hunting; the server says what is missing. */
  private chlgNext(): void {
    const { combatInfoManager: hud } = SysRef;
    this._chlgNext = hud.canChlgBoss && !hud.asksForLineUp;
    if (this._chlgNext) hud.hideWLoading = true;
    this.closeMe();
    hud.reqChlgBoss();
  }
}
