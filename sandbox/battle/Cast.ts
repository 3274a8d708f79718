/*
 * Plays out one skill of one unit and writes down what it did. `act` sends its targets through
 * blessing, healing or striking and gathers the effects into an action of the battle's record;
 * `revive` does the same for a caster who comes back. Units change at once, so later targets meet
 * what earlier ones have left behind. Battle reads `fallen` after `act` to bring in reserves and
 * wake the dead. Chances come from the battle's dice, so the order of the draws decides how a seed
 * plays out.
 */
import type { Battle } from './Battle';
import { chooseTargets } from './chooseTargets';
import { EffectKind, effectOn, Hit, statusesOn } from './effects';
import { Extra, type Skill, type StatusGift, statusOf } from './skills';
import { Gift, StatusId, type Unit } from './Unit';
import { Attr } from './values';

type Target = netData.pbSkillEffectTarget;
type Effect = netData.pbSkillEffectDetail;

/**
 * These chances are shares of 1, before attributes shift them.
 */
const dodgeChance = 0.08;
const criticalChance = 0.16;
const criticalFactor = 1.5;
const blockChance = 0.14;
const blockFactor = 0.7;
/** Of statuses that take turns or skills. */
const controlChance = 0.5;
/** Defence that halves the damage. */
const halfDefence = 900;
/** Battles last a handful of rounds. */
const force = 1.4;
const drainShare = 0.25;
/** More damage to tanks, warriors, mages and helpers: the jobs in their order. */
const damageToJobs = [Attr.tankDamage, Attr.warriorDamage, Attr.mageDamage, Attr.helperDamage];
/**
 * Jobs count from 0 in the order of `damageToJobs`, so 2 and above strike by magic.
 */
const firstMagicJob = 2;
/** What attributes leave of damage, at least. */
const least = 0.2;

/** One skill: what it does to everybody it meets. */
export class Cast {
  /** Who has fallen by it. */
  readonly fallen: Unit[] = [];

  constructor(
    private readonly battle: Battle,
    readonly caster: Unit,
    private readonly skill: Skill,
  ) {}

  /** `actiontype` is 1 before the round and 2 after a death. */
  act(actiontype = 0): netData.pbSingleCardAction {
    const { battle, caster, skill } = this;
    // The side is listed once, before the first blow; whoever falls during the skill stays in the
    // list.
    const side = battle.standing(skill.helps ? caster.left : !caster.left);
    const targets: Target[] = [];
    for (const unit of chooseTargets(skill, caster, side, battle.dice)) {
      // A guard may have fallen before its own turn to be struck.
      if (unit.alive) targets.push(this.meet(unit));
    }
    // Has to follow the loop, because it hangs its effect on the last target.
    this.breathe(targets);
    const gained = skill.forCaster && caster.alive ? [this.give(caster, skill.forCaster)] : [];
    return {
      tmpid: caster.id,
      actiontype,
      castskills: { skillid: skill.id, casttype: 0, skilllv: skill.level, targets },
      selfstatuschange: { changeInfo: gained },
      switchs: [],
    };
  }

  /** Brings the caster back to life. */
  revive(): netData.pbSingleCardAction {
    const { caster, skill } = this;
    // Statuses and shield go before life returns. With a whole life of 1000 and a power of 0.3 the
    // caster then stands at 300; `finalhp` is read after `recover` because properties are
    // evaluated in order.
    const lost = caster.forget();
    caster.hasRevived = true;
    const maineffect = effectOn(caster, caster, {
      changehp: caster.recover(caster.fighter.life * skill.power),
      finalhp: caster.life,
      damagemask: Hit.revived,
      effecttype: EffectKind.revived,
      statuschange: { changeInfo: lost },
    });
    const targets = [{ maineffect, specialeffects: [] }];
    return {
      tmpid: caster.id,
      actiontype: 2,
      castskills: { skillid: skill.id, casttype: 0, skilllv: skill.level, targets },
      selfstatuschange: null,
      switchs: [],
    };
  }

  private meet(target: Unit): Target {
    // A skill without power does no damage and heals nothing; it can only hand out its status.
    if (!this.skill.power) return this.bless(target);
    return this.skill.helps ? this.heal(target) : this.strike(target);
  }

  private bless(target: Unit): Target {
    const { forTargets } = this.skill;
    const changes = forTargets ? [this.give(target, forTargets)] : [];
    return { maineffect: statusesOn(target, this.caster, changes), specialeffects: [] };
  }

