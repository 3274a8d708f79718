import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { jiesuan1UI } from '#src/gamePlay/ui/combat/jiesuan1UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { MapActType } from '../../Others/MapActType';
import { EventSoundRes } from '../../sound/EventSoundRes';
import type { StrongerInfo } from '../stronger/StrongerTpl';
import { battleName, battleRow } from './battleRow';
import { slamIn } from './resultEffects';
import { showStatisticsOf } from './showStatisticsOf';

const closeTime = 10_000;

const mostWays = 4;
const cell = { width: 93, space: 5 };

/** A lost battle, and what makes the heroes stronger. */
export class ChlgFailPanel extends ManagerBase<jiesuan1UI> {
  /** The kind of battle; 0 when its field has been left. */
  private _mapActType = 0;
  private _insID = -1;

  /** Whether the feature that started the battle opens; the choice stays for the next time. */
  private _back2Sys = false;

  /** The trial has ended with the day: the panel goes on showing the last defeat. */
  private _isPassDay = false;

  private _tpls: StrongerInfo[] = [];
  private readonly _timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '[ss]秒后关闭');

  constructor() {
    super(jiesuan1UI, 'jiesuan1', 'jiesuan.json');
  }

  showPanel(mapActType: number, insID = -1): void {
    this._mapActType = mapActType;
    this._insID = insID;
    this.openMe();
  }

  endlessPassDay(): void {
    this._isPassDay = true;
    this._mapActType = MapActType.ENDLESS_PRACTICE;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true, noTween: true });
    this._timer.timerListener = (left: number, text) => this.tick(left, text);
    this._tpls = TplTable.getTbl(TplType.STRONGER).getTplUnits();
    this._tpls.sort((a, b) => a.order - b.order);
    this.onClick({
      btnConfirm: () => this.leave(false),
      btnBack2Sys: () => this.leave(true),
      btnStatistics: this.showStatistics,
    });
  }

  /** Before this shows: the way back from another result closes all windows. */
  override preOpen(): void {
    UIStage.getInstance().closeOtherChlgRetPanel(this);
  }

  override afterOpen(): void {
    this._timer.startCount(closeTime);
    SysRef.soundCtrl.playEffectSound(EventSoundRes.FAILED);
    this.renderPanel();
    slamIn(this.view.imgTitle);
  }

  override afterClose(): void {
    const kind = this._mapActType;
    const field = SysRef.combatChlgManager.getFieldByType(kind);
    const wasOpen = field?.isOpen ?? false;
    this._mapActType = 0;
    this._timer.stopCount();
    field?.checkCloseFieldRelative(this._back2Sys);
    if (kind === MapActType.CHAPTER && (this._back2Sys || wasOpen)) {
      SysRef.funEntranceManager.changeUI2CombatMode();
    }
  }

  /** Whoever reads is not hurried. */
  private showStatistics(): void {
    if (!showStatisticsOf(this._mapActType)) return;
    this._timer.stopCount();
    this.view.labRestT4Close.text = '';
  }

  private leave(back2Sys: boolean): void {
    this._back2Sys = back2Sys;
    this.closeMe();
  }

  private renderPanel(): void {
    const { btnStatistics, labMapType, listStronger } = this.view;
    const row = battleRow(this._insID);
    btnStatistics.visible = row?.mapActType !== MapActType.GEM_RIFT;
    labMapType.text = row ? `当前战斗：${battleName(row)}` : '';
    const isPassDay = this._isPassDay;
    this._isPassDay = false;
    if (isPassDay) return;
    const ways = this._tpls.filter(isOpen).slice(0, mostWays);
    listStronger.width = Math.max(ways.length * (cell.width + cell.space) - cell.space, 0);
    listStronger.array = ways;
  }

  private tick(left: number, text: string): void {
    this.view.labRestT4Close.text = text;
    if (left === 0) this.closeMe();
  }
}

function isOpen({ funID, lev }: StrongerInfo): boolean {
  return funID ? SysRef.funcopenManager.sysAvailable(funID) : MyLogicData.getLevel() >= lev;
}
