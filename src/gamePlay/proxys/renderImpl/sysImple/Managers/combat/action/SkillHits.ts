import type { Sprite } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { MotionCfg } from '#src/gamePlay/proxys/avatarImpl/animation/MotionCfg';
import { CombatConst } from '../field/CombatConst';
import { CombatEffects } from '../field/CombatEffects';
import type { CombatStage } from '../field/CombatStage';
import type { EffectRecord, TargetRecord } from '../record/CombatRecord';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import type { SkillInfo } from '../tpl/SkillTpl';
import { AoeType } from '../type/AoeType';
import { DmgType } from '../type/DmgType';
import { ResolveEffType } from '../type/ResolveEffType';
import type { AtkRet } from './AtkRet';
import { guardsOf } from './guardsOf';
import type { SkillAct } from './SkillAct';
import { effectsIn, playSkillEffect } from './skillEffects';

/** One blow within a cast. */
interface Blow {
  ret: AtkRet;
  /** It brings statuses only. */
  isPureBuff: boolean;
  /** Its number among the blows of a staged skill, where statuses come with the one before; else -1. */
  stageIndex: number;
  mayBeatDown: boolean;
}

const wholeShare = 10_000;

/** How long a guard stays after the blow. */
const guardStay = 500;

const returnPrefix = '反伤';

/** Number kinds in the order in which a blow is named after them. */
const numberKinds = [
  DmgType.CRIT,
  DmgType.CRIT_HEAL,
  DmgType.DODGE,
  DmgType.RELIVE,
  DmgType.KEEP_ALIVE,
  DmgType.BUFF,
  DmgType.LEECH,
  DmgType.REFLECT,
];

/** These say nothing of the shield. */
const bareKinds = DmgType.DODGE | DmgType.LEECH | DmgType.REFLECT;

/**
 * The hits of one cast and what comes of them. Every operation that takes an offset begins there
 * and answers that of its end.
 */
export class SkillHits {
  /** How many targets of a staged skill have been hit directly. */
  private infections = 0;

  constructor(
    private readonly field: CombatFieldBase,
    private readonly act: SkillAct,
  ) {}

  /** Hits all targets at once. */
  hitSkill(start: number): number {
    const aim = this.explodesOnce ? this.act.getAoeAimTarget() : null;
    if (aim) this.processExplode(start, aim);
    const ends = this.act.targets.map((_, index) => this.hitOne(start, index));
    return Math.max(start, ...ends);
  }

  /** Hits one target, with all that the hit sets off. */
  hitOne(start: number, index: number): number {
    const target = this.act.targets[index]!;
    const { maineffect: main, specialeffects } = target;
    if (!main) return start;
    const stage = this.act.getStage(main.tmpid);
    const isPureBuff = isPureBuffTarget(main);
    const isStaged = !!this.tpl.infectionHit && !isPureBuff && DmgType.isDirect(main.damagemask);
    if (isStaged) this.infections++;
    const stageIndex = this.infections - 1;
    const mayBeatDown = !this.tpl.infectionHit || index === this.lastDirect;
    let time = start + (isStaged ? (numbers(this.tpl.infectionDelay)[stageIndex] ?? 0) : 0);
    if (main.relive > 0 && stage) stage.reliveLater++;
    if (stage && !this.explodesOnce && this.showsResult(main)) this.processExplode(time, stage);
    time += this.tpl.retDelay;
    const guardTime = time;
    const ret = getAtkRet(main, main.damagemask);
    if (main.changehp < 0 && this.field.isRelic(this.act.actInfo.tmpid))
      ret.dmgType |= DmgType.CRIT;
    time += this.processAtkRet(stage, { ret, isPureBuff, stageIndex, mayBeatDown }, time);
    const fall = mayBeatDown && this.willBeatDown(main, stage) ? dieTime(stage) : 0;
    const special = this.processSpecials(specialeffects, time, guardTime);
    const statuses = this.processStatuses(main, time + special);
    return time + Math.max(special + Math.max(statuses, this.wayHome(target)), fall);
  }

  /** Whether a blow shows on its target at all. */
  showsResult(main: EffectRecord): boolean {
    return this.showSkillRetEff(main.damagemask, isPureBuffTarget(main));
  }

  private get tpl(): SkillInfo {
    return this.act.skillTpl;
  }

  /** One explosion for all, where the skill is aimed. */
  private get explodesOnce(): boolean {
    return this.tpl.aoeType !== AoeType.SINGLE && !this.tpl.explodeOnTarget;
  }

  private get lastDirect(): number {
    return this.act.targets.findLastIndex(
      ({ maineffect: main }) =>
        !!main && !isPureBuffTarget(main) && DmgType.isDirect(main.damagemask),
    );
  }

  // ---- what a hit sets off ----

