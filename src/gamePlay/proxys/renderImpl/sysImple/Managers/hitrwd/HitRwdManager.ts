import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { qiangzhebaozangUI } from '#src/gamePlay/ui/hitrwd/qiangzhebaozangUI';
import { SysRef } from '../../SysRef';
import { BtnID } from '../funEntrance/BtnID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { TownQueue } from '../Others/TownQueue';
import { HitRwdCmd } from './HitRwdCmd';
import { type HitRwdInfo, HitRwdTpl } from './HitRwdTpl';
import { HitRwdType } from './HitRwdType';
import { type HitPack, inOrder, isFresh, isSold, timeLeft } from './hitPacks';

const format = '[hour]:[mm]:[ss]';

/** Packs that are offered for a short time, after something that the player has done. */
export class HitRwdManager extends ManagerBase<qiangzhebaozangUI> {
  private packs: HitPack[] = [];

  /** Those that have a tab. */
  private tabs: HitPack[] = [];

  /** Packs that have opened the window since the client was started. */
  private readonly _opened = new Set<number>();

  /** The pack that the window is to show, 0 for any. */
  private wanted = 0;

  /** Whether the dot has still to be shown, which happens once. */
  private _login = true;

  /** Of the entrance on the home screen. */
  private readonly entranceTimer = new TimerServer(TimerCountMode.COUNT_DOWN, true, format);

  constructor() {
    super(qiangzhebaozangUI, 'kaifujingji.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.HIT_RWD, HitRwdTpl);
    this.hear(HitRwdCmd.MSG_INFO, this.updateInfo);
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, () => this.checkHitRwd(HitRwdType.LEVEL));
    this.entranceTimer.timerListener = (left: number, text) => this.showEntranceTime(left, text);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true, strict4Close: true });
    this.onClick({
      btnLast: () => view.listTab.selectedIndex--,
      btnNext: () => view.listTab.selectedIndex++,
    });
    view.listTab.selectHandler = (index) => this.renderPack(index);
  }

  override afterOpen(): void {
    RDBinder.sendTip(this, RDType.HIT_RWD, false);
    this.renderTab(this.wanted);
    this.wanted = 0;
  }

  override afterClose(): void {
    this.view.listTab.selectedIndex = -1;
    countDown(this.view.labTime, 0);
  }

  // ---- for other screens ----

  /** The player has done something: packs that have just appeared for it are shown, once each. */
  checkHitRwd(type: number): void {
    const now = MyLogicData.data.serverNow;
    const fresh = this.packs.filter((pack) => pack.row.type === type && isFresh(pack, now));
    for (const { row } of fresh.toSorted((a, b) => a.row.id - b.row.id)) {
      if (this._opened.has(row.id)) continue;
      this._opened.add(row.id);
      if (this.isOpen) this.openByType(type, row.id);
      else TownQueue.add(this, () => this.openInTurn(row));
    }
  }

  /** Opens the window with a pack. */
  openByType(_type: number, id = 0): void {
    this.wanted = id;
    this.openMe();
  }

  /** Opens it in its turn, unless it has ended meanwhile. */
  private openInTurn({ type, id }: HitRwdInfo): ManagerBase | null {
    if (!this.livePacks.some(({ row }) => row.id === id)) return null;
    this.openByType(type, id);
    return this;
  }

  // ---- what the server tells ----

  private updateInfo({ infos }: netData.stSyncQiyuGifts): void {
    const table = TplTable.getTbl(TplType.HIT_RWD);
    const packs = infos.flatMap((state) => {
      const row = table.findTplInfo(state.nIndex);
      return row ? [{ row, state }] : [];
    });
    this.packs = inOrder(packs);
    this.checkTip();
    if (this.isOpen) this.renderTab();
    // The expedition has no moment of its own at which it asks, and a new level may arrive before its pack.
    this.checkHitRwd(HitRwdType.HERO_EXPD);
    this.checkHitRwd(HitRwdType.LEVEL);
  }

  protected override checkTip(): void {
    const { livePacks } = this;
    this.refreshEntrance();
    if (livePacks.length === 0 || !this._login) return;
    this._login = false;
    RDBinder.sendTip(this, RDType.HIT_RWD, true);
  }

  /** The entrance stands on the home screen, and counts down, as long as there are packs. */
  private refreshEntrance(): void {
    const [first] = this.livePacks;
    SysRef.actEntranceManager.setBtnState(BtnID.HIT_RWD, !!first, this);
    this.entranceTimer.stopCount();
    if (first) this.entranceTimer.startCount(timeLeft(first, MyLogicData.data.serverNow));
  }

  private showEntranceTime(left: number, text: string): void {
    const { view } = SysRef.actEntranceManager;
    if (view) view.labTimeHitRwd.text = text;
    if (left <= 0) this.refreshEntrance();
    // Any of the packs may have ended.
    if (this.isOpen && this.livePacks.length < this.tabs.length) this.renderTab();
  }

  private get livePacks(): HitPack[] {
    const now = MyLogicData.data.serverNow;
    return this.packs.filter((pack) => timeLeft(pack, now) > 0);
  }

  // ---- the window ----

  /** Shows what is still offered. The player stays with the pack that he looks at, unless another is wanted. */
  private renderTab(wanted = 0): void {
    const { listTab } = this.view;
    const id = wanted || this.tabs[listTab.selectedIndex]?.row.id;
    this.tabs = this.livePacks;
    if (this.tabs.length === 0) {
      this.closeMe();
      return;
    }
    listTab.selectedIndex = -1;
    listTab.selectedIndex = Math.max(
      this.tabs.findIndex(({ row }) => row.id === id),
      0,
    );
  }

  private renderPack(index: number): void {
    const { tabs, view } = this;
    const pack = tabs[index];
    if (!pack) return;
    const { row } = pack;
    view.listTab.array = tabs.map((tab, place) => ({
      btn: { label: tab.row.name, selected: place === index },
    }));
    view.listTab.scrollTo(index);
    view.labDesc.text = row.desc;
    view.labPercent.text = `+${row.percent}%`;
    view.boxPay.dataSource = { row, price: row.price, sold: isSold(pack) };
    view.btnLast.visible = view.btnNext.visible = tabs.length > 1;
    view.btnLast.disabled = index === 0;
    view.btnNext.disabled = index === tabs.length - 1;
    const left = timeLeft(pack, MyLogicData.data.serverNow);
    countDown(view.labTime, left, { format, ended: () => this.renderTab() });
  }
}
