/*
 * Turns the server's messages about casts, chants, hits, cool-downs and life states into changes
 * of the stored creatures and into commands for the screens and the avatar side. A handler first
 * looks up the skill row and the pixel points of those involved, since the motions and flights are
 * worked out from them. An attack then runs in two stages: the swing with its explosion, and after
 * that each hit, which is stored before it is shown. Explosions and beaten effects go through the
 * shared EffectLimits, which drops repeats, while sounds and flights are sent directly.
 */
import { clock, type Point } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { UINotice } from '#src/game/bry/render/UINotice';
import { avatarCommand, playSound, renderCommand } from '../commands';
import type { Cret } from '../materias/Cret';
import { CretVK } from '../materias/CretVK';
import type { Data } from '../materias/Data';
import { ModelRoot } from '../materias/ModelRoot';
import { aimed } from '../materias/SkillCaster';
import type { SkillRecord, SkillRow } from '../materias/SkillRecord';
import { QueryTools } from '../QueryTools';
import { BalanceType } from '../types/BalanceType';
import { CretType } from '../types/CretType';
import { LifeState } from '../types/LifeState';
import { SkillEffectType } from '../types/SkillEffectType';
import { SkillExplodeType } from '../types/SkillExplodeType';
import { SkillTargetType } from '../types/SkillTargetType';
import type { EffectLimits } from './EffectLimits';

const { SINGLE_SELF, MULTI_SELF, MULTI_TARGET, MULTI_EARTH, MIX_EARTH_DOT } = SkillTargetType;

/** A hit that takes this share of a monster's life makes it cry out. */
const heavyHit = 0.1;

interface Chant {
  /** 1 begins, 2 ends. */
  btType: number;
  dwChanter: number;
  dwTarget: number;
  dwSkillID: number;
  dwSkillLev: number;
}

interface Cast {
  skillId: number;
  attackerTmpId: number;
  targetTmpId: number;
  /** The target cell, -1 for none. */
  wDx: number;
  wDy: number;
  /**
   * Read only for a MULTI_TARGET skill that does not explode as GRANADE; entries of 0 are skipped.
   */
  arTargets: number[];
}

/**
 * In others each entry is a skill too: itemid is the skill's id and itemcount the length of its
 * cool-down, not a number of items.
 */
interface CoolDowns {
  SkillID: number;
  dwColdTime: number;
  others: netData.stBaseItemInfo[];
}

/**
 * Life and mana are the values left after the hit, so they replace the stored ones and are not
 * subtracted. Of the two shield pairs, storeHit keeps the boss pair for a monster and the target
 * pair for the rest. playerTmpId is filled in by handleAttackBack.
 */
interface HitResult {
  targetTmpId: number;
  targetResHp: number;
  targetMaxHp: number;
  targetResMp: number;
  targetMaxMp: number;
  targetCurShield: number;
  targetMaxShield: number;
  bossCurShield: number;
  bossMaxShield: number;
  targetDamage: number;
  dwFairyDmg: number;
  nOrbDmg: number;
  playerTmpId?: number;
}

/**
 * collectSheild runs parallel to results: the entry at an index belongs to the hit at the same
 * index, and it may be absent.
 */
interface Attack {
  playerTmpId: number;
  targetTmpId: number;
  nTargetX: number;
  nTargetY: number;
  skillId: number;
  skillLev: number;
  nLifeSteal: number;
  collectSheild?: number[];
  results: HitResult[];
}

/**
 * Shows the casts, hits and deaths of a map, and keeps the life of those that take part. Idle: it is for
 * messages that no server sends to this client.
 */
export class FightHandler {
  constructor(
    private readonly data: Data,
    private readonly effects: EffectLimits,
  ) {}

  /**
   * The skill row is read only when a chant begins, so the end of one carries neither a time nor a
   * row. The chanting flag and the screen command are for the operated role alone; the avatar side
   * hears of every chanter.
   */
  handleSkillChantSync({ btType, dwChanter, dwTarget, dwSkillID, dwSkillLev }: Chant): void {
    const bStart = btType === 1;
    const row = bStart ? readSkill(dwSkillID, dwSkillLev) : undefined;
    const operRole = this.data.operRole;
    if (operRole && operRole.tmpID === dwChanter) {
      operRole.sv(CretVK.CHANTTING, bStart);
      renderCommand(
        UINotice.SKILL_CHANT_SYNC,
        bStart ? { bStart, nTime: row?.chantTime } : { bStart },
      );
    }
    const chant = { dwChanter, dwTarget, bStart };
    avatarCommand(BRYAvatarNotice.AVATAR_CHANT, bStart ? { ...chant, skillTpl: row } : chant);
  }

