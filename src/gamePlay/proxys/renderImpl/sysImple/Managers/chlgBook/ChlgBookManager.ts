import { largestUnits } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guoguanzhanjiangUI } from '#src/gamePlay/ui/chlgBook/guoguanzhanjiangUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { waysBack } from '../combat/shared/waysBack';
import { FunID } from '../funcOpen/FunID';
import { BtnID } from '../funEntrance/BtnID';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { OperType } from '../video/OperType';
import type { Chapter } from './ChlgBookBox';
import { ChlgBookCmd } from './ChlgBookCmd';
import { ChlgBookField } from './ChlgBookField';
import { ChlgBookRecsTip } from './ChlgBookRecsTip';
import { type ChlgBookInfo, ChlgBookTpl } from './ChlgBookTpl';

const help = 1035;

/** The challenge book: the bosses of a round, one after the other, as long as the round lasts. */
export class ChlgBookManager extends ManagerBase<guoguanzhanjiangUI> {
  /** 0 for none. */
  private round = 0;
  private cleared = 0;

  private readonly timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '');

  constructor() {
    super(guoguanzhanjiangUI);
  }

  override initManager(): void {
    this.registerTplParser(TplType.CHLG_BOOK, ChlgBookTpl);
    this.timer.timerListener = (left: number) => this.count(left);
    this.hear(ChlgBookCmd.MSG_INFO, this.takeState);
    this.hear(ChlgBookCmd.RET_CHLG_REC, (records) => ChlgBookRecsTip.getMe().open(records));
    ChlgBookField.getMe().endOpenPanel = this;
    waysBack.set(OperType.CHLGBOOK, () => this.reopenRecords());
  }

  // ---- the window ----

  override initPanel(): void {
    const { listItems } = this.view;
    this.onClick({
      btnTip: () => IntroPanel.getMe().showIntro(help),
      btnRec: this.askRecords,
      btnChlg: this.challenge,
      btnNext: () => this.select(listItems.selectedIndex + 1),
      btnPrev: () => this.select(listItems.selectedIndex - 1),
    });
    listItems.on('change', this, this.showChapter);
  }

  override afterOpen(): void {
    this.showPresent();
  }

  /** Shows the chapter that can be fought now. */
  private showPresent(): void {
    this.draw();
    this.select(Math.min(this.cleared, this.rows.length - 1));
  }

  private get rows(): ChlgBookInfo[] {
    const all = TplTable.getTbl(TplType.CHLG_BOOK).getTplUnits();
    return all.filter(({ round }) => round === this.round);
  }

  private get selected(): ChlgBookInfo | undefined {
    return this.rows[this.view.listItems.selectedIndex];
  }

  private draw(): void {
    const { labRound, listItems } = this.view;
    const { rows, cleared } = this;
    labRound.text = rows[0]?.roundName ?? '';
    const chosen = listItems.selectedIndex;
    listItems.array = rows.map((tpl, index): Chapter => {
      return { tpl, passed: tpl.chapter <= cleared, chosen: index === chosen };
    });
  }

  private select(index: number): void {
    const { listItems } = this.view;
    if (index < 0 || index >= this.rows.length) return;
    if (listItems.selectedIndex === index) this.showChapter();
    else listItems.selectedIndex = index;
    listItems.scrollTo(Math.max(0, index - 1));
  }

  private showChapter(): void {
    const row = this.selected;
    if (!row) return;
    const { listRwds, btnChlg, btnNext, btnPrev } = this.view;
    this.draw();
    listRwds.array = ItemTool.splitAsItems(row.rwds);
    btnChlg.disabled = row.chapter !== this.cleared + 1;
    btnChlg.label = row.chapter <= this.cleared ? '已通关' : '挑 战';
    btnNext.visible = row !== this.rows.at(-1);
    btnPrev.visible = row !== this.rows[0];
  }

  /** Whoever has watched one of the records comes back to them. */
  private reopenRecords(): void {
    this.openMe();
    ChlgBookRecsTip.getMe().openMe();
  }

  private askRecords(): void {
    const row = this.selected;
    if (!row) return;
    const { round: roundVal, chapter: indexVal } = row;
    this.sendRpcNotice(ChlgBookCmd.REQ_CHLG_REC, { roundVal, indexVal, logs: [] });
  }

  private challenge(): void {
    if (!this.view.btnChlg.disabled) this.sendRpcNotice(ChlgBookCmd.REQ_CHLG);
  }

  // ---- what the server tells ----

  private takeState({ info, secVal }: netData.stSyncGuoguanzhanjiangData): void {
    const before = this.round;
    this.round = info?.itemid ?? 0;
    this.cleared = info?.itemcount ?? 0;
    this.timer.stopCount();
    this.timer.startCount(secVal * 1000);
    if (this.isOpen && this.round !== before) this.showPresent();
    else if (this.isOpen) this.showChapter();
    this.checkTip();
  }

  protected override checkTip(): void {
    const last = TplTable.getTbl(TplType.CHLG_BOOK).getTplUnits().at(-1);
    const finished = last?.round === this.round && last.chapter === this.cleared;
    const open = SysRef.funcopenManager.sysAvailable(FunID.CHLG_BOOK);
    const show = open && this.round !== 0 && this.timer.running && !finished;
    SysRef.actEntranceManager.setBtnState(BtnID.CHLG_BOOK, show, this);
  }

  private count(left: number): void {
    const text = left > 0 ? TimerServer.formatByMiniSec(largestUnits(left), left, true) : '已结束';
    const color = TimerServer.getDownColor(left) || textColor.badLight;
    const labels = [this.view?.labTime, SysRef.actEntranceManager.view?.labTimeChlgBook];
    for (const label of labels) if (label) Object.assign(label, { text, color });
    if (left > 0) return;
    this.timer.stopCount();
    SysRef.actEntranceManager.setBtnState(BtnID.CHLG_BOOK, false, this);
  }
}
