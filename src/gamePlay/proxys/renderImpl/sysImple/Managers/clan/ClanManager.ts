import { looseEquals } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guild1UI } from '#src/gamePlay/ui/clan/guild1UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { openDoor, openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { openPointShop } from '../Others/openPointShop';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { PointTabType } from '../shop/PointTabType';
import { ClanApplyListPanel } from './ClanApplyListPanel';
import { ClanCmd } from './ClanCmd';
import { ClanDefNoticePanel } from './ClanDefNoticePanel';
import { ClanJobType } from './ClanJobType';
import { ClanLevelTpl } from './ClanLevelTpl';
import { ClanListPanel } from './ClanListPanel';
import { ClanMemberPanel } from './ClanMemberPanel';
import { ClanRankPanel } from './ClanRankPanel';
import { ClanRecruitPanel } from './ClanRecruitPanel';
import { ClanRet } from './ClanRet';
import { ClanTpl } from './ClanTpl';
import { openClanDoors } from './clanDoors';
import { giftsLeft } from './giftsLeft';
import { MyClanData } from './MyClanData';
import { noticeMarkup } from './noticeText';

const { CLAN, CLAN_APPLY, CLAN_SKILL, CLAN_BOSS, CLAN_RED_BAG, CLAN_DONATE, HOME } = RDType;

/** Scenes that only members see; "guild" itself is where the others find a clan. */
const ofMembers = /^guild./;

/** The home of the player's clan. It hears what the server tells of the clan. */
export class ClanManager extends ManagerBase<guild1UI> {
  private applicants: readonly netData.stInviteMsg[] = [];

  /** The player is known to be without a clan. */
  private isAlone = false;

