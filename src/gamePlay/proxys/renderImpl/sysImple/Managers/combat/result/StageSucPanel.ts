import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../../SysRef';
import { ChlgSucPanel } from './ChlgSucPanel';

/** The victory over the boss of a stage. The next one can be challenged at once. */
export class StageSucPanel extends ChlgSucPanel {
  private _chlgNext = false;

  override initPanel(): void {
    super.initPanel();
    this._back2Sys = false;
    this.onClick({ btnConfirm: this.chlgNext, btnClose: this.goBack, btnBack: this.goBack });
  }

  override afterClose(): void {
    const { stageField, funEntranceManager } = SysRef;
    const toHunt = !this._chlgNext && stageField.isOpen;
    this.stop();
    stageField.checkCloseFieldRelative(this._back2Sys);
    if (toHunt) funEntranceManager.changeUI2CombatMode();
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
    this._chlgNext = SysRef.combatInfoManager.canChlgBoss;
    SysRef.combatInfoManager.reqChlgBoss();
    this.closeMe();
  }

  private goBack(): void {
    this._chlgNext = false;
    this.closeMe();
  }
}
