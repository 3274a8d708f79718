import { numbered } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guildskillUI } from '#src/gamePlay/ui/clan/guildskillUI';
import { SysRef } from '../../../SysRef';
import { CardAttrs } from '../../card/cardBase/CardAttrs';
import { FunID } from '../../funcOpen/FunID';
import { ManagerBase } from '../../ManagerBase';
import { IntroPanel } from '../../messageBox/IntroPanel';
import { CoinType } from '../../shop/CoinType';
import { ClanCmd } from '../ClanCmd';
import { ClanRet } from '../ClanRet';
import { passesGate } from '../gate';
import { MyClanData } from '../MyClanData';
import { ClanSkillCmd } from './ClanSkillCmd';
import { ClanSkills, tabJobs } from './ClanSkills';
import { ClanSkillTpl } from './ClanSkillTpl';
import { NodePage } from './NodePage';
import { hasMore, pricesOf } from './showCost';
import { talentTier } from './skillTier';
import { TalentPage } from './TalentPage';

const help = 12;

/** Constant: the nodes that a job needs before its talents open. */
const nodesForTalents = 215;

/** What members learn for the heroes of each job. */
export class ClanSkillManager extends ManagerBase<guildskillUI> {
  readonly skills = new ClanSkills();
  private nodePage!: NodePage;
  private talentPage!: TalentPage;
  private job = tabJobs[0]!;

  /** Jobs for which the next node can be lit. */
  private readonly canLight = new Set<number>();

  constructor() {
    super(guildskillUI, 'guild.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.CLAN_SKILL, ClanSkillTpl);
    this.hear(ClanSkillCmd.MSG_INFO, this.updateInfo);
    this.onNotice(LoginNotice.BASE_LOADING_OK, () =>
      this.skills.arrange(TplTable.getTbl(TplType.CLAN_SKILL).getTplUnits()),
    );
    this.onNotice(ClanCmd.CLAN_UPDATED, this.updateHeroes);
    this.onCall(UINotice.UPDATE_WEALTH, this.refresh);
    SendMsgTools.addOperMsgHandler(ClanCmd.MSG_CODE, (_code, result, param) => {
      if (result === ClanRet.SKILL_RISEN) this.celebrate(Number(param?.nParam1 ?? 0));
    });
    CardAttrs.bindAttrByJob(this.getAttrs, this);
  }

  override beforeOpen(): boolean {
    return passesGate();
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ friend: SysRef.clanManager });
    this.nodePage = new NodePage(view, this.skills);
    this.talentPage = new TalentPage(view, this.skills);
    view.tabJob.on('change', this, this.chooseJob);
    this.onClick({
      btnTip: () => IntroPanel.getMe().showIntro(help),
      btnType: this.switchLine,
      btnUP: this.upgrade,
      btnReset1: () => this.nodePage.reset(this.job),
      btnReset2: () => this.talentPage.reset(this.job),
    });
    for (const button of [view.add1, view.btnadd3]) {
      button.on('click', this, () => CoinType.getCoinWay(CoinType.CLAN_CONTRI));
    }
    for (const button of [view.add2, view.btnadd4]) {
      button.on('click', this, () => CoinType.getCoinWay(CoinType.GOLD));
    }
  }

  override afterOpen(): void {
    const { view } = this;
    view.btnType.selected = false;
    this.job = tabJobs[0]!;
    view.tabJob.selectedIndex = 0;
    this.refresh();
  }

  /** What all heroes of a job have of it, while the player is in a clan. */
  private getAttrs(job: number) {
    return MyClanData.ClanName ? this.skills.attrsOf(job) : [];
  }

  private updateInfo(info: netData.stSyncClanGuildskill): void {
    this.skills.sync(info);
    this.updateHeroes();
  }

  private updateHeroes(): void {
    CardAttrs.attrsChanged();
    this.refresh();
  }

  private refresh(): void {
    this.checkTip();
    if (this.isOpen) this.renderPanel();
  }

  /** No dot outside this window tells of it. */
  protected override checkTip(): void {
    if (!MyClanData.ClanName || !SysRef.funcopenManager.sysAvailable(FunID.CLAN)) return;
    for (const job of tabJobs) {
      const next = this.skills.node(job, 1);
      if (next && pricesOf(next.cost1).every(hasMore)) this.canLight.add(job);
      else this.canLight.delete(job);
    }
  }

  // ---- the window ----

  private get showsTalents(): boolean {
    return this.view.btnType.selected;
  }

  /** Whether the talents of a job are open; the player is told when they are not. */
  private talentsOpen(job: number): boolean {
    const needed = constantOf(nodesForTalents);
    const open = this.skills.orderOf(job) >= needed;
    if (!open) SendMsgTools.message(`需要本职业常规技能达到${talentTier(needed)}重天`);
    return open;
  }

  private chooseJob(): void {
    const { tabJob } = this.view;
    const job = tabJobs[tabJob.selectedIndex] ?? this.job;
    if (job === this.job) return;
    if (this.showsTalents && !this.talentsOpen(job)) {
      tabJob.selectedIndex = tabJobs.indexOf(this.job);
      return;
    }
    this.job = job;
    this.renderPanel();
  }

  private switchLine(): void {
    const { btnType } = this.view;
    if (btnType.selected && !this.talentsOpen(this.job)) btnType.selected = false;
    this.talentPage.choose(0);
    this.renderPanel();
  }

  private renderPanel(): void {
    const { view, job, showsTalents } = this;
    view.btnType.label = showsTalents ? '常 规' : '天 赋';
    view.boxNormal.visible = !showsTalents;
    view.boxTalent.visible = showsTalents;
    const dots = numbered(view, 'imgTip');
    for (const [index, dot] of dots.entries()) {
      dot.visible = !showsTalents && this.canLight.has(tabJobs[index]!);
    }
    (showsTalents ? this.talentPage : this.nodePage).show(job);
  }

  private upgrade(): void {
    const skillid = this.showsTalents ? this.talentPage.order : 0;
    this.sendRpcNotice(ClanSkillCmd.REQ_UP, {
      clanskilltype: Number(this.showsTalents),
      jobtype: this.job,
      skillid,
      opttype: 0,
    });
  }

  /** `place` is the node that was lit, or the talent from 0 on. */
  private celebrate(place: number): void {
    if (!this.isOpen) return;
    if (this.showsTalents) this.talentPage.celebrate(place);
    else this.nodePage.celebrate(place);
  }
}