  private heal(target: Unit): Target {
    const { caster, skill, battle } = this;
    const critical = battle.dice.chance(criticalChance + caster.share(Attr.criticalHeal));
    const amount =
      caster.attack *
      skill.power *
      (1 + caster.share(Attr.healing) - target.share(Attr.healingLoss)) *
      (critical ? criticalFactor : 1);
    // `recover` stops at the whole life, so the record gets what was really gained, 0 for somebody
    // unhurt.
    const changehp = target.recover(amount);
    const maineffect = effectOn(target, caster, {
      changehp,
      damagemask: critical ? Hit.criticalHeal : Hit.normal,
    });
    // Cleansing comes before the skill's own gift, which therefore cannot be swept away by it.
    const lost = skill.extra === Extra.cleanse ? target.cleanse() : [];
    const gained = skill.forTargets ? [this.give(target, skill.forTargets)] : [];
    maineffect.statuschange = { changeInfo: [...lost, ...gained] };
    return { maineffect, specialeffects: [] };
  }

  private strike(target: Unit): Target {
    const { battle, caster, skill } = this;
    // With 10 % dodge against 5 % aim the chance is 0.08 + 0.1 - 0.05 = 0.13. Relics cannot be
    // dodged and draw no number here.
    const dodge = dodgeChance + target.share(Attr.dodge) - caster.share(Attr.aim);
    if (!caster.isRelic && battle.dice.chance(dodge)) {
      return {
        maineffect: effectOn(target, caster, { damagemask: Hit.dodged }),
        specialeffects: [],
      };
    }
    // Damage is reckoned with the defence and attributes of the target, even if a guard takes it
    // afterwards.
    const { damage, mask } = this.damageTo(target);
    const guard = battle.guardOf(target);
    // A guarded blow ends here: no damage is returned, no life is drained, and the skill's status
    // reaches neither of the two.
    if (guard) return this.strikeGuard(target, guard, damage);
    const maineffect = this.hurt(target, damage, { damagemask: mask });
    // What counts is the life lost, not the damage dealt: a blow that the shield swallows whole
    // returns and drains nothing.
    const specialeffects = this.answers(target, -maineffect.changehp);
    if (target.alive && skill.forTargets && this.catches(target, skill.forTargets)) {
      maineffect.statuschange = { changeInfo: [this.give(target, skill.forTargets)] };
    }
    return { maineffect, specialeffects };
  }

  /** Somebody steps before the target and takes the blow. */
  private strikeGuard(target: Unit, guard: Unit, damage: number): Target {
    // The target's own effect stays without a change of life. The guard's loss goes among the
    // special effects, with the target in place of the caster as its attacker.
    const maineffect = effectOn(target, this.caster, {});
    const taken = this.hurt(guard, damage, { effecttype: EffectKind.guarded });
    return { maineffect, specialeffects: [{ ...taken, attackertmpid: target.id }] };
  }

  private damageTo(target: Unit): { damage: number; mask: number } {
    const { caster, skill, battle } = this;
    const luck = criticalChance + caster.share(Attr.critical) - target.share(Attr.calm);
    // A skill that is critical by itself skips the draw, as a relic skips the one for blocking.
    const critical = skill.extra === Extra.critical || battle.dice.chance(luck);
    const block = blockChance + target.share(Attr.block) - caster.share(Attr.blockBreaking);
    const blocked = !caster.isRelic && battle.dice.chance(block);
    const fierceness = caster.share(Attr.criticalDamage) - target.share(Attr.criticalGuard);
    // Attack 1000, power 1 and defence 900 in a calm round give 1000 * 1.4 * 0.5 = 700, and with
    // the last draw 665 to 735. A critical blow is never weaker than an ordinary one, however well
    // the target is guarded against it.
    const damage =
      caster.attack *
      skill.power *
      force *
      battle.fury *
      this.advantageOver(target) *
      (halfDefence / (halfDefence + this.defenceOf(target))) *
      (1 - target.levelShare(StatusId.guarded, 0.2, 0.1)) *
      (critical ? Math.max(1, criticalFactor + fierceness) : 1) *
      (blocked ? blockFactor : 1) *
      battle.dice.between(0.95, 1.05);
    // The mask is a set of bits, as one blow can be both critical and blocked.
    const mask = Hit.normal | (critical ? Hit.critical : 0) | (blocked ? Hit.blocked : 0);
    return { damage: Math.max(1, Math.round(damage)), mask };
  }

  /** What the attributes of both make of the damage. */
  private advantageOver(target: Unit): number {
    const { caster } = this;
    const more = target.isHero ? Attr.playerDamage : Attr.monsterDamage;
    const less = caster.isHero ? Attr.playerProtection : Attr.monsterProtection;
    // Without a job the index is -1, which finds nothing and adds nothing.
    const toJob = damageToJobs[target.fighter.job ?? -1];
    const gained =
      caster.share(Attr.damage) +
      caster.share(more) +
      (toJob ? caster.share(toJob) : 0) +
      this.skillBonus();
    const lost = target.share(Attr.protection) + target.share(less);
    // Shares are added up before they multiply the damage: 20 % more and 10 % protection make 1.1.
    // Strong protection still lets a fifth through.
    return Math.max(least, 1 + gained - lost + this.advantageOfKind(target));
  }

