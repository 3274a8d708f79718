import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shenqiUI } from '#src/gamePlay/ui/relic/shenqiUI';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { MessageBox } from '../messageBox/MessageBox';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { DailyTaskCmd } from '../task/DailyTaskCmd';
import { RelicActedTip } from './RelicActedTip';
import { RelicCmd } from './RelicCmd';
import { RelicListManager } from './RelicListManager';
import { RelicScreen } from './RelicScreen';
import { type Relic, Relics, recast, relicCount, relicRow } from './Relics';
import { type RelicInfo, RelicTpl } from './RelicTpl';
import { openRelicDoors } from './relicDoors';
import { milestones, type RelicWithRow, skillText } from './skillText';
import { RelicEmblemManager } from './subsys/RelicEmblemManager';
import { RelicSys } from './subsys/RelicSys';
import { RelicUpTip } from './subsys/RelicUpTip';
import { RelicEmblemTpl } from './tpl/RelicEmblemTpl';
import { RelicRefineTpl } from './tpl/RelicRefineTpl';
import { RelicSkillTpl } from './tpl/RelicSkillTpl';
import { RelicUpTpl } from './tpl/RelicUpTpl';
import { isClaimable, tasksOf } from './wakingTasks';

const success = 0;
const everything = -1;
const helpText = 1011;
const growthEffect = '20000502';

/** Seconds before a relic can be recast, so that nobody does it by accident. */
const thinkingTime = 5;

/** Knows the player's relics, and has the screen on which they wake and grow. */
export class RelicManager extends ManagerBase<shenqiUI> {
  static readonly RELIC_NUM = relicCount;
  static readonly SKILL_NUM = milestones;

  private readonly relics = new Relics();
  private screen!: RelicScreen;

  /** The relic on the screen, 0 before the first opening, and the one to open it with. */
  private current = 0;
  private pending = 0;

  /** The page that was open last. */
  private lastTab = 0;

  constructor() {
    super(shenqiUI, 'shenqi.json');
  }

  /** What the skill of a relic does, in markup; with `sum` in short. */
  static getSkillVal(info: RelicWithRow, showRefine = true, sum = 0): string {
    return skillText(info, showRefine, sum !== 0);
  }

  override initManager(): void {
    openRelicDoors();
    this.registerTplParser(TplType.RELIC, RelicTpl);
    this.registerTplParser(TplType.RELIC_UP, RelicUpTpl);
    this.registerTplParser(TplType.RELIC_SKILL, RelicSkillTpl);
    this.registerTplParser(TplType.RELIC_REFINE, RelicRefineTpl);
    this.registerTplParser(TplType.RELIC_EMBLEM, RelicEmblemTpl);
    this.hear(RelicCmd.MSG_INFO, this.takeAll);
    this.hear(RelicCmd.RET_ACT_TASK, this.takeTask);
    this.hear(RelicCmd.RET_LEVEL_UP, this.takeLevel);
    this.hear(RelicCmd.RET_SKILL_UP, this.takeSkill);
    this.hear(RelicCmd.RET_REFINE_UP, this.takeRefining);
    this.hear(RelicCmd.RET_EMBLEM_UP, this.takeEmblem);
    this.hear(RelicCmd.RET_REDO, this.takeRecast);
    SendMsgTools.onRefusal(RelicCmd.REQ_UP_OPER, endSteps);
    this.onCall(DailyTaskCmd.UPDATE_ACH_INFO, this.refresh);
  }

  // ---- what others ask ----

  getData(index: number): Relic {
    return this.relics.get(index);
  }

  /** The relic that wakes up next, and how many of its tasks are done. */
  get Acting(): { index: number; val: number } | null {
    return this.relics.acting;
  }

  /** By the numbers of the relics, whether they can grow by level, by skill and by refining. */
  get funcAct(): { readonly [index: number]: readonly boolean[] } {
    const all = TplTable.getTbl(TplType.RELIC).getTplUnits();
    return Object.fromEntries(all.map(({ id }) => [id, this.relics.growthOf(id)]));
  }