  /** Returned damage, drained life, a guard who takes the blow: answers how long all that takes. */
  private processSpecials(effects: EffectRecord[], time: number, guardTime: number): number {
    let end = time;
    let guardEnd = guardTime;
    for (const effect of effects) {
      const stage = this.act.getStage(effect.tmpid);
      if (!stage) continue;
      if (effect.relive > 0) stage.reliveLater++;
      const ret = getAtkRet(effect, DmgType.NORMAL);
      if (this.field.isRelic(effect.attackertmpid)) ret.dmgType |= DmgType.CRIT;
      if (effect.effecttype === ResolveEffType.SHARE_PAIN) {
        guardEnd += this.strikeGuard(stage, ret, guardEnd);
      } else {
        this.field.timeRun(time, () => this.showSpecial(stage, ret, effect.effecttype));
      }
      end = Math.max(end, guardEnd, time + this.processStatuses(effect, time));
    }
    return end - time;
  }

  /** The guard has stepped before the target with the cast, and goes home after the blow. */
  private strikeGuard(guard: CombatStage, ret: AtkRet, time: number): number {
    const blow = { ret, isPureBuff: false, stageIndex: -1, mayBeatDown: false };
    const length = this.processAtkRet(guard, blow, time);
    this.field.timeRun(time + length + guardStay, () => guard.moveBack());
    return length;
  }

  /** How long the guards take to be home again, or to fall: nobody acts or is struck on the way. */
  private wayHome(target: TargetRecord): number {
    const times = guardsOf([target]).map(({ tmpid, finalhp }) =>
      finalhp > 0 ? guardStay + CombatConst.MOVE_TIME : dieTime(this.act.getStage(tmpid)),
    );
    return Math.max(0, ...times);
  }

  private showSpecial(stage: CombatStage, ret: AtkRet, type: number): void {
    if (type === ResolveEffType.REFLECT_DMG) {
      const info = { ...ret, retPrefix: returnPrefix };
      this.field.numbers.flyNum(stage, DmgType.BUFF, ret.changeHP, ret.finalHP, info);
    } else if (type !== ResolveEffType.BUFF_ONLY) {
      this.processDmgRet(stage, ret);
    }
  }

  private processStatuses({ tmpid, statuschange }: EffectRecord, time: number): number {
    const changes = statuschange?.changeInfo ?? [];
    return this.field.processBuffs(this.act.getStage(tmpid), changes, time);
  }

  // ---- explosions ----

  private processExplode(start: number, stage: CombatStage): void {
    const { explodeDelay, explodeSound, explodeShake } = this.tpl;
    this.field.timeRun(start + explodeDelay, () => this.checkPlayExplodeEff(stage));
    this.field.checkPlaySound(explodeSound, start);
    this.field.checkShakeScreen(explodeShake, start, !stage.isFoe);
  }

  private checkPlayExplodeEff(stage: CombatStage): void {
    for (const item of effectsIn(this.tpl.explodeEff)) {
      const layer = this.field.getLayerOfEff(item.layer);
      const effect = playSkillEffect(layer ?? stage.modelStage, item, !!this.tpl.skExplode);
      if (!effect) continue;
      // Unlike that of other effects it holds also when it is 0.
      effect.pivotX = item.pivotX;
      effect.pivotY = item.pivotY;
      if (!layer) continue;
      const { x, y } = stage.modelStage.toNode(layer, 0, 0);
      effect.pos(x, y);
      effect.scaleX = stage.isFoe ? 1 : -1;
    }
  }

  // ---- blows ----

  /** Shows a blow, in several parts if the skill says so; answers how long that takes. */
  private processAtkRet(stage: CombatStage | null, blow: Blow, time: number): number {
    const delays = numbers(this.tpl.dmgDelay);
    const whole = delays.reduce((sum, delay) => sum + delay, 0);
    if (!stage) return whole;
    if (delays.length <= 1) {
      this.processBeaten(time, whole, stage, blow);
      return whole;
    }
    const shares = numbers(this.tpl.dotDmgs);
    const { changeHP, finalHP } = blow.ret;
    let life = finalHP - changeHP;
    let at = time;
    for (const [index, delay] of delays.entries()) {
      const isLast = index === delays.length - 1;
      const share = Math.trunc((changeHP * (shares[index] ?? 0)) / wholeShare);
      // The last part has what the others have left: together they are the whole.
      const change = isLast ? finalHP - life : share;
      life += change;
      at += delay;
      const ret: AtkRet = isLast
        ? { ...blow.ret, changeHP: change }
        : { dmgType: blow.ret.dmgType, changeHP: change, finalHP: life };
      this.processBeaten(at, 0, stage, { ...blow, ret, mayBeatDown: isLast && blow.mayBeatDown });
    }
    return whole;
  }

  private processBeaten(time: number, delay: number, stage: CombatStage, blow: Blow): void {
    const { ret, isPureBuff, stageIndex, mayBeatDown } = blow;
    if (this.showSkillRetEff(ret.dmgType, isPureBuff)) {
      this.field.timeRun(time, () => this.checkPlayBeatenEff(stage, stageIndex));
      this.field.checkPlaySound(this.tpl.beatSound, time);
      if (mayBeatDown) this.field.checkShakeScreen(this.tpl.shakeScreen, time, !stage.isFoe);
    }
    this.field.timeRun(time + delay, () => {
      if (this.showSkillBeatMotion(ret.dmgType, isPureBuff)) {
        this.playBeaten(stage, ret.dmgType, mayBeatDown);
      }
      this.processDmgRet(stage, ret);
    });
  }