  /** A cast that the server saw. */
  handleSkillCastSync(body: Cast): void {
    // The message has no level, so the row of level 1 stands for the skill.
    const row = readSkill(body.skillId, 1);
    const from = pixelOf(body.attackerTmpId);
    const to = row && this.castPoint(row, body, from);
    // Skills with isMoment stop here because showAttack plays their motion when the attack itself
    // arrives; going on would play it twice.
    if (!row || !from || !to || row.isMoment) return;
    // A cast on the caster itself gets -1 in place of a direction, as there is no second point to
    // turn to.
    const straight =
      row.targetType === SINGLE_SELF || (row.targetType === MULTI_SELF && row.isPositive);
    this.playCast(
      row,
      body.attackerTmpId,
      straight ? -1 : direction(from, to),
      body.targetTmpId,
      to,
    );
    this.fly(row, body, to);
  }

  handleSkillCD({ SkillID, dwColdTime, others }: CoolDowns): void {
    const role = this.data.mainRole;
    // Gives a list of one entry or none, so a skill that the role does not have drops out of the
    // spread and the flatMap below. Only the skill that was cast is marked as bUsing.
    const cool = (id: number, length: number, bUsing: boolean) => {
      const skill = role.skills![id];
      if (!skill) return [];
      Object.assign(skill, { lastCDTime: clock.now, dwRestCDTime: length });
      return [{ dwBaseId: id, dwCD: length, bUsing }];
    };
    const arr = [
      ...(dwColdTime ? cool(SkillID, dwColdTime, true) : []),
      ...others.flatMap(({ itemid, itemcount }) => cool(itemid, itemcount, false)),
    ];
    role.resetSkillReqT();
    renderCommand(UINotice.SHOW_COOL_DOWN, { arr, type: 0 });
  }

  clearSkillCD(): void {
    const role = this.data.mainRole;
    // A rest of 0 counted from now means that no skill is waiting any more.
    for (const skill of Object.values(role.skills ?? {})) {
      Object.assign(skill, { lastCDTime: clock.now, dwRestCDTime: 0 });
    }
    role.resetSkillReqT();
  }

  /** An attack with all its hits. */
  handleAttackBack(body: Attack): void {
    const { playerTmpId, targetTmpId, nTargetX, nTargetY, results } = body;
    const from = pixelOf(playerTmpId);
    // The target may have left the scene by now; the cell in the message then gives the point.
    const to = pixelOf(targetTmpId) ?? centre(nTargetX, nTargetY);
    // Without a point for the attacker nothing below runs, the storing of the results included.
    if (!from) return;
    const row = readSkill(body.skillId, body.skillLev);
    if (row) this.showAttack(row, body, from, to);
    const attacker = this.data.findCret(playerTmpId);
    if (body.nLifeSteal && attacker) {
      // pzHP carries the stolen amount; the life beside it is what the record holds before the
      // results below are stored.
      avatarCommand(BRYAvatarNotice.AVATAR_CRETHP_CHANGE, {
        dwTmpId: playerTmpId,
        balanceType: BalanceType.LIFE_STEAL,
        dwCurHP: attacker.curHP,
        dwMaxHP: attacker.maxHP,
        pzHP: body.nLifeSteal,
      });
    }
    for (const [index, result] of results.entries()) {
      const cret = this.data.findCret(result.targetTmpId);
      if (!cret) continue;
      // The result itself is sent on as the body of the beaten commands, so the attacker must be
      // in it before showHit runs.
      result.playerTmpId = playerTmpId;
      // Storing comes first because the shield command in showHit carries only the id, and the new
      // values have to be in the record by then.
      this.storeHit(cret, result, body.collectSheild?.[index]);
      this.showHit(cret, result, row, playerTmpId);
    }
  }

  handleLifeStateChange(body: { dwTmpId: number; curLifeState: number }): void {
    const { dwTmpId, curLifeState } = body;
    const cret = this.data.findCret(dwTmpId);
    if (!cret) return;
    cret.sv(CretVK.LIFE_STATE, curLifeState);
    renderCommand(UINotice.CRET_LIFE_STATE_CHANGE, { cret, info: body });
    // Each state other than DEAD counts as being alive again.
    if (curLifeState !== LifeState.DEAD) {
      avatarCommand(BRYAvatarNotice.AVATAR_ROLE_RELIVE, { dwTmpId });
      return;
    }
    avatarCommand(BRYAvatarNotice.AVATAR_PLAY_DEAD, { id: dwTmpId });
    // Dead monsters and pets leave the map at once. Others keep their record, so that a later
    // message can still find and revive them.
    if (!isBeast(cret)) return;
    const operRole = this.data.operRole;
    // The lock is released while the creature still exists in the scene and in the data.
    if (operRole?.targetID === dwTmpId) operRole.unLockTarget();
    ModelRoot.scene?.handleCretRemove(dwTmpId);
    delete this.data.crets[dwTmpId];
  }

