/*
 * Turns each phase of a skill into effects on the current map scene. playerSkill picks a method by
 * the type of the phase; that method looks up the roles by id, splits the effect name of the skill
 * and shows the matching effect. A phase whose roles or names are missing is mostly passed over
 * without an error. Flights and the damage number of the fairy come later, through the timer.
 */
import { type Point, timer } from '#engine';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { BalanceType } from '#src/gamePlay/proxys/logicImpl/types/BalanceType';
import { SkillEffectType } from '#src/gamePlay/proxys/logicImpl/types/SkillEffectType';
import { AvatarScene } from '../AvatarScene';
import { ExplodeEffect } from '../effect/ExplodeEffect';
import { RoleBaseEffect } from '../effect/RoleBaseEffect';
import { RoleBeatenEffect } from '../effect/RoleBeatenEffect';
import { RoleToPointEffect } from '../effect/RoleToPointEffect';
import { RoleToRoleEffect } from '../effect/RoleToRoleEffect';
import type { HitRecord } from '../flyWord/FlyWordManager';
import { showHit } from '../flyWord/showHit';
import { PlayerRole } from '../role/PlayerRole';
import type { RoleBase } from '../role/RoleBase';
import { type MapSkill, splitEffectName } from './MapSkill';
import { ParticleEffectManager } from './ParticleEffectManager';
import { SkillEffect10100 } from './SkillEffect10100';
import { SkillEffect110500 } from './SkillEffect110500';

/** The skill whose cast leaves images of the caster behind. */
const illusionSkill = 110500;

const fairyWordDelay = 300;

/** One moment of a skill on the map. */
export interface SkillPhase {
  /** A `SkillEffectType`. */
  dwType: number;
  dwCasterId?: number;
  /** 0 for none. */
  dwTargetId?: number;
  /** Direction of the cast, -1 for that of the caster. */
  dwDir?: number;
  targetPos?: Point | null;
  skillInfo?: MapSkill;
  /** The blood, of a phase without a skill. */
  effectId?: number | string;
  targetDamage?: number;
  targetResHp?: number;
  targetMaxHp?: number;
  /** Where the cast ends, and the chance of the cast: no phase needs them. */
  castEndPos?: Point | null;
  motionRand?: number;
}

/** Shows skills on the map, phase by phase. */
export class SkillPhases {
  /**
   * The methods are stored unbound, which is why playerSkill has to call them with this.
   */
  private readonly phases: { readonly [type: number]: (phase: SkillPhase) => void } = {
    [SkillEffectType.START]: this.createCastEffect,
    [SkillEffectType.FLY]: this.createFlight,
    [SkillEffectType.BEATEN]: this.createBeatenEffect,
    [SkillEffectType.EXPLODE]: this.createExplodeEffect,
    [SkillEffectType.BLOOD_FLOW]: this.createBloodEffect,
    [SkillEffectType.FAIRY_SKILL]: this.createFairyEffects,
  };

  playerSkill(phase: SkillPhase): void {
    // A type without an entry is ignored. While skills are hidden the whole phase is dropped, and
    // the damage number of a fairy skill with it.
    if (!AvatarScene.current.hideSkill) this.phases[phase.dwType]?.call(this, phase);
  }

  private createCastEffect({ dwCasterId, dwTargetId, dwDir = -1, skillInfo }: SkillPhase): void {
    const caster = roleOf(dwCasterId);
    // castEffect only decides whether there is an effect at all; the names that are played come
    // from castEffectArr.
    if (!caster || !skillInfo || !splitEffectName(skillInfo.castEffect)) return;
    const { id, castEffectArr = [], castEffOnCaster, castDir } = skillInfo;
    // The effects take turns: with three of them, a motion count of 5 gives index 2. An empty list
    // gives NaN, hence no name, and the method ends below.
    const turn = caster.getSkillMotionCount(id) % castEffectArr.length;
    const name = splitEffectName(castEffectArr[turn]);
    // The special shows are asked first, since each of them replaces the usual effect. An effect
    // listed in the table of particles ends here, even for the two skills that have a show of
    // their own.
    if (!name || ParticleEffectManager.play(...name, caster)) return;
    const target = roleOf(dwTargetId);
    if (id === illusionSkill) {
      new SkillEffect110500(caster, target, ...name);
      return;
    }
    // True on the casts that this show takes over, and also when such a cast has no target and
    // nothing appears.
    if (SkillEffect10100.play(id, ...name, caster, target, dwCasterId ?? 0)) return;
    const effect = new RoleBaseEffect(caster, ...name, !!castEffOnCaster).show();
    // Only -1 stands for the direction of the caster; 0 is a direction like the others.
    if (castDir === 1) effect.changeDir(dwDir === -1 ? caster.dir : dwDir, true);
  }