  /** Mages and helpers strike by magic, the others by force; relics do neither. */
  private advantageOfKind(target: Unit): number {
    const { caster } = this;
    const { job } = caster.fighter;
    if (job === undefined) return 0;
    return job >= firstMagicJob
      ? caster.share(Attr.magicDamage) - target.share(Attr.magicProtection)
      : caster.share(Attr.physicalDamage) - target.share(Attr.physicalProtection);
  }

  private skillBonus(): number {
    const { caster, skill } = this;
    // Relies on the order of the fighter's skills: the ordinary one first, the great one second.
    // Other skills get no bonus.
    const [ordinary, great] = caster.fighter.skills;
    if (skill.id === ordinary?.id) return caster.gift(Gift.ordinarySkills);
    if (skill.id !== great?.id) return 0;
    return Gift.greatSkills.reduce((sum, gift) => sum + caster.gift(gift), 0);
  }

  private defenceOf(target: Unit): number {
    // Piercing of 30 % against a guard of 10 % leaves 80 % of the defence, 720 of 900. The limits
    // keep defence from turning negative or growing.
    const pierced = this.caster.share(Attr.piercing) - target.share(Attr.piercingGuard);
    return target.fighter.defence * (1 - Math.min(1, Math.max(0, pierced)));
  }

  private hurt(unit: Unit, damage: number, more: Partial<Effect>): Effect {
    const changehp = unit.suffer(damage);
    // Being struck brings rage even if the shield took everything.
    unit.rage += 20;
    if (!unit.alive) this.fallen.push(unit);
    // Asked before `revive` has run, so `hasRevived` still tells whether a return is to come.
    const relive = !unit.alive && this.battle.willRevive(unit) ? 1 : 0;
    return effectOn(unit, this.caster, { changehp, relive, ...more });
  }

  /** What a blow brings its striker: returned damage, drained life. */
  private answers(target: Unit, damage: number): Effect[] {
    const { caster, skill } = this;
    const effects: Effect[] = [];
    // Thorns of level 2 return 0.2 + 0.1 = 0.3 of the life lost, plus what the target simply has:
    // 150 for a loss of 500.
    const thorns = target.levelShare(StatusId.thorny, 0.2, 0.1) + target.gift(Gift.thorns);
    const returned = Math.round(damage * thorns);
    // Nobody falls by it.
    if (returned > 0 && !caster.isRelic && caster.life + caster.shield > returned) {
      // Goes past `hurt`, so the striker gains no rage from it. His shield may make the change
      // smaller than `returned`.
      const changehp = caster.suffer(returned);
      effects.push(
        effectOn(caster, target, {
          changehp,
          damagemask: Hit.returned,
          effecttype: EffectKind.returned,
        }),
      );
    }
    // Both sources add up, and the draining follows the returned damage, so it can win back some
    // of that loss.
    const drained = (skill.extra === Extra.drain ? drainShare : 0) + caster.gift(Gift.drain);
    if (drained > 0 && damage > 0) effects.push(this.drain(damage * drained));
    return effects;
  }

  private drain(amount: number): Effect {
    const { caster } = this;
    const changehp = caster.recover(amount);
    const kind = { damagemask: Hit.drained, effecttype: EffectKind.drained };
    return effectOn(caster, caster, { changehp, ...kind });
  }

  /** Some recover with every turn. */
  private breathe(targets: readonly Target[]): void {
    const { caster } = this;
    const gift = caster.gift(Gift.recovery);
    // Without a target `?.` skips the call to `drain` too, so nobody recovers unrecorded. A gift
    // of 0.05 on a life of 1000 brings 50.
    if (gift && caster.alive) {
      targets.at(-1)?.specialeffects.push(this.drain(caster.fighter.life * gift));
    }
  }

  private catches(target: Unit, gift: StatusGift): boolean {
    const { paralyses, silences } = statusOf(gift);
    const chance = controlChance + this.caster.share(Attr.control) - target.share(Attr.composure);
    // Statuses that neither paralyse nor silence catch without a draw; for the others 20 % control
    // against 10 % composure makes 0.6.
    return !(paralyses || silences) || this.battle.dice.chance(chance);
  }

  private give(unit: Unit, gift: StatusGift): netData.pbStatusChangeDetail {
    // The status keeps the caster's attack of this moment; later changes to it do not alter what
    // the status does each round.
    return unit.gain(gift, this.caster.attack);
  }
}