  /** Where a cast ends. */
  private castPoint(row: SkillRow, body: Cast, from: Point | null): Point | null {
    const cell = centre(body.wDx, body.wDy);
    switch (row.targetType) {
      case SINGLE_SELF:
        return from;
      case MULTI_SELF:
        if (!body.targetTmpId) return from;
        // With attacker and target both 7, a wDx of 12 ends the cast at that cell, while a wDx of
        // -1 falls through to the caster's own point.
        if (body.targetTmpId === body.attackerTmpId && body.wDx >= 0) return cell;
        return pixelOf(body.targetTmpId);
      case MULTI_EARTH:
      case MIX_EARTH_DOT:
        return cell;
      default:
        // Null when the scene has no point for the target, and then handleSkillCastSync shows
        // nothing.
        return pixelOf(body.targetTmpId);
    }
  }

  /** The own role plays most of its casts before the server answers. */
  private playCast(
    row: SkillRow,
    id: number,
    dir: number,
    targetID: number,
    to: Point | null,
  ): void {
    const isOwn = this.data.isMyRole(id);
    // A toggled skill has no motion for anyone. The own role's cast passes only if it waits for
    // the server's check or has a chant time.
    if (row.isToggled || (isOwn && !row.svrVerify && !row.chantTime)) return;
    const motion = ModelRoot.scene?.getMasterMotionCycleTime(row.wieldSingle) ?? 0;
    this.data.findCret(id)?.processSkillMotion(row, dir, targetID, to, motion, clock.now);
  }

  private fly(row: SkillRow, body: Cast, to: Point): void {
    const fly = (dwTargetId: number, targetPos: Point) =>
      avatarCommand(BRYAvatarNotice.AVATAR_PLAYER_SKILL, {
        dwType: SkillEffectType.FLY,
        castEndPos: centre(body.wDx, body.wDy),
        dwCasterId: body.attackerTmpId,
        skillInfo: row,
        dwTargetId,
        targetPos,
      });
    // One flight is enough unless a MULTI_TARGET skill strikes each target by itself. A flight to
    // a mere point has the target id 0.
    if (row.targetType !== MULTI_TARGET) fly(body.targetTmpId, to);
    else if (row.explodeType === SkillExplodeType.GRANADE) fly(0, to);
    else {
      // Targets without a point on the scene are left out. With [5, 0, 9] and 9 off the scene, one
      // effect flies to 5; if nobody is left, one still flies to the end point.
      const hits = body.arTargets.filter((id) => id && pixelOf(id));
      for (const id of hits) fly(id, pixelOf(id)!);
      if (hits.length === 0) fly(0, to);
    }
  }

  private showAttack(row: SkillRow, body: Attack, from: Point, to: Point | null): void {
    const { targetType, spProp, needTarget } = row;
    const around = targetType === SINGLE_SELF || targetType === MULTI_SELF;
    // A skill around the caster gives no direction unless it is aimed or needs a target; neither
    // does one whose end point is unknown.
    const dir = (around && spProp !== aimed && !needTarget) || !to ? -1 : direction(from, to);
    if (row.isMoment) this.playCast(row, body.playerTmpId, dir, body.targetTmpId, to);
    // With results, showHit asks for an explosion at each hit, so this one is only for an attack
    // that hit nobody or for a skill that explodes once for all.
    if (body.results.length > 0 && !explodesOnce(row)) return;
    this.explode(row, body.playerTmpId, body.targetTmpId, to, true);
  }

  private explode(
    skillInfo: SkillRow,
    dwCasterId: number,
    dwTargetId: number,
    targetPos: Point | null,
    bOrigTarget: boolean,
  ): void {
    // The sound comes before the limit is checked, so it is played even when the effect is
    // dropped. Of three explosions of one skill in the same moment, at most two are seen.
    playSound(skillInfo.explodeSound);
    const dwType = SkillEffectType.EXPLODE;
    const effect = { dwType, bOrigTarget, dwCasterId, dwTargetId, targetPos, skillInfo };
    this.effects.checkPlayExplodeEff(effect);
  }

