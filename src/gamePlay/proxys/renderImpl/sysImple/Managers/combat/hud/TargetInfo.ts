import type { zhandou3UI } from '#src/gamePlay/ui/combat/zhandou3UI';
import { SysRef } from '../../../SysRef';
import { MapActType } from '../../Others/MapActType';
import { MapSwitchTool } from '../../Others/MapSwitchTool';

/** The enemy whose hit points stand at the edge of the screen, and the damage to it. */
export class TargetInfo {
  private _curHP = 0;
  private _totalHP = 0;

  /** Hit points of the boss of the clan, in percent. */
  private _clanBossHP = 0;

  private view: zhandou3UI | null = null;

  init(view: zhandou3UI): void {
    this.view = view;
    this.renderHP();
    this.renderTotalDmg();
  }

  update(current: number, total: number): void {
    this._curHP = current;
    this._totalHP = total;
    this.renderHP();
  }

  updateClanBoss(percent: number): void {
    this._clanBossHP = percent;
    if (MapSwitchTool.isInAct(MapActType.CLAN_BOSS)) this.renderHP();
  }

  /** More than the target has is not counted. */
  renderTotalDmg(): void {
    const { curField } = SysRef.combatChlgManager;
    if (this.view && curField) {
      this.view.labDmg.text = Math.min(this._totalHP, curField.totalDmg);
    }
  }

  private renderHP(): void {
    if (!this.view) return;
    const { labTargetHP, progTargetHP } = this.view;
    const ofClan = MapSwitchTool.isInAct(MapActType.CLAN_BOSS);
    labTargetHP.text = ofClan ? `${this._clanBossHP}%` : `${this._curHP}/${this._totalHP}`;
    progTargetHP.value = ofClan ? this._clanBossHP / 100 : this._curHP / this._totalHP;
  }
}
