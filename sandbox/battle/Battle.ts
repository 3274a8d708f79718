import { Cast } from './Cast';
import type { Dice } from './Dice';
import type { Fighter } from './Fighter';
import { type Skill, skillOf } from './skills';
import { StatusId, Unit } from './Unit';

type Action = netData.pbSingleCardAction;
type Round = netData.pbSingleRound;

/** Skills that come by themselves. */
const ironBones = 4000;
const triumph = 4001;
const secondLife = 4004;
/** What breaks loose when the gathering of strength ends. */
const blackWind = 5109;

const beforeRound = 1;
const arrival = { id: StatusId.guarded, level: 1 };

export interface Party {
  fighters: Fighter[];
  /** Each takes the place of whoever falls on its own. */
  reserves?: Fighter[];
  relic?: Fighter | null;
}

/** Two parties who fight until one of them lies on the ground, or until the rounds are over. */
export class Battle {
  readonly units: Unit[] = [];
  readonly reserves: Unit[] = [];

  /** At the start, for the record. */
  readonly beginning: Unit[];
  readonly waiting: Unit[];

  /** What this round makes of all damage. */
  fury = 1;

  /** After the calm rounds both sides strike harder from round to round. */
  constructor(
    left: Party,
    right: Party,
    readonly dice: Dice,
    private readonly calmRounds: number,
  ) {
    this.enter(left, true);
    this.enter(right, false);
    this.beginning = [...this.units];
    this.waiting = [...this.reserves];
  }

  /** The living of a side who are on the field. */
  standing(left: boolean): Unit[] {
    return this.units.filter((unit) => unit.left === left && unit.alive && !unit.isRelic);
  }

  get isOver(): boolean {
    return [true, false].some((left) => {
      const reserves = this.reserves.some((unit) => unit.left === left);
      return this.standing(left).length === 0 && !reserves;
    });
  }

  /** Whoever takes a blow in the place of a weaker friend. */
  guardOf(target: Unit): Unit | null {
    if (target.statuses.has(StatusId.protecting)) return null;
    const friends = this.standing(target.left);
    return (
      friends.find((one) => one.statuses.has(StatusId.protecting) && one.life > target.life) ?? null
    );
  }

  willRevive(unit: Unit): boolean {
    return unit.knows(secondLife) && !unit.hasRevived;
  }

  playRound(roundindex: number): Round {
    this.fury = 1 + Math.max(0, roundindex - this.calmRounds);
    const actions = roundindex === 1 ? this.prepare() : [];
    const statuseffects = this.units.flatMap((unit) => this.startRound(unit));
    actions.push(...this.replaceDead());
    const order = [...this.standing(true), ...this.standing(false)].sort(
      (a, b) => b.speed - a.speed,
    );
    for (const unit of order) {
      if (unit.alive && !unit.isParalysed && !this.isOver) actions.push(...this.takeTurn(unit));
    }
    for (const relic of this.units.filter(({ isRelic }) => isRelic)) {
      actions.push(...this.wake(relic));
    }
    for (const unit of this.units) unit.endRound();
    return { roundindex, allaction: { actions }, statuseffects };
  }

  private enter({ fighters, reserves = [], relic }: Party, left: boolean): void {
    const first = left ? 1 : 101;
    const unit = (fighter: Fighter, index: number) => new Unit(first + index, left, fighter);
    this.units.push(...fighters.map(unit));
    this.reserves.push(...reserves.map((fighter, index) => unit(fighter, 20 + index)));
    if (relic) this.units.push(unit(relic, 50));
  }

  /** What happens before the first round. */
  private prepare(): Action[] {
    const ready = this.units.filter((unit) => unit.knows(ironBones));
    return ready.map((unit) => this.cast(unit, ironBones).act(beforeRound));
  }

  private startRound(unit: Unit): netData.pbStatusEffect[] {
    const gathering = unit.statuses.has(StatusId.gathering);
    const changeInfo = unit.startRound();
    if (changeInfo.length === 0) return [];
    const effect = { tmpid: unit.id, selfstatuschange: { changeInfo }, statusactions: null };
    const breaksLoose = gathering && unit.alive && !unit.statuses.has(StatusId.gathering);
    if (!breaksLoose || this.standing(!unit.left).length === 0) return [effect];
    return [{ ...effect, statusactions: { actions: this.play(this.cast(unit, blackWind)) } }];
  }

  private takeTurn(unit: Unit): Action[] {
    const [ordinary, great] = unit.fighter.skills.map(({ id }) => id);
    const raging = unit.canRage && great !== undefined;
    unit.rage = raging ? 0 : unit.rage + 50;
    return this.play(this.cast(unit, raging ? great : ordinary!));
  }

  /** A relic that has gathered enough strength strikes once and begins anew. */
  private wake(relic: Unit): Action[] {
    const skill = this.levelled(relic, relic.fighter.skills[0]!.id);
    relic.energy++;
    if (relic.energy < skill.wait || this.isOver) return [];
    relic.energy = 0;
    return this.play(this.cast(relic, skill.id));
  }

  private cast(unit: Unit, skill: number): Cast {
    return new Cast(this, unit, this.levelled(unit, skill));
  }

  private levelled({ fighter }: Unit, skill: number): Skill {
    const known = fighter.skills.find(({ id }) => id === skill);
    const row = skillOf(skill, known?.level ?? 1);
    return known?.refined ? { ...row, power: row.power + known.refined } : row;
  }

  /** A skill and all that follows from it. */
  private play(cast: Cast): Action[] {
    const action = cast.act();
    const { fallen, caster } = cast;
    const following = fallen
      .filter((unit) => this.willRevive(unit))
      .map((unit) => this.cast(unit, secondLife).revive());
    const victory = fallen.some((unit) => !unit.alive && unit.left !== caster.left);
    if (victory && caster.alive && caster.knows(triumph)) {
      following.push(this.cast(caster, triumph).act());
    }
    action.switchs = this.replace(fallen);
    return [action, ...following];
  }

  /** Whoever fell by a status makes place for a reserve without a skill. */
  private replaceDead(): Action[] {
    const nothing = { actiontype: 2, castskills: null, selfstatuschange: null };
    return this.units.flatMap((unit) => {
      const switchs = unit.alive ? [] : this.replace([unit]);
      return switchs.length > 0 ? [{ ...nothing, tmpid: unit.id, switchs }] : [];
    });
  }

  private replace(fallen: Unit[]): netData.pbActionSwitchFightObj[] {
    return fallen.flatMap((unit) => {
      const index = this.reserves.findIndex(
        ({ left, place }) => left === unit.left && place === unit.place,
      );
      if (unit.alive || index < 0) return [];
      const [next] = this.reserves.splice(index, 1);
      this.units.splice(this.units.indexOf(unit), 1, next!);
      next!.gain(arrival, 0);
      const statuses = { statusgot: [arrival.id], statusgotlev: [arrival.level] };
      return [{ listtype: unit.left ? 0 : 1, pos: unit.place, ...statuses }];
    });
  }
}
