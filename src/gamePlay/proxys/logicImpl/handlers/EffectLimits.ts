import type { Point } from '#engine';
import { clock } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { avatarCommand } from '../commands';
import type { SkillRow } from '../materias/SkillRecord';
import { SkillEffectType } from '../types/SkillEffectType';

/** Effects of one kind that may play within the time in milliseconds. */
const most = 2;
const windowTime = 500;

/** The body by which the avatar side plays an effect of a skill. */
export interface SkillEffect {
  dwType: number;
  dwCasterId?: number;
  dwTargetId?: number;
  targetPos?: Point | null;
  skillInfo?: SkillRow;
  bOrigTarget?: boolean;
  effectId?: string;
}

interface Counter {
  start: number;
  count: number;
}

type Counters = { [effect: string]: Counter };

/** Keeps many hits at once from playing the same effect many times. */
export class EffectLimits {
  private readonly hits = new Map<number, Counters>();
  private readonly explosions = new Map<number, Counters>();

  /** Counts the hits on a creature from now on. */
  watch(tmpId: number): void {
    this.hits.set(tmpId, {});
  }

  forget(tmpId: number): void {
    this.hits.delete(tmpId);
  }

  forgetAll(): void {
    this.hits.clear();
  }

  checkPlayExplodeEff(effect: SkillEffect): void {
    const skill = effect.skillInfo!;
    const counters = this.explosions.get(skill.id) ?? {};
    this.explosions.set(skill.id, counters);
    play(effect, counters, skill.explodeEffect);
  }

  checkPlayCretBeatenEff(effect: SkillEffect): void {
    const counters = this.hits.get(effect.dwTargetId ?? 0);
    if (!counters) return;
    const { dwType, skillInfo, bOrigTarget, effectId } = effect;
    if (dwType === SkillEffectType.BEATEN) {
      play(effect, counters, bOrigTarget ? skillInfo!.beatenEffect : skillInfo!.splashEffect);
    } else if (dwType === SkillEffectType.BLOOD_FLOW) {
      play(effect, counters, effectId);
    }
  }
}

function play(effect: SkillEffect, counters: Counters, id = ''): void {
  counters[id] ??= { start: 0, count: 0 };
  const counter = counters[id];
  if (clock.now - counter.start > windowTime)
    Object.assign(counter, { start: clock.now, count: 0 });
  if (counter.count >= most) return;
  counter.count++;
  avatarCommand(BRYAvatarNotice.AVATAR_PLAYER_SKILL, effect);
}