  private playBeaten(stage: CombatStage, bits: number, mayBeatDown: boolean): void {
    if (DmgType.hasType(bits, DmgType.DODGE)) {
      stage.checkDodge();
      return;
    }
    const falls = mayBeatDown && this.tpl.beatDown && stage.cret?.getTplInfo()?.canBeatDown;
    stage.model?.gotoAndPlay(false, falls ? MotionCfg.DIE : MotionCfg.BEATEN, true);
  }

  private checkPlayBeatenEff(stage: CombatStage, stageIndex: number): void {
    const { model } = stage;
    if (!model) return;
    const { beatEff, infectionBeatEff, infectionHit, skBeaten } = this.tpl;
    const staged = infectionHit && infectionBeatEff !== '0' && stageIndex >= 0;
    for (const item of effectsIn(staged ? infectionBeatEff.split('|')[stageIndex] : beatEff)) {
      const layer = this.field.getLayerOfEff(item.layer);
      const box: Sprite = layer ?? model;
      const effect = playSkillEffect(box, { ...item, pivotX: -item.pivotX }, !!skBeaten);
      if (!effect) continue;
      const { x, y } = model.toNode(box, 0, 0);
      effect.pos(x, y);
      if (!stage.isFoe || !layer) effect.scaleX = -1;
    }
  }

  /** The numbers and words of a blow, and what it leaves of the unit. */
  private processDmgRet(stage: CombatStage, ret: AtkRet): void {
    const { cret } = stage;
    if (!cret) return;
    const { numbers: bars } = this.field;
    const { dmgType, changeHP, finalHP, finalSd } = ret;
    const shieldChange = finalSd === undefined ? 0 : finalSd - (cret.curShield ?? 0);
    if (shieldChange > 0) bars.refreshSd(stage, finalSd!);
    if (changeHP < 0 && this.showAccumDmg) this.field.showAccumDmg(stage, -changeHP);
    const fly = (kind: number, info?: AtkRet) => bars.flyNum(stage, kind, changeHP, finalHP, info);
    if (DmgType.hasType(dmgType, DmgType.BLOCK)) {
      if (stage.model) ResGetTools.playEffect(stage.model, CombatEffects.BLOCK);
      fly(DmgType.BLOCK);
    }
    if (DmgType.hasType(dmgType, DmgType.DICE_GOOD)) fly(DmgType.DICE_GOOD);
    if (DmgType.hasType(dmgType, DmgType.DICE_BAD)) fly(DmgType.DICE_BAD);
    const kind = numberKinds.find((type) => DmgType.hasType(dmgType, type));
    if (kind) fly(kind, DmgType.hasType(kind, bareKinds) ? undefined : ret);
    else if (changeHP || shieldChange < 0) fly(DmgType.NORMAL, ret);
  }

  /** Whether the damage of the whole cast is summed up beside the field. */
  private get showAccumDmg(): boolean {
    if (numbers(this.tpl.dmgDelay).length > 1) return true;
    const caster = this.act.actInfo.tmpid;
    const hurt = this.act.targets.filter(
      ({ maineffect: main }) => !!main && main.tmpid !== caster && main.changehp < 0,
    );
    return hurt.length > 1;
  }

  // ---- questions ----

  private showSkillRetEff(bits: number, isPureBuff: boolean): boolean {
    return DmgType.isDirect(bits) && (!!this.tpl.isPositive || !isPureBuff);
  }

  private showSkillBeatMotion(bits: number, isPureBuff: boolean): boolean {
    return DmgType.isDirect(bits) && !this.tpl.isPositive && !isPureBuff;
  }

  private willBeatDown(main: EffectRecord, stage: CombatStage | null): boolean {
    const struck = !isPureBuffTarget(main) && DmgType.isDirect(main.damagemask);
    return struck && !!this.tpl.beatDown && !!stage?.cret?.getTplInfo()?.canBeatDown;
  }
}

function getAtkRet(effect: EffectRecord, dmgType: number): AtkRet {
  const { changehp: changeHP, finalhp, relive, shield, effecttype } = effect;
  return {
    dmgType,
    changeHP,
    // Whoever comes back to life falls first.
    finalHP: relive ? 0 : finalhp,
    finalSd: effecttype === ResolveEffType.BUFF_ONLY ? undefined : shield,
  };
}

/** The effect brings statuses only. */
function isPureBuffTarget({ damagemask, effecttype }: EffectRecord): boolean {
  return DmgType.hasType(damagemask, DmgType.DIE_AFFECT) || effecttype === ResolveEffType.BUFF_ONLY;
}

function dieTime(stage: CombatStage | null): number {
  return stage?.model?.doll.getMotionT(MotionCfg.DIE) ?? 0;
}

function numbers(cell: string): number[] {
  return StrTools.splitAsInt(cell, '|');
}