  get CurrRelic(): Relic {
    return this.relics.get(this.current || 1);
  }

  /** The view in whose boxes the pages stand. */
  get ui(): shenqiUI {
    return this.view;
  }

  /** Shows another relic; the first one for a number that there is not. */
  set CurrIndex(index: number) {
    if (index === this.current) return;
    this.current = relicRow(index) ? index : 1;
    this.renderPanel();
    this.call(RelicCmd.UPDATE_INDEX, { index: this.current });
  }

  openByIndex(index: number): void {
    this.pending = index;
    this.openMe();
  }

  reqAct(index: number, taskindex: number): void {
    this.sendRpcNotice(RelicCmd.REQ_ACT_TASK, { index, taskindex });
  }

  /** Asks for a step of the relic on the screen; false when that has to wait. */
  reqGrow(gradetype: number, parm1 = 0): boolean {
    const request = { index: this.CurrRelic.index, gradetype, parm1 };
    return this.sendRpcNotice(RelicCmd.REQ_UP_OPER, request, endSteps);
  }

  // ---- what the server tells ----

  private takeAll({ infos }: netData.pbGodWeapons): void {
    for (const record of infos) this.relics.put(record);
    this.refresh();
    this.call(RelicCmd.UPDATE_SUB_SYS, { type: everything });
    SysRef.combatInfoManager?.renderRelic();
  }

  private takeTask({ thecode, index, task }: netData.pbQueryActGodWeaponRet): void {
    SendMsgTools.msgByOper(RelicCmd.RET_ACT_TASK, thecode);
    if (thecode !== success) return;
    const slept = !this.relics.isAwake(index);
    this.store(index, { task });
    if (slept && this.relics.isAwake(index)) this.welcome(index);
    SysRef.combatInfoManager?.renderRelic();
  }

  /** A relic has woken up: the next one is shown. */
  private welcome(index: number): void {
    RelicActedTip.getMe().open({ index });
    this.call(RelicCmd.UPDATE_SUB_SYS, { type: everything });
    if (index < relicCount) this.CurrIndex = index + 1;
  }

  private takeLevel({ thecode, index, lev, exp }: netData.pbQueryGradeGodWeaponLevRet): void {
    if (!this.hasGrown(RelicCmd.RET_LEVEL_UP, thecode)) {
      endSteps();
      return;
    }
    const prev = this.relics.get(index).lev;
    if (lev > prev) {
      RelicUpTip.getMe().open({ index, prev, next: lev });
      endSteps();
    }
    this.grow(index, { lev, exp }, RelicSys.LEVEL);
  }

  private takeSkill(result: netData.pbQueryGradeGodWeaponSkillLevRet): void {
    const { thecode, index, skilllev } = result;
    if (!this.hasGrown(RelicCmd.RET_SKILL_UP, thecode)) return;
    this.grow(index, { skilllev }, RelicSys.SKILL);
  }

  private takeRefining({ thecode, index, jllev }: netData.pbGradeGodWeaponJLLevRet): void {
    if (!this.hasGrown(RelicCmd.RET_REFINE_UP, thecode)) return;
    this.grow(index, { jllev }, RelicSys.REFINE);
  }

  private takeEmblem({ thecode, index, sylev }: netData.pbGradeGodWeaponSYRet): void {
    if (!this.hasGrown(RelicCmd.RET_EMBLEM_UP, thecode)) return;
    this.grow(index, { sylev }, RelicSys.EMBLEM);
    RelicEmblemManager.getMe().closeMe();
  }

  private takeRecast({ thecode, index, gotitems }: netData.pbQueryGodWeaponRebornRet): void {
    if (!this.hasGrown(RelicCmd.RET_REDO, thecode)) return;
    this.grow(index, recast(index), everything);
    if (gotitems.length > 0) ItemGetPanel.getMe().showPanel(gotitems);
  }