  /** It waits for the motion of the cast. */
  private createFlight(phase: SkillPhase): void {
    // An id of 0 or a missing one sends the effect to targetPos instead of a role.
    const create = phase.dwTargetId ? this.createRoleToRoleEffect : this.createRoleToPointEffect;
    // The phase itself is passed on, so roles are looked up when the wait is over. If one is gone
    // by then, there is no flight.
    timer.once(phase.skillInfo?.castMotionTime ?? 0, this, create, [phase], false);
  }

  private createRoleToRoleEffect({ dwCasterId, dwTargetId, skillInfo }: SkillPhase): void {
    const caster = roleOf(dwCasterId);
    const target = roleOf(dwTargetId);
    const name = splitEffectName(skillInfo?.flyEffect);
    if (caster && target && name) new RoleToRoleEffect(caster, target, ...name).show();
  }

  private createRoleToPointEffect({ dwCasterId, targetPos, skillInfo }: SkillPhase): void {
    const caster = roleOf(dwCasterId);
    const name = splitEffectName(skillInfo?.flyEffect);
    if (caster && targetPos && name) new RoleToPointEffect(caster, targetPos, ...name).show();
  }

  private createBeatenEffect({ dwCasterId, dwTargetId, skillInfo }: SkillPhase): void {
    const caster = roleOf(dwCasterId);
    const target = roleOf(dwTargetId);
    const name = splitEffectName(skillInfo?.beatenEffect);
    const turned = skillInfo?.beatenEffectNeedDir;
    // The caster is needed just for the angle, so an effect that is not turned also shows without
    // one. This check is what allows the caster! below.
    if (!target || !name || (turned && !caster)) return;
    const effect = new RoleBeatenEffect(target, ...name, false).show();
    if (turned) effect.rotation = MyMath.getSimilarAngleByTwoPoint(caster!, target);
  }

  private createExplodeEffect(phase: SkillPhase): void {
    const { dwCasterId, dwTargetId, targetPos, skillInfo } = phase;
    const caster = roleOf(dwCasterId);
    const target = roleOf(dwTargetId);
    const name = splitEffectName(skillInfo?.explodeEffect);
    if (!caster || !targetPos || !name) return;
    // The effect belongs to the target, or to the caster if there is none, but its place is set
    // from targetPos afterwards.
    const effect = new ExplodeEffect(target ?? caster, ...name, false).show();
    // Raises the effect from the feet to where blows land: with a beatenAnchorY of -60, a y of 200
    // becomes 140. Without a target it stays at the point.
    const lift = skillInfo?.explodeOnTarget && target ? target.beatenAnchorY : 0;
    effect.pos(targetPos.x, targetPos.y + lift);
    // Mirrored when the caster stands to the right of the point.
    if (skillInfo?.xMirror && caster.x > targetPos.x) effect.scaleX = -1;
  }

  private createBloodEffect({ dwTargetId, effectId }: SkillPhase): void {
    const target = roleOf(dwTargetId);
    if (target) new RoleBaseEffect(target, String(effectId), 'bomb', false).show();
  }

  private createFairyEffects(phase: SkillPhase): void {
    this.createFairyCastEffect(phase);
    this.createFairyExplodeEffect(phase);
  }

  private createFairyCastEffect({ dwCasterId }: SkillPhase): void {
    const caster = roleOf(dwCasterId);
    // Only player roles have a fairy to cast from; for other casters this part is skipped.
    const fairy = caster instanceof PlayerRole ? caster.childRole : null;
    if (fairy) new RoleBaseEffect(fairy, '40067', 'start', true).show();
  }

  private createFairyExplodeEffect(phase: SkillPhase): void {
    const caster = roleOf(phase.dwCasterId);
    const target = roleOf(phase.dwTargetId);
    // The effect needs both roles, as their places decide the mirroring, but the hit below is
    // reported even if one is missing.
    if (caster && target) {
      const effect = new RoleBeatenEffect(target, '40066', 'start', false).show();
      if (caster.x > target.x) effect.scaleX = -1;
    }
    const hit: HitRecord = {
      balanceType: BalanceType.DAMAGE,
      playerTmpId: phase.dwCasterId,
      targetTmpId: phase.dwTargetId ?? 0,
      targetDamage: phase.targetDamage ?? 0,
      targetResHp: phase.targetResHp,
      targetMaxHp: phase.targetMaxHp,
      fromFairy: true,
    };
    // The number appears 300 ms after the phase begins, so that the effect is seen first.
    timer.once(fairyWordDelay, this, showHit, [hit]);
  }
}

/**
 * Asks the scene that is current at the time of the call, so a delayed phase never holds on to a
 * role. Callers have to expect null.
 */
function roleOf(tmpId: number | undefined): RoleBase | null {
  return AvatarScene.current.getRole(tmpId);
}
