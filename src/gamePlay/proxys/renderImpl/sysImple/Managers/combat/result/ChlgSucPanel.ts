import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { jiesuan2UI } from '#src/gamePlay/ui/combat/jiesuan2UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { MapActType } from '../../Others/MapActType';
import { EventSoundRes } from '../../sound/EventSoundRes';
import { BattleResult } from '../shared/BattleResult';
import { battleName, battleRow } from './battleRow';
import { ExpRun } from './ExpRun';
import { slamIn, stopRays, turnRays } from './resultEffects';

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

  /** Whether the feature that started the battle opens; the choice stays for the next time. */
  protected _back2Sys = true;

  protected readonly result = new BattleResult(this, () => this.view.labCloseCD);
  private expRun: ExpRun | null = null;

  constructor() {
    super(jiesuan2UI, 'jiesuan.json', false);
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
    this.result.open(mapType, () => {
      this._lastLev = lastLev;
      this._lastExp = lastExp;
      this._addExp = addExp;
      this._items = items;
      this._insID = insID;
    });
  }

  override initPanel(): void {
    this.place({ free: true, noTween: true });
    this.expRun = new ExpRun(this.view);
    this.onClick({
      btnConfirm: () => this.leave(false),
      btnClose: () => this.leave(true),
      btnBack: () => this.leave(true),
      btnStatistics: () => this.result.showStatistics(),
    });
  }

  override afterOpen(): void {
    this.setTimer();
    SysRef.soundCtrl.playEffectSound(EventSoundRes.SUCCESS);
    this.renderPanel();
  }

  override afterClose(): void {
    this.stop();
    this.result.leave(this._back2Sys);
  }

  /** Starts the count-down to the closing. */
  protected setTimer(): void {
    this.result.closeIn(closeTime, '[s]秒后关闭');
  }

  protected stop(): void {
    this.expRun!.stop();
    stopRays(this.view.imgEff);
  }

  protected leave(back2Sys: boolean): void {
    this._back2Sys = back2Sys;
    if (back2Sys) this.result.goBack();
    else this.closeMe();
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
}
