import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { zhanlingUI } from '#src/gamePlay/ui/reward/zhanlingUI';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { BtnID } from '../funEntrance/BtnID';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { CoinType } from '../shop/CoinType';
import { canTake, type PassRow, passRows } from './PassRow';
import { RewardBuy } from './RewardBuy';
import { RewardCmd } from './RewardCmd';
import type { RewardInfo } from './RewardTpl';
import { RewardTpl } from './RewardTpl';

/** The tracks: by the daily score and by the war score. */
const tracks = [
  { type: 1, coin: CoinType.DAILY_SCORE, dot: RDType.REWARD_TAB1, about: 1027, help: 1029 },
  { type: 2, coin: CoinType.WAR_SCORE, dot: RDType.REWARD_TAB2, about: 1028, help: 1030 },
] as const;

type Track = (typeof tracks)[number];

/** The tab of the goals of the week. */
const ofWeek = 1;

/** Level from which the pass is offered. */
const firstLevel = 10;

const day = 86_400_000;
const minute = 60_000;

/** The season pass: scores open free rewards, and more for those who have bought the pass. */
export class RewardManager extends ManagerBase<zhanlingUI> {
  private readonly states = new Map<number, netData.pbWarHornfo>();
  private readonly scores = new Map<number, number>();

  constructor() {
    super(zhanlingUI, 'zhanling.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.WAR_REWARD, RewardTpl);
    this.hear(RewardCmd.MSG_INFO, this.takeStates);
    this.hear(RewardCmd.MSG_RES, this.takeScores);
    this.onCall(UINotice.MASTER_DAILYSCORE_CHANGE, (body) =>
      this.takeScore(CoinType.DAILY_SCORE, body),
    );
    this.onCall(UINotice.MASTER_WARSCORE_CHANGE, (body) =>
      this.takeScore(CoinType.WAR_SCORE, body),
    );
  }

  // ---- what the server tells ----

  private takeStates({ info }: netData.pbWarHornfos): void {
    this.states.clear();
    for (const state of info) this.states.set(state.type, state);
    this.refresh();
  }

  private takeScores({ infos }: netData.pbNormalResources): void {
    for (const { resid, value } of infos) this.scores.set(resid, Number(value));
    this.refresh();
  }

  private takeScore(coin: number, { finalValue }: { finalValue: netData.Id }): void {
    this.scores.set(coin, Number(finalValue));
    this.refresh();
  }

  private refresh(): void {
    if (this.isOpen) this.renderPanel();
    this.checkTip();
  }

  protected override checkTip(): void {
    const offered = MyLogicData.getLevel() >= firstLevel;
    const waiting = tracks.filter((track) => offered && this.stepsOf(track).some(canTake));
    SysRef.actEntranceManager.setBtnState(BtnID.OFFER_TASK, offered, this);
    RDBinder.sendTip(this, RDType.REWARD, waiting.length > 0);
    for (const track of tracks) RDBinder.sendTip(this, track.dot, waiting.includes(track));
  }

  /** Those of the present cycle; none before the server has told of it. */
  private stepsOf({ type, coin }: Track): PassRow[] {
    const state = this.states.get(type);
    if (!state) return [];
    const rows: RewardInfo[] = TplTable.getTbl(TplType.WAR_REWARD).getTplUnits({
      type,
      grade: state.step,
    });
    return passRows(rows, state, this.scores.get(coin) ?? 0);
  }

  // ---- the window ----

  private get track(): Track {
    return tracks[this.view.tabReward.selectedIndex]!;
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    this.onClick({
      btnAct: () => RewardBuy.getMe().showMe(this.stepsOf(this.track)[0]!),
      btnIntro: () => IntroPanel.getMe().showIntro(this.track.help),
      btnGo: this.go,
    });
    view.tabReward.on('change', this, this.changeTab);
    RDBinder.bindRD(view.imgTipDaily, RDType.REWARD_TAB1);
    RDBinder.bindRD(view.imgTipWar, RDType.REWARD_TAB2);
  }

  override afterOpen(): void {
    this.view.tabReward.selectedIndex = 0;
    this.changeTab();
  }

  private changeTab(): void {
    this.view.labTime.text = '';
    this.renderPanel();
    this.view.listTask.scrollTo(0);
  }

  /**
   * Leads to where the score is earned. Until the expedition opens, its score comes from the goals
   * of the week.
   */
  private go(): void {
    const { dailyTaskManager, funcopenManager, heroExpdManager } = SysRef;
    if (this.track === tracks[0]) openManager(dailyTaskManager);
    else if (funcopenManager.sysAvailable(FunID.HERO_EXPEDITION)) openManager(heroExpdManager);
    else openManager(dailyTaskManager, (goals) => goals.openByType(ofWeek));
  }

  private renderPanel(): void {
    const { track, view } = this;
    const steps = this.stepsOf(track);
    const about = TplTable.getTbl(TplType.STRING).getTplInfo(track.about)?.content ?? '';
    view.htmlDesc.innerHTML = StrTools.formatHTML(about);
    view.labScore.text = StrTools.getCurrencyStr(this.scores.get(track.coin) ?? 0);
    view.listTask.array = steps;
    const [first] = steps;
    view.labScoreName.text = first?.row.name ?? '';
    view.btnAct.visible = !!first;
    countDown(view.labTime, 0);
    if (!first) return;
    view.btnAct.label = first.pay ? first.row.actText : first.row.text;
    view.btnAct.disabled = first.pay;
    const { nresettime } = this.states.get(track.type)!;
    const left = (nresettime - MyLogicData.data.serverNow) * 1000;
    countDown(view.labTime, left, { format: formatOf, tinted: true });
  }
}

function formatOf(left: number): string {
  if (left >= day) return '[day]天[hh]小时';
  return left >= minute ? '[hh]小时[mm]分钟' : '[mm]分钟[ss]秒';
}