  private hasGrown(code: string, result: number): boolean {
    SendMsgTools.msgByOper(code, result);
    return result === success;
  }

  private grow(index: number, values: Partial<Relic>, type: number): void {
    if (this.isOpen) ResGetTools.playSkEffect(this.view.boxEff, growthEffect);
    this.store(index, values);
    this.call(RelicCmd.UPDATE_SUB_SYS, { type });
  }

  private store(index: number, values: Partial<Relic>): void {
    this.relics.put({ ...this.relics.get(index), ...values });
    this.refresh();
  }

  // ---- the screen ----

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.RELIC);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ noTween: true });
    this.screen = new RelicScreen(view, this.relics);
    this.onClick({
      btnList: () => RelicListManager.getMe().openMe(),
      btnTip: () => IntroPanel.getMe().showIntro(helpText),
      btnPrev: () => this.turn(-1),
      btnNext: () => this.turn(1),
      btnChlg: () => openManager(SysRef.cardFormatManager),
      btnRedo: this.askRecast,
      btnEmblem: () => RelicEmblemManager.getMe().open({ info: this.CurrRelic, tpl: this.row }),
      btnSkill: () => this.screen.toggleMilestones(),
      btnFashion: () => SysRef.relicFashionManager.open4Use(this.row),
    });
    view.listRelic.selectEnable = true;
    view.listRelic.selectHandler = (place) => this.choose(place + 1);
    view.tabRelicOper.on('change', this, this.rememberTab);
    RDBinder.bindRD(view.imgTipLev, RDType.RELIC_LEV);
    RDBinder.bindRD(view.imgTipSkill, RDType.RELIC_SKILL);
    RDBinder.bindRD(view.imgTipRefine, RDType.RELIC_REFINE);
  }

  override afterOpen(): void {
    this.CurrIndex = this.pending || this.wanted;
    this.pending = 0;
    this.view.tabRelicOper.selectedIndex = this.lastTab;
  }

  override afterClose(): void {
    this.view.tabRelicOper.selectedIndex = -1;
    this.screen.hideMilestones();
  }

  /** What the player is here for: to wake the next relic. */
  private get wanted(): number {
    return this.Acting?.index ?? relicCount;
  }

  private get row(): RelicInfo {
    return relicRow(this.CurrRelic.index)!;
  }

  private turn(step: number): void {
    this.CurrIndex = this.current + step;
  }

  /** A relic is tapped in the strip; those after the sleeping one stay out of reach. */
  private choose(index: number): void {
    if (index <= this.wanted) {
      this.CurrIndex = index;
      return;
    }
    SendMsgTools.message('需解锁上一个神器');
    this.view.listRelic.selectedIndex = this.current - 1;
  }

  private rememberTab(): void {
    const { selectedIndex } = this.view.tabRelicOper;
    if (selectedIndex >= 0) this.lastTab = selectedIndex;
  }

  private askRecast(): void {
    MessageBox.showMsg(
      '重铸后神器将回到初始状态,<br/>同时返还除金币外所有资源,是否重铸？',
      () => this.reqGrow(RelicSys.REDO),
      { thinkingTime },
    );
  }

  private refresh(): void {
    RDBinder.sendTip(this, RDType.RELIC, this.canWake());
    this.renderPanel();
  }

  /** Whether a task of the sleeping relic is done and waits to be handed in. */
  private canWake(): boolean {
    const { Acting } = this;
    if (!Acting || !SysRef.funcopenManager.sysAvailable(FunID.RELIC)) return false;
    return tasksOf(relicRow(Acting.index)!).some(isClaimable);
  }

  private renderPanel(): void {
    if (this.view && this.current) this.screen.show(this.current);
  }
}

/** The steps of a level no longer follow one another. */
function endSteps(): void {
  SysRef.relicLevManager.autoUp = false;
}
