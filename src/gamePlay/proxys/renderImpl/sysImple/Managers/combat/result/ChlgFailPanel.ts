import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { jiesuan1UI } from '#src/gamePlay/ui/combat/jiesuan1UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { GameAction } from '../../Others/GameAction';
import { MapActType } from '../../Others/MapActType';
import { EventSoundRes } from '../../sound/EventSoundRes';
import { BattleResult } from '../shared/BattleResult';
import type { StrongerInfo } from '../stronger/StrongerTpl';
import { battleName, battleRow } from './battleRow';
import { slamIn } from './resultEffects';

const closeTime = 10_000;

const mostWays = 4;
const cell = { width: 93, space: 5 };

/** A lost battle, and what makes the heroes stronger. */
export class ChlgFailPanel extends ManagerBase<jiesuan1UI> {
  private _insID = -1;

  /** Whether the feature that started the battle opens; the choice stays for the next time. */
  private _back2Sys = false;

  /** The trial has ended with the day: nobody was defeated. */
  private _isPassDay = false;

  private _tpls: StrongerInfo[] = [];
  private readonly result = new BattleResult(this, () => this.view.labRestT4Close);

  constructor() {
    super(jiesuan1UI, 'jiesuan.json');
  }

  showPanel(mapActType: number, insID = -1): void {
    this.result.open(mapActType, () => {
      this._insID = insID;
    });
  }

  endlessPassDay(insID: number): void {
    this.result.open(MapActType.ENDLESS_PRACTICE, () => {
      this._insID = insID;
      this._isPassDay = true;
    });
  }

  override initPanel(): void {
    this.place({ free: true, noTween: true });
    this._tpls = TplTable.getTbl(TplType.STRONGER).getTplUnits();
    this._tpls.sort((a, b) => a.order - b.order);
    this.onClick({
      btnConfirm: () => this.leave(false),
      btnBack2Sys: () => this.leave(true),
      btnStatistics: () => this.result.showStatistics(),
    });
  }

  override afterOpen(): void {
    this.result.closeIn(closeTime);
    SysRef.soundCtrl.playEffectSound(EventSoundRes.FAILED);
    this.renderPanel();
    slamIn(this.view.imgTitle);
  }

  override afterClose(): void {
    const { kind } = this.result;
    const field = SysRef.combatChlgManager.getFieldByType(kind);
    const goesOn = field?.isOpen || field?.isLeft === false;
    this.result.leave(this._back2Sys);
    if (kind === MapActType.CHAPTER && goesOn) SysRef.stageField.hunt();
  }

  private leave(back2Sys: boolean): void {
    this._back2Sys = back2Sys;
    if (back2Sys) this.result.goBack();
    else this.closeMe();
  }

  private renderPanel(): void {
    const { btnStatistics, labMapType, listStronger } = this.view;
    const row = battleRow(this._insID);
    btnStatistics.visible = row?.mapActType !== MapActType.GEM_RIFT;
    labMapType.text = row ? `当前战斗：${battleName(row)}` : '';
    const isPassDay = this._isPassDay;
    this._isPassDay = false;
    this.view.labWays.text = isPassDay ? '新的一天开始了，试炼已重置' : '试试这些，再来一战';
    const ways = isPassDay ? [] : this._tpls.filter(isOpen).slice(0, mostWays);
    listStronger.width = Math.max(ways.length * (cell.width + cell.space) - cell.space, 0);
    listStronger.array = ways;
  }
}

function isOpen({ funID, lev, gameActionID }: StrongerInfo): boolean {
  if (!GameAction.leadsSomewhere(gameActionID)) return false;
  return funID ? SysRef.funcopenManager.sysAvailable(funID) : MyLogicData.getLevel() >= lev;
}
