import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { jiesuan2UI } from '#src/gamePlay/ui/combat/jiesuan2UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { MapActType } from '../../Others/MapActType';
import { EventSoundRes } from '../../sound/EventSoundRes';
import { battleName, battleRow } from './battleRow';
import { ExpRun } from './ExpRun';
import { slamIn, stopRays, turnRays } from './resultEffects';
import { showStatisticsOf } from './showStatisticsOf';

const closeTime = 10_000;

const item = { width: 106, space: 15 };
const mostColumns = 5;

/** Base of the victories: what the battle has brought, and the way back. */
export class ChlgSucPanel extends ManagerBase<jiesuan2UI> {
  protected _lastLev = 0;
  protected _lastExp = 0;
  protected _addExp = 0;
  protected _items: readonly ItemRecord[] = [];
  protected _insID = -1;

  /** The kind of battle; 0 when its field has been left. */
  protected _mapActType: number = MapActType.CHAPTER;

  /** Whether the feature that started the battle opens; the choice stays for the next time. */
  protected _back2Sys = true;

  protected readonly _timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '[s]秒后关闭');
  private expRun: ExpRun | null = null;

  constructor() {
    super(jiesuan2UI, 'jiesuan2', 'jiesuan.json', false);
  }

  /** Level and experience are those before the battle. */
  showInfo(
    lastLev: number,
    lastExp: number,
    addExp: number,
    items: readonly ItemRecord[],
    insID = -1,
    mapType: number = MapActType.CHAPTER,
  ): void {
    this._lastLev = lastLev;
    this._lastExp = lastExp;
    this._addExp = addExp;
    this._items = items;
    this._insID = insID;
    this._mapActType = mapType;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true, noTween: true });
    this.expRun = new ExpRun(this.view);
    this._timer.timerListener = (left: number, text) => this.tick(left, text);
    this.onClick({
      btnConfirm: () => this.leave(false),
      btnClose: () => this.leave(true),
      btnBack: () => this.leave(true),
      btnStatistics: this.showStatistics,
    });
  }

  /** Before this shows: the way back from another result closes all windows. */
  override preOpen(): void {
    UIStage.getInstance().closeOtherChlgRetPanel(this);
  }

  override afterOpen(): void {
    this.setTimer();
    SysRef.soundCtrl.playEffectSound(EventSoundRes.SUCCESS);
    this.renderPanel();
  }

  override afterClose(): void {
    const kind = this._mapActType;
    this._mapActType = 0;
    SysRef.combatChlgManager.getFieldByType(kind)?.checkCloseFieldRelative(this._back2Sys);
    this.stop();
  }

  /** Starts the count-down to the closing. */
  protected setTimer(): void {
    this._timer.startCount(closeTime);
  }

  protected stop(): void {
    this._timer.stopCount();
    this.expRun!.stop();
    stopRays(this.view.imgEff);
  }

  protected leave(back2Sys: boolean): void {
    this._back2Sys = back2Sys;
    this.closeMe();
  }

  /** Whoever reads is not hurried. */
  private showStatistics(): void {
    if (!showStatisticsOf(this._mapActType)) return;
    this._timer.stopCount();
    this.view.labCloseCD.text = '';
  }

  private renderPanel(): void {
    const { imgEff, imgTitle, labMapType, listItems, boxHuntInfo } = this.view;
    const columns = Math.min(this._items.length, mostColumns);
    labMapType.text = battleName(battleRow(this._insID));
    listItems.width = Math.max(columns * (item.width + item.space) - item.space, 0);
    listItems.array = [...this._items];
    listItems.scrollTo(0);
    boxHuntInfo.visible = this._addExp > 0;
    this.expRun!.start(this._lastLev, this._lastExp, this._addExp);
    slamIn(imgTitle);
    turnRays(imgEff);
  }

  private tick(left: number, text: string): void {
    this.view.labCloseCD.text = text;
    if (left === 0) this.closeMe();
  }
}
