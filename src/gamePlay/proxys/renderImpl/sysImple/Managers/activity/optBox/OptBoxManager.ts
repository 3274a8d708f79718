import { storage } from '#engine';
import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { zixuanlibaoUI } from '#src/gamePlay/ui/activity/zixuanlibaoUI';
import { ActivityCmd } from '../cmd/ActivityCmd';
import type { ActFrameManager } from '../shared/ActFrameManager';
import { ActivityImpl } from '../shared/ActivityImpl';
import { timeLeft } from '../shared/entries';
import { OptBoxTip } from './OptBoxTip';
import { byOffer, isFree, leftOf, type OptPack } from './OptPack';

type Picks = readonly number[];

const nothing: Picks = [0, 0, 0];

/** Packs whose contents the player picks; what was picked stays on the device. */
export class OptBoxManager extends ActivityImpl<zixuanlibaoUI> {
  /** What the server has told of packs, also of those of other events. */
  private data = new Map<number, netData.pbLuaOARechargePack>();

  constructor(
    readonly MAIN_TYPE: number,
    readonly SUB_TYPE: number,
    readonly Master: ActFrameManager,
  ) {
    super(zixuanlibaoUI, '', false);
  }

  override initManager(): void {
    super.initManager();
    this.hear(ActivityCmd.MSG_ALLCHARGE, this.updateAll);
    this.hear(ActivityCmd.MSG_CHARGE, this.updateSingle);
  }

  override afterClose(): void {
    OptBoxTip.getMe().closeMe();
  }

  /** What the player has picked from the pools of a pack. */
  getVal(id: number): Picks {
    const picks = this.stored[id];
    return Array.isArray(picks) ? picks : nothing;
  }

  setVal(id: number, val: Picks): void {
    storage.setJson(this.key, { ...this.stored, [id]: val });
    this.renderPanel();
  }

  /** Takes a free pack with what was picked. */
  claim(recharindex: number, chooseval: number): void {
    this.sendRpcNotice(ActivityCmd.REQ_CHARGE_BOX, { recharindex, chooseval });
  }

  /** Nothing is sold after the end, even if the server has not told of it yet. */
  get isOver(): boolean {
    return !!this._info && timeLeft(this._info) <= 0;
  }

  private get key(): string {
    return `optBox${this._subid}id${MyLogicData.data.OnlyId}`;
  }

  private get stored(): Record<number, unknown> {
    return (storage.getJson(this.key) ?? {}) as Record<number, unknown>;
  }

  private updateAll({ infos }: netData.pbSyncAllLuaOARechargPackInfo): void {
    this.data = new Map(infos.map((info) => [info.rechargeindex, info]));
    this.renderPanel();
  }

  /** The next pack is picked anew; what was in the last one stays to be seen. */
  private updateSingle({ packinfo }: netData.pbSyncSingleLuaOARechargPackInfo): void {
    if (!packinfo) return;
    const { rechargeindex: id, boughttimes } = packinfo;
    const before = this.data.get(id)?.boughttimes ?? 0;
    const row = TplTable.getTbl(TplType.RMB_RECHARGE).findTplInfo(id);
    this.data.set(id, packinfo);
    if (row && boughttimes !== before && boughttimes !== row.limitCnt) this.setVal(id, nothing);
    else this.renderPanel();
    this.tellWindow();
  }

  private get packs(): OptPack[] {
    const rows = TplTable.getTbl(TplType.RMB_RECHARGE).getTplUnits();
    const own = rows.filter(({ mainIDs }) => mainIDs.split('|').map(Number).includes(this._subid));
    return own.map((rTpl) => ({ rTpl, data: this.data.get(rTpl.id), man: this })).sort(byOffer);
  }

  protected override renderPanel(): void {
    if (!this.isOpen) return;
    const { listItem } = this.view;
    listItem.array = keepPlaces(listItem, this.packs, ({ rTpl }) => rTpl);
    if (this._info) this.countToEnd(this.view.labTime, timeLeft(this._info));
  }

  /** A free pack waits for the player. Before the first visit only the server knows of it. */
  protected override tellWindow(): void {
    if (this._subid < 0) return;
    this.sendDot(this.packs.some((pack) => isFree(pack.rTpl) && leftOf(pack) > 0));
  }
}