  constructor() {
    super(guild1UI, 'guild.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.CLAN, ClanTpl);
    this.registerTplParser(TplType.CLAN_LEV, ClanLevelTpl);
    this.hear(ClanCmd.RET_CLAN_INFO, this.updateClanInfo);
    this.hear(ClanCmd.MSG_DATA_CHANGE, this.handleDataChange);
    this.hear(ClanCmd.RET_CLAN_ALL_MASS, ({ msg }) => {
      MyClanData.members = msg;
    });
    this.hear(ClanCmd.MSG_PLAYER_GIVE_TIMES, this.takeGiveTimes);
    this.hear(ClanCmd.RET_CLAN_APPLY, this.takeApplicants);
    this.hear(ClanCmd.RET_CLAN_DEL_APPLY, this.dropApplicant);
    this.hear(ClanCmd.RET_EXITED, this.takeExit);
    SendMsgTools.addOperMsgHandler(ClanCmd.MSG_CODE, (_code, result) => this.takeResult(result));
    openClanDoors();
    // They hear the server too, also before they are opened.
    ClanListPanel.getMe();
    ClanRankPanel.getMe();
    ClanMemberPanel.getMe();
    ClanApplyListPanel.getMe();
    ClanRecruitPanel.getMe();
  }

  private takeExit(): void {
    const { ClanName } = MyClanData;
    this.leaveClan();
    if (ClanName) SendMsgTools.message(`您已不在家族【${ClanName}】中`);
  }

  /** Forgets the clan, and closes what shows it. */
  leaveClan(): void {
    this.isAlone = true;
    MyClanData.dispose();
    this.applicants = [];
    for (const window of UIStage.getInstance().openManagers) {
      if (ofMembers.test(window.view.name)) window.closeMe();
    }
    for (const dot of [CLAN, HOME, CLAN_APPLY, CLAN_DONATE]) RDBinder.sendTip(this, dot, false);
    this.sendNotice(ClanCmd.CLAN_UPDATED);
  }

  // ---- the window ----

  /** Who has no clan finds one first. */
  override beforeOpen(): boolean {
    if (!SysRef.funcopenManager.panelCanOpen(FunID.CLAN)) return false;
    if (MyClanData.ClanDB) return true;
    ClanListPanel.getMe().openMe();
    return false;
  }

  override initPanel(): void {
    const { view } = this;
    RDBinder.bindRD(view.imgTipApply, CLAN_APPLY);
    RDBinder.bindRD(view.imgTipDonate, CLAN_DONATE);
    RDBinder.bindRD(view.imgTipSkill, CLAN_SKILL);
    RDBinder.bindRD(view.imgTipBoss, CLAN_BOSS);
    RDBinder.bindRD(view.imgTipRedBag, CLAN_RED_BAG);
    this.onClick({
      btnMember: () => ClanMemberPanel.getMe().openMe(),
      btnList: () => ClanRankPanel.getMe().openMe(),
      btnNotice: () => ClanDefNoticePanel.getMe().openMe(),
      btnDonate: () => openDoor('openClanDonation'),
      btnQuest: () => openManager(SysRef.clanTaskManager),
      btnSkill: () => openManager(SysRef.clanSkillManager),
      btnBoss: () => openManager(SysRef.clanBossManager),
      btnRedBag: () => openManager(SysRef.clanRedBagManager),
      btnClanBattle: () => openManager(SysRef.clanBattleManager),
      btnShop: () => openPointShop(PointTabType.CLAN),
    });
  }

  override afterOpen(): void {
    this.renderPanel();
    this.sendRpcNotice(ClanCmd.REQ_CLAN_INFO);
  }

  private renderPanel(): void {
    const { view } = this;
    const { ClanData: info, ClanDB: clan } = MyClanData;
    if (!view || !info || !clan) return;
    const { szName, dwLevel, szNotice, i64CurrentExp: funds } = clan;
    view.labName.text = szName;
    view.labMaster.text = info.masterName;
    view.labNum.text = `${info.nNowMember}/${info.nMaxMember}`;
    view.labLev.text = `等级：${dwLevel || ''}`;
    view.labWeekContr.text = `本周总活跃：${info.totalGuildtaskVal}`;
    const next = TplTable.getTbl(TplType.CLAN_LEV).getTplInfo(Number(dwLevel) + 1);
    view.labFund.text = next ? `${funds}/${next.money4up}` : funds;
    view.progExp.value = next ? funds / next.money4up : 1;
    view.htmlNotice.innerHTML = noticeMarkup(szNotice, textColor.sentence);
    view.btnNotice.visible = MyClanData.ClanPower > ClanJobType.MASS;
  }

  // ---- what the server tells ----

  private updateClanInfo(info: netData.stCertSendClanMsgRet): void {
    const before = MyClanData.ClanDB;
    MyClanData.ClanData = info;
    const clan = MyClanData.ClanDB;
    if (before && !clan) this.leaveClan();
    if (before && clan) tellFunds(clan.i64CurrentExp - before.i64CurrentExp);
    if (MyClanData.ClanPower === ClanJobType.MASS) this.applicants = [];
    this.renderPanel();
    this.checkTip();
    this.sendNotice(ClanCmd.CLAN_UPDATED);
    if (!clan) return;
    const joins = this.isAlone;
    this.isAlone = false;
    if (ClanListPanel.isShown) {
      ClanListPanel.closeFinder();
      this.openMe();
    } else if (joins) SendMsgTools.message(`您已加入家族【${clan.szName}】`);
  }

  private handleDataChange(membership: netData.stCretSendSocialToGameSvr): void {
    MyClanData.myData = membership;
    this.renderPanel();
    this.sendNotice(ClanCmd.CLAN_UPDATED);
  }

  private takeGiveTimes(times: netData.stClanGiveTimes): void {
    MyClanData.GiveTime = times;
    this.checkTip();
  }

  private takeApplicants({ msg }: netData.stCertGetApplyPlayerRet): void {
    this.applicants = msg;
    this.checkTip();
  }

  private dropApplicant({ onlyId }: netData.stCertDeleteInviteUser): void {
    this.applicants = this.applicants.filter(({ onlyid }) => !looseEquals(onlyid, onlyId));
    this.checkTip();
  }

  private takeResult(result: number): void {
    if (result === ClanRet.FOUNDED) {
      // Whoever has gone on since reads of it.
      if (ClanListPanel.isShown) this.openMe();
      this.sendRpcNotice(ClanCmd.REQ_CLAN_INFO);
    } else if (result === ClanRet.NOTICE_CHANGED) ClanDefNoticePanel.getMe().closeMe();
    else if (result === ClanRet.JOB_CHANGED || result === ClanRet.NO_ATTEMPTS) {
      this.sendRpcNotice(ClanCmd.REQ_CLAN_INFO);
    }
  }

  protected override checkTip(): void {
    if (!MyClanData.ClanDB || !SysRef.funcopenManager.sysAvailable(FunID.CLAN)) return;
    const gifts = giftsLeft() > 0;
    const applicants = this.applicants.length > 0;
    RDBinder.sendTip(this, CLAN_DONATE, gifts);
    RDBinder.sendTip(this, CLAN_APPLY, applicants);
    for (const dot of [CLAN, HOME]) RDBinder.sendTip(this, dot, gifts || applicants);
  }
}

function tellFunds(change: number): void {
  if (change > 0) SendMsgTools.message(`行会资金+${change}`);
  else if (change < 0) SendMsgTools.message(`行会资金${change}`);
}
