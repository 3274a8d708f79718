/*
 * Shows what a hunt has brought: its length, the gain of experience and the items. The values are
 * stored by showRst before it opens the panel, since afterOpen fills the view from them and starts
 * the experience run. Closing stops that run and then checks the rewards for levels.
 */
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { jiesuanUI } from '#src/gamePlay/ui/combat/jiesuanUI';
import { SysRef } from '../../../SysRef';
import { HitRwdType } from '../../hitrwd/HitRwdType';
import { ItemType } from '../../item/ItemType';
import { ManagerBase } from '../../ManagerBase';
import { rowWidth } from '../../Others/rowWidth';
import { EventSoundRes } from '../../sound/EventSoundRes';
import { ExpRun } from '../result/ExpRun';

const itemWidth = 108;

/** The room for items, in one row and in two. */
const oneRow = { count: 4, height: 136 };
const twoRows = { width: 462, height: 276 };

/** What the party has brought home, with the levels that the player gains by it. */
export class HuntRstPanel extends ManagerBase<jiesuanUI> {
  private _time = 0;
  private _lastLev = 0;
  private _lastExp = 0;
  private _addExp = 0;
  private _items: ItemRecord[] = [];
  private expRun: ExpRun | null = null;

  constructor() {
    super(jiesuanUI, 'jiesuan.json');
  }

  /** The time is in seconds; level and experience are those before the earnings. */
  showRst(
    time: number,
    lastLev: number,
    lastExp: number,
    addExp: number,
    items: readonly ItemRecord[],
  ): void {
    this._time = time;
    this._lastLev = lastLev;
    this._lastExp = lastExp;
    this._addExp = addExp;
    // A copy, because renderItems sorts in place and the caller's list must keep its order.
    this._items = [...items];
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.expRun = new ExpRun(this.view);
  }

  override afterOpen(): void {
    const { view } = this;
    SendMsgTools.dropGains();
    SysRef.soundCtrl.playEffectSound(EventSoundRes.SUCCESS);
    view.imgIcon.resID = SexType.getMySexIcon();
    view.labHuntT.text = TimerServer.formatByMiniSec('[hour]:[mm]', this._time * 1000, true);
    this.expRun!.start(this._lastLev, this._lastExp, this._addExp);
    this.renderItems();
  }

  override afterClose(): void {
    this.expRun!.stop();
    SysRef.hitRwdManager?.checkHitRwd(HitRwdType.LEVEL);
  }

  /** The best things first, and among equals what can be worn. */
  private renderItems(): void {
    const { listItems } = this.view;
    const { length } = this._items;
    this._items.sort(byQuality);
    // Up to four items stand in one row whose width follows their number; from the fifth on, the
    // list takes the fixed size of two rows.
    if (length > oneRow.count) listItems.size(twoRows.width, twoRows.height);
    else listItems.size(rowWidth(listItems, length, itemWidth), oneRow.height);
    listItems.array = this._items;
    listItems.scrollTo(0);
  }
}

function byQuality(a: ItemRecord, b: ItemRecord): number {
  // Negative when a is better, which puts it first: qualities 5 and 3 give -2. Both items need
  // their base info here.
  const better = b.baseInfo!.quality - a.baseInfo!.quality;
  // Equal quality gives 0 and falls through to this: if only b can be worn the result is 1, and b
  // goes first.
  return better || Number(ItemType.isEquip(b)) - Number(ItemType.isEquip(a));
}
