import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { chapionshipUI } from '#src/gamePlay/ui/chapionship/chapionshipUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { openPointShop } from '../Others/openPointShop';
import { PointTabType } from '../shop/PointTabType';
import { ChapionRwdPanel } from './ChapionRwdPanel';
import { ChapionShipCmd } from './ChapionShipCmd';
import { ChapionShipTpl } from './ChapionShipTpl';
import { RaceInfoType } from './RaceInfoType';
import { RecordInfoPanel } from './RecordInfoPanel';
import { isBeginning } from './rounds';
import type { Fight } from './sides';

const rules = 23;

/** The championship's page among the contests. It keeps what the server has told of it. */
export class ChapionShipManager extends ManagerBase<chapionshipUI> {
  /** The last phase, and whether there is a championship now. */
  data: netData.pbClPeriodTrans | null = null;
  chapionState: netData.pbClNoticeOpenInfo | null = null;

  /** The last fight of each `RaceInfoType`. */
  readonly raceInfo = new Map<number, Fight>();

  /** The page that was shown last. */
  private page = 0;

  constructor() {
    super(chapionshipUI, 'chapionship.json');
  }

  /** The player's fight: the present one, else the last. */
  get ownFight(): Fight | undefined {
    return this.raceInfo.get(RaceInfoType.JOIN) ?? this.raceInfo.get(RaceInfoType.LAST);
  }

  override initManager(): void {
    this.bePageOf(SysRef.pvpParent, 'tabPvp', 1, 'boxContain');
    this.registerTplParser(TplType.CHAPIONSHIP, ChapionShipTpl);
    this.hear(ChapionShipCmd.MSG_CHAPION_PHASE, this.takePhase);
    this.hear(ChapionShipCmd.MSG_CHAPION_OPEN, this.takeState);
    this.hear(ChapionShipCmd.MSG_CHAPION_CHANGE, this.takeFight);
    this.hear(ChapionShipCmd.MSG_FIGHT_RESULT, this.takeResults);
    this.hear(ChapionShipCmd.MSG_CHAPION_RECORD, this.playRecord);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.CHAPIONSHIP);
  }

  override initPanel(): void {
    this.onClick({
      btnIntro: () => IntroPanel.getMe().showIntro(rules),
      btnRwd: () => ChapionRwdPanel.getMe().openMe(),
      btnShop: () => openPointShop(PointTabType.CONTEST),
    });
  }

  override afterOpen(): void {
    const { tabType } = this.view;
    if (tabType.selectedIndex < 0 && !this.opensForPage) tabType.selectedIndex = this.page;
  }

  override afterClose(): void {
    const { tabType } = this.view;
    this.page = Math.max(tabType.selectedIndex, 0);
    tabType.selectedIndex = -1;
  }

  refreshOtherPanel(): void {
    SysRef.chapionRacePanel.refreshPanel();
    SysRef.chapionQuizPanel.refreshPanel();
    SysRef.chapionTop32Panel.refreshTime();
    SysRef.chapionRankPanel.refreshTime();
  }

  private takePhase(phase: netData.pbClPeriodTrans): void {
    this.data = phase;
    if (isBeginning(phase)) this.forgetFights();
    this.refreshOtherPanel();
  }

  /** Those of the championship before. A fight of the first round can be told before its phase. */
  private forgetFights(): void {
    for (const [kind, { period, round }] of this.raceInfo) {
      if (period > 0 || round > 0) this.raceInfo.delete(kind);
    }
    RecordInfoPanel.getMe().closeMe();
    this.renewLists();
  }

  private renewLists(): void {
    SysRef.chapionTop32Panel.refreshTrees();
    SysRef.chapionRankPanel.refreshRanks();
  }

  private takeState(state: netData.pbClNoticeOpenInfo): void {
    this.chapionState = state;
    this.refreshOtherPanel();
  }

  private takeFight({ noticetype, versusInfo }: netData.pbClNoticeVersusInfo): void {
    if (!versusInfo) return;
    this.raceInfo.set(noticetype, versusInfo);
    if (noticetype === RaceInfoType.QUIZ) SysRef.chapionQuizPanel.newFight = true;
    this.refreshOtherPanel();
  }

  private takeResults({ results }: netData.pbClNoticeFightResult): void {
    if (!this.data) return;
    const shown = [this.ownFight, this.raceInfo.get(RaceInfoType.QUIZ)];
    for (const { fightid, winside } of results) {
      for (const fight of shown) if (fight?.fightid === fightid) fight.winside = winside;
    }
    SysRef.chapionQuizPanel.refreshLastInfo(results);
    this.renewLists();
    this.refreshOtherPanel();
  }

  private playRecord(reply: netData.pbClQueryFightRecord): void {
    SendMsgTools.msgByOper(ChapionShipCmd.MSG_CHAPION_RECORD, reply.errcode);
    if (reply.errcode === 0) SysRef.othersManager.playAniByInsId(reply);
  }
}
