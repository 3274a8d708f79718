import type { Sprite } from '#engine';
import { SkModel } from '#src/gamePlay/proxys/avatarImpl/effect/SkModel';
import type { RelicGrid } from '../../relic/RelicGrid';
import type { CombatStage } from '../field/CombatStage';
import type { ActionRecord, TargetRecord } from '../record/CombatRecord';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import type { SkillInfo } from '../tpl/SkillTpl';
import { AoeType } from '../type/AoeType';
import { ActionBase, type ActionPlace } from './ActionBase';
import { guardsOf } from './guardsOf';
import { SkillHits } from './SkillHits';
import { effectsIn, playSkillEffect } from './skillEffects';

/** A guard sets out before the cast. */
const guardLead = 250;

/** Places at which skills for a row or for a column are aimed, by the place of the target. */
const index2Row = [0, 1, 2, 0, 1, 2];
const index2Col = [0, 0, 0, 3, 3, 3];

/**
 * Base of the skills: the ways and the casts, as steps that the kinds of skills put in their order.
 * Every step takes the offset at which it begins and answers that of its end.
 */
export abstract class SkillAct extends ActionBase {
  protected readonly hits: SkillHits;

  constructor(
    field: CombatFieldBase,
    actInfo: ActionRecord,
    readonly skillTpl: SkillInfo,
    place?: ActionPlace,
  ) {
    super(field, actInfo, place);
    this.hits = new SkillHits(field, this);
  }

  override get isToggle(): boolean {
    return !!this.skillTpl.isToggle;
  }

  override getActor(): CombatStage | null {
    return this.getStage(this.actInfo.tmpid);
  }

  /** Where the caster stands if it is a relic; its `getActor` only lends it a place. */
  protected get relic(): RelicGrid | null {
    return this._field.relics.boxOf(this.actInfo.tmpid);
  }

  get targets(): readonly TargetRecord[] {
    return this.actInfo.castskills?.targets ?? [];
  }

  getStage(tmpid: number): CombatStage | null {
    return this._field.getCombatStage(tmpid);
  }

  /** The unit at which a skill for several is aimed. */
  getAoeAimTarget(): CombatStage | null {
    let place: number | undefined;
    for (const { maineffect } of this.targets) {
      const stage = maineffect && this.getStage(maineffect.tmpid);
      if (stage && this.hits.showsResult(maineffect)) place = this.aimPlace(stage.index);
    }
    if (place === undefined) return null;
    return this.getActor()?.isFoe
      ? this._field.getLeftStage(place)
      : this._field.getRightStage(place);
  }

  protected abstract override procDetail(): void;

  protected override finish(start: number): number {
    return super.finish(start + this.skillTpl.finishOffT);
  }

  // ---- steps ----

  protected checkMoveTo(start: number, target: CombatStage | null): number {
    if (!target) return start;
    return start + (this.getActor()?.move2Target(target, this.skillTpl, start) ?? 0);
  }

  protected castSkill(start: number, targets = this.targets): number {
    const { skillTpl, relic, _field: field } = this;
    const actor = this.getActor();
    if (!actor) return start;
    this.tRun(start, () => field.words.flyWord(actor, skillTpl.castWord, relic));
    const length = this.playCastMotion(start, actor);
    this.checkProtectMove(start, targets);
    this.tRun(start, () => this.playCastEffects(actor, relic ?? actor.modelStage));
    field.checkPlaySound(skillTpl.castTalk, start);
    field.checkPlaySound(skillTpl.castSound, start);
    return start + length;
  }

  /** What the caster gets by its own skill. */
  protected checkProcessBuffAfterSkill(start: number): number {
    const changes = this.actInfo.selfstatuschange?.changeInfo ?? [];
    return start + this._field.processBuffs(this.getActor(), changes, start);
  }

  /** The end of a skill whose caster has run to its target: it goes home when nothing follows. */
  protected endAtHome(cast: number, hits: readonly number[]): void {
    const statuses = this.dispatchProc((start) => this.checkProcessBuffAfterSkill(start), hits);
    const last = this.hasToggleActs ? this.dispatchToggleActs([statuses]) : statuses;
    const awaited = this.hasToggleActs ? [last, cast] : [cast];
    const home = this.dispatchProc((start) => this.checkMoveBack(start), awaited);
    this.dispatchProc((start) => this.finish(start), [home, last]);
  }

  // ---- the cast ----

  /** Answers how long the motion takes. */
  private playCastMotion(start: number, actor: CombatStage): number {
    const { castMotion } = this.skillTpl;
    if (castMotion === '0') return 0;
    const { tmpid } = this.actInfo;
    if (this._field.isRelic(tmpid)) {
      const relic = this._field.getRelicModel(tmpid);
      if (!(relic instanceof SkModel)) return 0;
      this.tRun(start, () => relic.changeMotion(castMotion, false));
      return relic.getMotionOrigT(castMotion);
    }
    const { model } = actor;
    this.tRun(start, () => model?.gotoAndPlay(false, castMotion, true));
    return model?.doll.getMotionT(castMotion) ?? 0;
  }

  private playCastEffects(actor: CombatStage, own: Sprite): void {
    const { castEff, foeCastEff, skCast, tarCastMirror } = this.skillTpl;
    const cell = actor.isFoe && foeCastEff !== '0' ? foeCastEff : castEff;
    const foeVariant = cell === foeCastEff;
    for (const item of effectsIn(cell)) {
      const layer = this._field.getLayerOfEff(item.layer);
      const box = layer ?? own;
      const effect = playSkillEffect(box, item, !!skCast);
      if (!effect) continue;
      const { x, y } = own.toNode(box, 0, 0);
      effect.pos(x, y);
      const mirrored = foeVariant ? !layer : !!layer && actor.isFoe && !tarCastMirror;
      if (mirrored) effect.scaleX = -1;
    }
  }

  /** Whoever takes a blow for a friend steps before it. */
  private checkProtectMove(start: number, targets: readonly TargetRecord[]): void {
    for (const { attackertmpid, tmpid } of guardsOf(targets)) {
      const friend = this.getStage(attackertmpid);
      if (!friend) continue;
      this.tRun(start - guardLead, () => this.getStage(tmpid)?.move2Target(friend));
      return;
    }
  }

  private aimPlace(index: number): number | undefined {
    switch (this.skillTpl.aoeType) {
      case AoeType.TOTAL_CENTER:
        return 3;
      case AoeType.TOTAL_FRONT:
        return 0;
      case AoeType.ROW:
        return index2Row[index];
      case AoeType.COL:
        return index2Col[index];
      default:
        return undefined;
    }
  }
}