  private storeHit(cret: Cret, hit: HitResult, collected: number | undefined): void {
    const isMonster = CretType.isType(CretType.MONSTER, cret);
    Object.assign(cret.data, {
      curHP: hit.targetResHp,
      maxHP: hit.targetMaxHp,
      curMP: hit.targetResMp,
      maxMP: hit.targetMaxMp,
      curShield: isMonster ? hit.bossCurShield : hit.targetCurShield,
      maxShield: isMonster ? hit.bossMaxShield : hit.targetMaxShield,
    });
    // A missing entry leaves the old value alone, but a 0 is stored.
    if (collected !== undefined) cret.sv(CretVK.COLLECT_SHEILD, collected);
    if (cret === this.data.mainRole) renderCommand(UINotice.TROOPS_HEALTH_CHANGE, { cret });
    else if (this.data.isMyTarget(hit.targetTmpId)) this.showTarget(cret, hit);
  }

  private showTarget(cret: Cret, hit: HitResult): void {
    renderCommand(UINotice.TARGET_INFO_CHANGE, {
      dwCurHP: hit.targetResHp,
      dwMaxHP: hit.targetMaxHp,
      dwCurMP: hit.targetResMp,
      dwMaxMP: hit.targetMaxMp,
      dwCurSheild: hit.bossCurShield,
      dwMaxSheild: hit.bossMaxShield,
      tplid: cret.feature?.dwCretTypeId,
    });
  }

  private showHit(cret: Cret, hit: HitResult, row: SkillRow | undefined, casterId: number): void {
    const { targetTmpId: dwTmpId, targetResHp, targetMaxHp } = hit;
    renderCommand(BRYAvatarNotice.AVATAR_ROLE_BEATEN, hit);
    avatarCommand(BRYAvatarNotice.AVATAR_ROLE_BEATEN, hit);
    avatarCommand(BRYAvatarNotice.AVATAR_SHIELD_CHANGE, { dwTmpId });
    const targetPos = pixelOf(dwTmpId);
    // The counterpart of the check in showAttack: a skill that explodes once has done so there
    // already.
    if (row && !explodesOnce(row)) {
      playSound(row.hitSound);
      this.explode(row, casterId, dwTmpId, targetPos, false);
    }
    const extra = { dwCasterId: casterId, dwTargetId: dwTmpId, targetResHp, targetMaxHp };
    for (const [dwType, targetDamage] of [
      [SkillEffectType.FAIRY_SKILL, hit.dwFairyDmg],
      [SkillEffectType.FAIRY_ORB, hit.nOrbDmg],
    ]) {
      if (targetDamage)
        avatarCommand(BRYAvatarNotice.AVATAR_PLAYER_SKILL, { ...extra, dwType, targetDamage });
    }
    // A blow that kills makes no cry. At a maximum of 500, a hit of 50 is heavy if any life is
    // left, and one of 49 is not.
    const heavy = targetResHp > 0 && hit.targetDamage >= targetMaxHp * heavyHit;
    if (heavy && CretType.isType(CretType.MONSTER, cret)) playSound(cret.getTplInfo()?.beatenSound);
    // Without a skill row the life, the shield and the fairy damage are still shown; only the
    // effect that needs the row is left out.
    if (!row) return;
    const dwType = SkillEffectType.BEATEN;
    const beaten = { dwType, dwCasterId: casterId, dwTargetId: dwTmpId, targetPos, skillInfo: row };
    // Shows nothing for a creature that EffectLimits does not watch; handleAvatarCreate begins the
    // watching.
    this.effects.checkPlayCretBeatenEff(beaten);
  }
}

/**
 * The lookup writes the row into the record it is given, so a throwaway record is made for it. The
 * result is undefined if no row was filled in.
 */
function readSkill(dwBaseId: number, dwLevel: number): SkillRow | undefined {
  const skill: SkillRecord = { dwBaseId, dwLevel };
  QueryTools.readSkillTemplate(skill);
  return skill.templateInfo;
}

function pixelOf(tmpId: number): Point | null {
  return ModelRoot.scene?.getRolePixPoint(tmpId) ?? null;
}

function centre(x: number, y: number): Point | null {
  return ModelRoot.scene?.grid2Pix({ x, y }) ?? null;
}

/**
 * Needs the scene. Callers hold two points that came from it, so it is there.
 */
function direction(from: Point, to: Point): number {
  return ModelRoot.scene!.parseDir(to.x - from.x, to.y - from.y);
}

/**
 * Decides which side asks for the explosion, showAttack or showHit, so both must use this same
 * test.
 */
function explodesOnce({ targetType, explodeType }: SkillRow): boolean {
  return targetType === MULTI_TARGET && explodeType === SkillExplodeType.GRANADE;
}

function isBeast(cret: Cret): boolean {
  return CretType.isType(CretType.MONSTER, cret) || CretType.isType(CretType.PET, cret);
}
