import type { Point } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import type { MapSkill } from '#src/gamePlay/proxys/avatarImpl/skill/MapSkill';
import type { SkillPhase } from '#src/gamePlay/proxys/avatarImpl/skill/SkillPhases';
import { avatarCommand, mapCommand, playSound } from '#src/gamePlay/proxys/logicImpl/commands';
import { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import type { SkillRow } from '#src/gamePlay/proxys/logicImpl/materias/SkillRecord';
import { MonsterType } from '#src/gamePlay/proxys/logicImpl/types/MonsterType';
import { SkillEffectType } from '#src/gamePlay/proxys/logicImpl/types/SkillEffectType';
import { SkillExplodeType } from '#src/gamePlay/proxys/logicImpl/types/SkillExplodeType';
import { SkillTargetType } from '#src/gamePlay/proxys/logicImpl/types/SkillTargetType';
import { SpEffect } from '#src/gamePlay/proxys/logicImpl/types/SpEffect';
import { MapUtil } from '#src/gamePlay/proxys/mapImpl/engine/MapUtil';
import { LogicUtil } from '#src/gamePlay/proxys/mapImpl/LogicUtil';
import type { PlotActors } from './PlotActors';
import type { PlotInfo } from './PlotTpl';

/** What a cut-scene reads of a skill; the table has no columns for the fields of maps. */
export type PlotSkill = SkillRow &
  MapSkill & {
    /** What the weapon shows at the cast. */
    wepEffect?: string;
    showBlood?: number;
    relateStatus1?: number;
    relateStatus2?: number;
    relateStatus3?: number;
  };

/** From the cast to the first hit. */
const castTime = 500;

/** Cells that a missile flies in a second. */
const missileSpeed = 15;

const drawnStatus = 10300;
const bleeding = 1;
const bossBlood = 43092;
const commonBlood = 43105;

const onSelf: readonly number[] = [SkillTargetType.SINGLE_SELF, SkillTargetType.MULTI_SELF];
const onTarget: readonly number[] = [SkillTargetType.SINGLE_TARGET, SkillTargetType.MULTI_TARGET];
const onGround: readonly number[] = [SkillTargetType.MULTI_EARTH, SkillTargetType.MIX_EARTH_DOT];

/** One skill in a cut-scene: the cast, the flight, and what it does to each target. */
export class PlotCast {
  private readonly end: Point;

  constructor(
    private readonly actors: PlotActors,
    private readonly row: PlotInfo,
    private readonly skill: PlotSkill,
  ) {
    this.end = MapUtil.curCfg.grid2Pix(row.targetCoord.x, row.targetCoord.y);
  }

  start(): void {
    const { row, skill } = this;
    const from = this.actors.pointOf(row.actorID);
    const aim = from && this.aim(from);
    if (!aim) return;
    const dir = onSelf.includes(skill.targetType ?? 0)
      ? -1
      : LogicUtil.parseDir(aim.x - from.x, aim.y - from.y);
    const motionRand = Math.random();
    avatarCommand(BRYAvatarNotice.AVATAR_ATTACK_CRET, {
      attackerID: row.actorID,
      targetID: row.targetActors[0],
      dir,
      point: aim,
      actType: 0,
      skillTpl: skill,
      wepEffect: skill.wepEffect,
      motionRand,
    });
    this.show(SkillEffectType.START, row.targetActors[0], aim, { dwDir: dir, motionRand });
    playSound(skill.castSound);
    this.actors.later(castTime, () => this.fire());
  }

  /** Where the skill goes; a skill that moves its caster takes it along. */
  private aim(from: Point): Point | null {
    const { actors, row, skill, end } = this;
    const type = skill.targetType ?? 0;
    if (skill.isShift) {
      actors.place(row.actorID, row.targetCoord);
      return end;
    }
    if (onSelf.includes(type)) return from;
    if (onTarget.includes(type)) return actors.pointOf(row.targetActors[0] ?? 0);
    return onGround.includes(type) ? end : null;
  }

  private fire(): void {
    const { actors, row, skill } = this;
    const from = actors.pointOf(row.actorID);
    if (!from) return;
    if (!skill.isMoment) this.launch();
    for (const target of row.targetActors) {
      const point = actors.pointOf(target);
      if (!point) continue;
      if (this.has(SpEffect.REPULSE)) this.repulse(from, target, point);
      if (skill.isMoment) this.settle(target);
      else actors.later(this.flightTime(from, point), () => this.settle(target));
    }
  }

  /** The missiles: one for each target, or a single one. */
  private launch(): void {
    const { row, skill } = this;
    const single =
      skill.targetType !== SkillTargetType.MULTI_EARTH ||
      skill.explodeType === SkillExplodeType.GRANADE;
    for (const target of single ? row.targetActors.slice(0, 1) : row.targetActors) {
      this.show(SkillEffectType.FLY, target, this.actors.pointOf(target), {
        castEndPos: this.pulledTo,
      });
    }
  }

  /** Where a skill puts its targets, null for one that leaves them in their places. */
  private get pulledTo(): Point | null {
    return this.has(SpEffect.TELE_DRAW) ? this.end : null;
  }

  private flightTime(from: Point, to: Point): number {
    const cells = Math.hypot(to.x - from.x, to.y - from.y) / MapUtil.curCfg.gwidth;
    return (1000 * cells) / missileSpeed;
  }

  /** Two cells away from the caster. */
  private repulse(from: Point, target: number, point: Point): void {
    const dir = LogicUtil.parseDir(point.x - from.x, point.y - from.y);
    const { wCurX = 0, wCurY = 0 } = this.actors.get(target)?.location ?? {};
    const right = dir >= 1 && dir <= 3 ? 2 : dir >= 5 ? -2 : 0;
    const down = dir >= 3 && dir <= 5 ? 2 : dir === 2 || dir === 6 ? 0 : -2;
    this.actors.place(target, { x: wCurX + right, y: wCurY + down });
  }

  private settle(target: number): void {
    const { actors, row, skill } = this;
    const cret = actors.get(target);
    if (!(cret instanceof Cret)) return;
    const health = (cret.curHP ?? 0) + (skill.isPositive ? row.skillDamage : -row.skillDamage);
    cret.sv(CretVK.CUR_HP, health);
    avatarCommand(BRYAvatarNotice.AVATAR_ROLE_BEATEN, {
      playerTmpId: row.actorID,
      targetTmpId: target,
      balanceType: row.balanceType,
      targetDamage: row.skillDamage,
      playerDamage: 0,
      targetResHp: health,
      targetMaxHp: cret.maxHP,
      btSpEffect: row.spEffect,
      location: cret.location,
      castEndPos: this.pulledTo,
    });
    if (skill.showBlood && row.balanceType === bleeding) this.bleed(target, cret);
    this.show(SkillEffectType.BEATEN, target, actors.pointOf(target));
    this.finish(target);
  }

  private bleed(dwTargetId: number, cret: Cret): void {
    const isBoss = cret.getTplInfo()?.type === MonsterType.BOSS;
    const effectId = isBoss ? bossBlood : commonBlood + Math.round(Math.random() * 2);
    const targetPos = this.actors.pointOf(dwTargetId);
    const dwType = SkillEffectType.BLOOD_FLOW;
    avatarCommand(BRYAvatarNotice.AVATAR_PLAYER_SKILL, { dwType, dwTargetId, targetPos, effectId });
  }

  /** Who is shaken, moved and changed by the hit. */
  private finish(target: number): void {
    const { actors, row, skill, end } = this;
    if (this.has(SpEffect.SHAKE_SCENE_V)) {
      mapCommand(BRYMapNotice.MAP_SHAKE_SCREEN, {
        mode: 1,
        times: 5,
        offsetX: 40,
        offsetY: 40,
        speed: 32,
      });
    }
    if (this.has(SpEffect.TELE_DRAW)) {
      actors.momentMove(target, end);
      actors.attachStatus(target, drawnStatus);
    }
    if (skill.isShift && !skill.isMotionShift) actors.momentMove(row.actorID, end);
    const bearer = skill.targetType === SkillTargetType.SINGLE_SELF ? row.actorID : target;
    for (const status of [skill.relateStatus1, skill.relateStatus2, skill.relateStatus3]) {
      if (status) actors.attachStatus(bearer, status);
    }
  }

  private has(effect: number): boolean {
    return (this.row.spEffect & effect) !== 0;
  }

  private show(
    dwType: number,
    dwTargetId = 0,
    targetPos: Point | null = null,
    more: Partial<SkillPhase> = {},
  ): void {
    const { row, skill: skillInfo } = this;
    const phase = { dwType, dwCasterId: row.actorID, dwTargetId, targetPos, skillInfo };
    avatarCommand(BRYAvatarNotice.AVATAR_PLAYER_SKILL, { ...phase, ...more });
  }
}
