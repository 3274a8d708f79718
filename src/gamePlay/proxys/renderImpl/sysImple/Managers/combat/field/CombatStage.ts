import {
  type BmpFontLabel,
  Box,
  combatTimer,
  combatTweener,
  controlsIn,
  type Label,
  type List,
  type ProgressBar,
  type Sprite,
} from '#engine';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { UITools } from '#src/game/bry/render/sysTools/utils/UITools';
import { MotionCfg } from '#src/gamePlay/proxys/avatarImpl/animation/MotionCfg';
import type { PlayerRole } from '#src/gamePlay/proxys/avatarImpl/role/PlayerRole';
import type { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { statusRow } from '#src/gamePlay/ui/combat/combatStage';
import { CardCamp } from '../../card/type/CardCamp';
import type { StatusChange } from '../record/CombatRecord';
import type { BuffIconCell } from '../statuses/BuffIconCell';
import type { SkillInfo } from '../tpl/SkillTpl';
import { MoveType } from '../type/MoveType';
import { CombatConst } from './CombatConst';
import { TweenProgBar } from './TweenProgBar';

/** What a slot needs of a change that brings a status. */
type StatusGain = Pick<StatusChange, 'changetype' | 'statusid' | 'statuslv'> &
  Partial<StatusChange>;

interface Controls {
  /** The part that moves. */
  boxRoot: Box;
  /** Holds the figure; it has no size, so that effects stand on the figure's feet. */
  boxModel: Box;
  boxHud: Box;
  progHP: ProgressBar;
  progHP1: ProgressBar;
  progShield?: ProgressBar;
  labHP?: Label;
  imgCamp?: IconApe;
  labLev?: Label | BmpFontLabel;
  listBuffs: List<BuffIconCell>;
}

/** How far before its target a unit stops: with a skill, and to take a blow for it. */
const strikeDistance = 180;
const guardDistance = 90;

const dodgeWay = 80;
const dodgeTime = 150;

/** The place of one unit on the battlefield, with its figure and its bars. */
export class CombatStage extends Box {
  /** Its place in the line-up of its side, 0 to 5. */
  index = -1;

  /** The place in front of which the unit stands now, -1 at home. */
  movedIndex = -1;

  private found: Controls | null = null;
  private foe = false;
  private unit: Cret | null = null;
  private figure: PlayerRole | null = null;

  private home = { x: 0, y: 0 };
  private hudHeight = 0;
  private relives = 0;
  private isDead = false;
  private showHud = true;

  /** Must run before anything else. */
  checkInit(isFoe: boolean): void {
    this.foe = isFoe;
    if (this.found) return;
    const { boxRoot, boxHud, labHP } = this.controls;
    this.home = { x: boxRoot.x, y: boxRoot.y };
    this.hudHeight = -boxHud.y;
    if (labHP) labHP.visible = false;
  }

  get controls(): Controls {
    this.found ??= controlsIn<Controls>(this);
    return this.found;
  }

  get root(): Box {
    return this.controls.boxRoot;
  }

  get modelStage(): Box {
    return this.controls.boxModel;
  }

  get model(): PlayerRole | null {
    return this.figure;
  }

  get cret(): Cret | null {
    return this.unit;
  }

  get isFoe(): boolean {
    return this.foe;
  }

  get moved(): boolean {
    return this.movedIndex !== -1;
  }

  /** Returns to life that are announced and not yet shown. */
  get reliveLater(): number {
    return this.relives;
  }

  set reliveLater(value: number) {
    this.relives = Math.max(value, 0);
  }

  // ---- the unit ----

  attachCret(cret: Cret, hideHud = false): void {
    this.checkRemoveModel();
    this.unit = cret;
    this.figure = ModelType.getSceneModel(cret);
    if (this.figure) this.modelStage.addChildAt(this.figure, 0);
    cret.sv(CretVK.MODEL, this.figure);
    this.movedIndex = -1;
    this.relives = 0;
    this.isDead = false;
    this.showHud = !hideHud;
    const { boxHud, imgCamp, labLev } = this.controls;
    boxHud.visible = this.showHud;
    boxHud.y = -Math.max(this.hudHeight, this.bodyHeight);
    if (imgCamp) imgCamp.resID = CardCamp.getFlagRes(cret.getTplInfo()?.camp ?? CardCamp.ALL);
    if (labLev) labLev.text = cret.level ?? '';
    this.refreshHPNFury(true);
    this.refreshStatusList();
  }

  private get bodyHeight(): number {
    return (this.figure?.bodyHeight ?? 0) * this.modelStage.scaleY;
  }

  removeCret(): void {
    combatTimer.clearAll(this);
    combatTweener.clearAll(this.root);
    combatTweener.clearAll(this.modelStage);
    this.modelStage.x = 0;
    this.checkRemoveModel();
    this.removeEffects();
    this.unit?.sv(CretVK.MODEL, null);
    this.unit = null;
    this.refreshStatusList();
  }

  /** Words and effects that still play on the unit. */
  private removeEffects(): void {
    const { boxRoot, boxModel, boxHud } = this.controls;
    const own: Sprite[] = [boxModel, boxHud];
    for (const node of [...boxRoot.children, ...boxModel.children]) {
      if (!own.includes(node)) node.destroy();
    }
  }

  /** Hands the figure over to a layer of the battlefield, where it stands as it did here. */
  releaseModel(layer: Sprite): void {
    const { figure, modelStage } = this;
    if (!figure) return;
    this.figure = null;
    UITools.changeLayer(figure, layer);
    figure.scale(this.facing(layer) * modelStage.scaleY, modelStage.scaleY);
  }

  checkRemoveModel(): void {
    this.figure?.dispose();
    this.figure = null;
  }

  // ---- hit points ----

  /** Redraws the bars; it is here that a unit falls, or rises again. */
  refreshHPNFury(forbidTween = false): void {
    if (!this.unit) return;
    const { curHP = 0, curShield = 0, maxHP = 0 } = this.unit;
    this.drawBars(curHP, curShield, Math.max(maxHP, curHP + curShield), forbidTween);
    const { labHP } = this.controls;
    if (labHP) labHP.text = `${curHP}/${maxHP}`;
    if (curHP <= 0) this.fall();
    else if (this.isDead) this.rise();
  }

  /** The shield goes on where the hit points end. */
  private drawBars(life: number, shield: number, whole: number, forbidTween: boolean): void {
    const { progHP, progHP1, progShield } = this.controls;
    for (const bar of [progHP, progHP1]) {
      if (bar instanceof TweenProgBar) bar.tween = !forbidTween;
      bar.value = life / whole;
    }
    if (!progShield) return;
    if (progShield instanceof TweenProgBar) progShield.tween = !forbidTween;
    progShield.value = shield / whole;
    progShield.x = progHP.x + progHP.width * progHP.value;
  }

  private fall(): void {
    this.isDead = true;
    this.controls.boxHud.visible = false;
    if (!this.figure) return;
    this.figure.dead = true;
    this.figure.gotoAndPlay(false, MotionCfg.DIE, true);
  }

  private rise(): void {
    this.isDead = false;
    this.reliveLater--;
    this.controls.boxHud.visible = this.showHud;
    if (!this.figure) return;
    combatTweener.clearAll(this.figure);
    this.figure.dead = false;
    this.figure.gotoAndPlay(true, MotionCfg.IDLE, true);
  }

  // ---- statuses ----

  refreshStatusList(): void {
    const { listBuffs } = this.controls;
    const statuses = [...(this.unit?.stateArr ?? [])];
    const step = (statusRow.width - statusRow.size) / Math.max(statuses.length - 1, 1);
    listBuffs.spaceX = Math.min(0, step - statusRow.size);
    listBuffs.array = statuses;
  }

  attachStatus(change: StatusGain): void {
    const dwStatusId = change.statusid;
    const held = this.unit?.states[dwStatusId];
    const dwLevel = change.statuslv || held?.dwLevel || 1;
    const statusplies = change.statusplies || held?.statusplies;
    this.unit?.attachState({ ...change, dwStatusId, dwLevel, statusplies }, true);
    this.refreshStatusList();
  }

  /** A status that goes on may lie on the unit more or less often than before. */
  renewLayers({ statusid, statusplies }: StatusChange): void {
    const held = this.unit?.states[statusid];
    if (!held || !statusplies) return;
    held.statusplies = statusplies;
    if (held.templateInfo) this.figure?.addStateEff(held.templateInfo, statusplies);
    this.refreshStatusList();
  }

  deleteStatus(statusId: number): void {
    this.unit?.deleteStatus(statusId, true);
    this.refreshStatusList();
  }

  updateStatesAfterRound(): void {
    this.unit?.updateStatesAfterRound();
    this.refreshStatusList();
  }

  // ---- ways ----

  /** Runs in front of a unit, with a skill or to protect it. Answers how long that takes. */
  move2Target(target: CombatStage, row: SkillInfo | null = null, delay = 0): number {
    const stays =
      target === this || target.index === this.movedIndex || target.movedIndex === this.index;
    if (stays || !this.figure || this.figure.dead) return 0;
    this.movedIndex = target.index;
    combatTimer.once(delay, this, this.startMove, [target, row], false);
    return this.moveTime(row);
  }

  /** How long it takes to run in front of a unit. */
  moveTime(row: SkillInfo | null): number {
    if (!row || row.moveType === MoveType.NORMAL) return CombatConst.MOVE_TIME;
    return this.figure?.doll.getMotionT(row.moveMotion) ?? 0;
  }

  /** Runs home, where the unit has left it. Answers how long that takes. */
  moveBack(delay = 0): number {
    if (!this.moved || this.figure?.dead) return 0;
    this.movedIndex = -1;
    combatTimer.once(delay, this, this.startWayBack, [], false);
    return CombatConst.MOVE_TIME;
  }

  /** Steps aside and comes back. */
  checkDodge(): void {
    const { modelStage } = this;
    if (combatTweener.isTweening(modelStage)) return;
    const end = () => combatTweener.to(modelStage, { x: 0 }, dodgeTime);
    combatTweener.to(modelStage, { x: -dodgeWay }, dodgeTime, { end });
  }

  /** Lifts the unit onto a layer of the battlefield, or with the slot itself puts it back. */
  changeRootLayer(layer: Sprite): void {
    UITools.changeLayer(this.root, layer);
    this.root.scaleX = this.facing(layer);
  }

  /** Ends whatever moves the unit, and puts it back into its slot. */
  standHome(): void {
    combatTweener.clearAll(this.root);
    this.changeRootLayer(this);
    this.recoverStagePos();
  }

  recoverStagePos(): void {
    this.movedIndex = -1;
    this.root.pos(this.home.x, this.home.y);
  }

  private startMove(target: CombatStage, row: SkillInfo | null): void {
    const { root } = this;
    const distance = row ? strikeDistance + row.castPosOffX : guardDistance;
    const { x, y } = target.root.toNode(root.parent!, distance, 0);
    const end = () => this.moveFinish(row, target);
    if (row) this.showMoveEffect(row);
    const time = row && row.moveMotion !== '0' ? this.playMove(row.moveMotion) : 0;
    switch (row?.moveType) {
      case MoveType.MOTION:
        combatTweener.to(root, { x, y }, time - row.moveDelay, { delay: row.moveDelay, end });
        break;
      case MoveType.MOMENT_MOTION:
        combatTweener.to(root, { x, y }, 0, { delay: time, end });
        break;
      default:
        combatTweener.to(root, { x, y }, CombatConst.MOVE_TIME, { end });
    }
  }

  private playMove(motion: string): number {
    this.figure?.gotoAndPlay(false, motion, true);
    return this.figure?.doll.getMotionT(motion) ?? 0;
  }

  private showMoveEffect({ moveEff }: SkillInfo): void {
    const [id, x = 0, y = 0] = StrTools.splitAsInt(moveEff);
    const effect = ResGetTools.playSkEffect(this.root, id);
    if (effect && (x || y)) effect.x = x;
    if (effect && y) effect.y = y;
  }

  /** Whoever helps a friend turns round to it. */
  private moveFinish(row: SkillInfo | null, target: CombatStage): void {
    if (row && target.foe === this.foe) this.root.scaleX = -this.facing(this.root.parent!);
  }

  /** The side of the enemies is drawn mirrored, other layers are not. */
  private facing(layer: Sprite): number {
    return layer === this || !this.foe ? 1 : -1;
  }

  private startWayBack(): void {
    const { root, home } = this;
    const { x, y } = this.toNode(root.parent!, home.x, home.y);
    combatTweener.to(root, { x, y }, CombatConst.MOVE_TIME);
  }
}
