/*
 * Runs the gold exchange from table rows, the uses of each option and a countdown. Messages, the
 * countdown and a new VIP level lead to initArr, which derives the options anew, fills the boxes
 * if the window is open and sets the tip for a free use. At zero the countdown clears the uses and
 * starts again. Since this hangs on messages and the timer, the tip is also set while the window
 * is closed.
 */
import { numbered, timer } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { UINotice } from '#src/game/bry/render/UINotice';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { fulidianshichengjinUI } from '#src/gamePlay/ui/gold/fulidianshichengjinUI';
import { SysRef } from '../../SysRef';
import { ActivityType } from '../activity/ActivityType';
import { NewSerType } from '../activity/NewSerType';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { GoldCmd } from './GoldCmd';
import { type GoldOption, nextRefresh, optionOf } from './GoldOption';
import { type GoldInfo, GoldTpl } from './GoldTpl';

const help = 14;

/** Level and days of the server from which the other events take the place of those for new ones. */
const eventLevel = 10;
const newServerDays = 7;

/** Gold at once, as much as the adventure brings in some hours. */
export class GoldManager extends ManagerBase<fulidianshichengjinUI> {
  private rows: GoldInfo[] = [];
  private options: GoldOption[] = [];

  /** Uses since the last refresh, by the types of the options. */
  private readonly used = new Map<number, number>();

  private readonly _timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(fulidianshichengjinUI, 'fuli.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.GOLD, GoldTpl);
    this.hear(GoldCmd.MSG_GOLD_INFO, this.updateGoldInfo);
    this.hear(LogicCmd.INFO_GAME_SERVER_ENTERED, () => timer.once(1000, this, this.startCountDown));
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readRows);
    // The VIP row supplies the bonus that goes into the gold of each option, so the options must
    // be computed again.
    this.onCall(UINotice.VIP_LEV_CHANGE, this.initArr);
    this._timer.timerListener = (left: number, text) => this.cd4Refresh(left, text);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnIntro: () => IntroPanel.getMe().showIntro(help),
      btnGo: this.go,
    });
  }

  override afterOpen(): void {
    this.view.btnGo.visible = MyLogicData.data.IsPointGold;
    // Besides setting the timer this ends in initArr, so opening the window fills the boxes with
    // the current GoldEff.
    this.startCountDown();
  }

  private readRows(): void {
    this.rows = TplTable.getTbl(TplType.GOLD).getTplUnits();
  }

  private updateGoldInfo({ data }: netData.MidasDatas): void {
    // The message carries totals, so a count is replaced, not added to. A type that is not in the
    // message keeps its old count.
    for (const { type, times } of data) this.used.set(type, times);
    this.initArr();
  }

  private startCountDown(): void {
    const now = MyLogicData.data.serverNow;
    // Both constants are seconds before midnight, while the timer takes milliseconds. With 6 and
    // 12 hours, at 13:00 the next refresh is 5 hours away, which gives 18,000,000.
    this._timer.startCount(nextRefresh(now, [constantOf(47), constantOf(48)]) * 1000);
    this.initArr();
  }

  private cd4Refresh(left: number, text: string): void {
    // The countdown also runs without a window, because entering the server starts it.
    if (this.view) this.view.labTime.text = text;
    if (left > 0) return;
    // The uses must go before startCountDown, whose initArr reads them; otherwise the options
    // would still show the old uses.
    this.used.clear();
    this.startCountDown();
  }

  private initArr(): void {
    const { data } = MyLogicData;
    this.options = this.rows.map((row) =>
      optionOf(row, {
        perMinute: SysRef.combatInfoManager.GoldEff,
        bonus: data.vipTpl?.gold ?? 0,
        eventRuns: data.IsPointGold,
        used: this.used.get(row.type) ?? 0,
      }),
    );
    if (this.view) this.renderPanel();
    // A row without costs is free; the tip needs such a row with at least one use left.
    const free = this.options.some(({ row, time }) => time > 0 && row.cost.length === 0);
    RDBinder.sendTip(this, RDType.GOLD, free);
  }

  private renderPanel(): void {
    // Boxes and options are matched by place alone, so the numbered boxes must follow the order of
    // the table rows.
    numbered(this.view, 'box').forEach((box, index) => {
      box.dataSource = this.options[index];
    });
  }

  /** Leads to the event that counts the uses. */
  private go(): void {
    const { newSerManager, limitManager } = SysRef;
    const isNew = MyLogicData.data.openSrvDay <= newServerDays && newSerManager.hasEvents;
    // The level is tested before the window closes, so a player of level 9 gets the message and
    // stays here.
    if (MyLogicData.getLevel() < eventLevel) {
      SendMsgTools.message('开启等级不足！');
      return;
    }
    // The window of the event may be open below this one.
    this.closeMe();
    if (isNew) newSerManager.openByType(ActivityType.NEWSER, NewSerType.POINT_GOLD);
    else limitManager.openByType(ActivityType.LIMIT, NewSerType.POINT_GOLD);
  }
}
