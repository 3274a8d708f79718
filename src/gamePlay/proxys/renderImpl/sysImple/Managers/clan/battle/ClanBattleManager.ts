import { timer } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guildwarUI } from '#src/gamePlay/ui/clan/guildwarUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import { ManagerBase } from '../../ManagerBase';
import { IntroPanel } from '../../messageBox/IntroPanel';
import { MapActType } from '../../Others/MapActType';
import { passesGate } from '../gate';
import { MyClanData } from '../MyClanData';
import { CBFieldBoxPanel } from './CBFieldBoxPanel';
import { CBInfoType } from './CBInfoType';
import { CBMatchPanel } from './CBMatchPanel';
import { CBRankManager } from './CBRankManager';
import { CBStagePanel } from './CBStagePanel';
import { type CBStageInfo, CBStageTpl } from './CBStageTpl';
import { CBTopListPanel } from './CBTopListPanel';
import { CBTopRwdPanel } from './CBTopRwdPanel';
import { ClanBattleCmd } from './ClanBattleCmd';
import { ClanBattleTpl } from './ClanBattleTpl';
import { OnlineActTpl } from './OnlineActTpl';
import { seasonTexts, stageOf, streakText, winRate } from './seasonTexts';

type Summary = netData.stReturnClanBattleUI;

const help = 1020;

/** The war between clans: how the own one stands in the season. */
export class ClanBattleManager extends ManagerBase<guildwarUI> {
  private summary: Summary | null = null;

  constructor() {
    super(guildwarUI, 'guildWar.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.CLAN_BATTLE, ClanBattleTpl);
    this.registerTplParser(TplType.CB_STAGE, CBStageTpl);
    this.registerTplParser(TplType.ONLINE_ACT, OnlineActTpl);
    this.hear(ClanBattleCmd.RET_SUMMARY_INFO, this.updateSumInfo);
    this.hear(ClanBattleCmd.RET_CHLG, this.showBattle);
    this.hear(ClanBattleCmd.UPDATE_BF_RWD, (boxes) => {
      if (boxes.num > 0) CBFieldBoxPanel.getMe().showBox(boxes);
    });
    // They hear the server too, also before they are opened.
    for (const panel of [CBMatchPanel, CBRankManager, CBTopListPanel, CBFieldBoxPanel]) {
      (panel as typeof CBMatchPanel).getMe();
    }
  }

  /** The own clan in this season, as the server has last told. */
  get sumInfo(): Summary | null {
    return this.summary;
  }

  get stageTplArr(): readonly CBStageInfo[] {
    return TplTable.getTbl(TplType.CB_STAGE).getTplUnits();
  }

  getStageOfScore(score: number): CBStageInfo | undefined {
    return stageOf(this.stageTplArr, score);
  }

  /** Asks for something of the war: a `CBInfoType`, with a position or the name of a clan. */
  reqUIInfo(infoType: number, nParam = 0, sParam = ''): void {
    this.sendRpcNotice(ClanBattleCmd.REQ_UI_INFO, {
      onlyid: 0,
      headId: 0,
      szName: '',
      myScoreVal: 0,
      clanId: 0,
      szClanName: '',
      clanScoreVal: 0,
      clanLev: 0,
      eType: infoType,
      tarPosVal: nParam,
      tarClanName: sParam,
    });
  }

  /** Nobody fights again before the end: a second message tells the same. */
  private showBattle({ fightresult }: netData.stClanBattleBeginBattleRet): void {
    const { combatChlgManager, clanBattleField } = SysRef;
    if (!fightresult || clanBattleField.chlgInfo) return;
    const { win, insid } = fightresult;
    combatChlgManager.playSettled(fightresult, () => {
      if (win) doors.showVictory?.(MapActType.CLAN_BATTLE, insid);
      else doors.showDefeat?.(MapActType.CLAN_BATTLE, insid);
    });
  }

  // ---- the window ----

  override beforeOpen(): boolean {
    return passesGate();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnIntro: () => IntroPanel.getMe().showIntro(help),
      btnBFRwd: this.openBoxes,
      btnTopList: () => CBTopListPanel.getMe().openMe(),
      btnTopRwd: () => CBTopRwdPanel.getMe().openMe(),
      btnEnterBF: () => CBMatchPanel.getMe().openMe(),
      btnRankList: () => CBRankManager.getMe().openMe(),
      btnSeasonRwd: () => CBStagePanel.getMe().openMe(),
    });
  }

  override afterOpen(): void {
    this.render();
    this.reqUIInfo(CBInfoType.SUMMARY);
    timer.frameLoop(1, this, this.renderSeason);
  }

  override afterClose(): void {
    timer.clear(this, this.renderSeason);
  }

  private openBoxes(): void {
    if (!this.summary) this.reqUIInfo(CBInfoType.SUMMARY);
    else if (this.summary.bOpen) SendMsgTools.message('公会战进行中无法打开战场宝箱');
    else this.reqUIInfo(CBInfoType.BF_RWD);
  }

  private updateSumInfo(summary: Summary): void {
    this.summary = summary;
    if (this.isOpen) this.render();
  }

  private render(): void {
    const { view, summary } = this;
    view.labClanName.text = MyClanData.ClanName;
    if (!summary) return;
    const { dwVal, nNum, rankId } = summary;
    const stage = this.getStageOfScore(dwVal);
    const stages = this.stageTplArr;
    const next = stage && stages[stages.indexOf(stage) + 1];
    view.imgStage.resID = pictureFile(stage?.icon);
    view.labBattleCnt.text = nNum;
    view.labScore.text = dwVal;
    view.labSucRate.text = winRate(summary);
    view.labCurSucState.text = streakText(summary);
    view.labRank.text = rankId > 0 ? `帮派排名：${rankId}` : '未上榜';
    view.boxNextStageInfo.visible = next !== undefined;
    view.labMaxStageTip.visible = next === undefined;
    if (next) this.renderNext(next, dwVal);
    this.renderSeason();
  }

  private renderNext(next: CBStageInfo, points: number): void {
    const brown = (text: string) => RTTool.cStr(text, textColor.sentence, 22);
    const { labNextStageDesc, listNextStageRwd } = this.view;
    labNextStageDesc.innerHTML =
      brown('距离下一段位还差') +
      RTTool.cStr(next.scoreSec[0]! - points, textColor.bad, 22) +
      brown('分，达到下一段位所有成员可获得以下奖励：');
    listNextStageRwd.array = ItemTool.splitAsItems(next.seasonRwd);
  }

  private renderSeason(): void {
    const { view, summary } = this;
    if (!summary) return;
    const { season, foe, time } = seasonTexts(summary, MyLogicData.data.serverNow);
    view.labCurSeason.text = season;
    view.labCurFoe.text = foe;
    view.labSeasonT.text = time;
  }
}
