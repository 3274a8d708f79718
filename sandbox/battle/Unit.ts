import { StatusStep, statusChange, statusRemoved } from './effects';
import type { Fighter } from './Fighter';
import { isHero } from './fighters';
import { type StatusGift, skillOf, statusOf } from './skills';

/** Statuses that the server does something for. */
export const StatusId = {
  burning: 101,
  guarded: 105,
  weakened: 106,
  recovering: 107,
  swift: 108,
  triumphant: 109,
  thorny: 110,
  protecting: 111,
  gathering: 112,
  shielded: 113,
} as const;

/** What fighters simply have, without a turn. */
export const Gift = {
  greatSkills: [4002, 8108],
  ordinarySkills: 8101,
  recovery: 8103,
  quickStart: 8104,
  thorns: 8105,
  drain: 8106,
} as const;

const harmful = [101, 102, 103, 104, 106];
/** These do something at the start of each round, and end there. */
const atStart: readonly number[] = [101, 107, 112, 113];
const mostLayers = 3;
const shieldShare = 0.25;
const fullRage = 100;

interface Held extends StatusGift {
  layers: number;
  rounds: number;
  /** Attack of whoever gave it. */
  strength: number;
}

type StatusStepInfo = netData.pbStatusChangeDetail;

/** A fighter, or a relic, within a battle. */
export class Unit {
  /** At the beginning. */
  readonly firstLife: number;
  life: number;
  shield = 0;
  rage = 50;
  /** Rounds that a relic has gathered strength. */
  energy = 0;
  hasRevived = false;
  /** In its first round. */
  isFresh = true;
  readonly statuses = new Map<number, Held>();

  constructor(
    readonly id: number,
    readonly left: boolean,
    readonly fighter: Fighter,
  ) {
    this.firstLife = Math.max(1, Math.round(fighter.life * (fighter.health ?? 1)));
    this.life = this.firstLife;
  }

  get place(): number {
    return this.fighter.place;
  }

  get isRelic(): boolean {
    return this.place < 0;
  }

  get isHero(): boolean {
    return isHero(this.fighter.id);
  }

  get alive(): boolean {
    return this.life > 0;
  }

  get attack(): number {
    const weaker = this.levelShare(StatusId.weakened, 0.2, 0.1);
    const stronger = this.levelShare(StatusId.triumphant, 0.08, 0.01);
    return this.fighter.attack * (1 - weaker + stronger);
  }

  get speed(): number {
    const start = this.isFresh ? this.gift(Gift.quickStart) : 0;
    return this.fighter.speed * (1 + this.levelShare(StatusId.swift, 0.2, 0.1) + start);
  }

  get isParalysed(): boolean {
    return [...this.statuses.values()].some((held) => statusOf(held).paralyses);
  }

  get canRage(): boolean {
    const silenced = [...this.statuses.values()].some((held) => statusOf(held).silences);
    return this.rage >= fullRage && !silenced;
  }

  knows(skill: number): boolean {
    return this.fighter.skills.some(({ id }) => id === skill);
  }

  /** The share of something that it simply has, such as damage that it returns. */
  gift(skill: number): number {
    const known = this.fighter.skills.find(({ id }) => id === skill);
    return known ? skillOf(known.id, known.level).power : 0;
  }

  /** An attribute that counts in 1/10000, as a share. */
  share(attribute: number): number {
    return (this.fighter.values[attribute] ?? 0) / 10_000;
  }

  /** What a status is worth: a share at level 1, and more for every further level. */
  levelShare(status: number, first: number, more: number): number {
    const held = this.statuses.get(status);
    return held ? first + more * (held.level - 1) : 0;
  }

  /** The shield goes first. Answers the change of life. */
  suffer(damage: number): number {
    const before = this.life;
    const kept = Math.min(this.shield, damage);
    this.shield -= kept;
    this.life = Math.max(0, before - (damage - kept));
    return this.life - before;
  }

  /** Answers the change of life. */
  recover(amount: number): number {
    const gained = Math.min(this.fighter.life - this.life, Math.round(amount));
    this.life += gained;
    return gained;
  }

  gain(gift: StatusGift, strength: number): StatusStepInfo {
    const before = this.statuses.get(gift.id);
    const stacks = gift.id === StatusId.burning;
    const layers = stacks ? Math.min(mostLayers, (before?.layers ?? 0) + 1) : 1;
    this.statuses.set(gift.id, { ...gift, layers, strength, rounds: statusOf(gift).rounds });
    if (gift.id === StatusId.shielded) this.shield = Math.round(this.fighter.life * shieldShare);
    return this.tell(gift.id, before && stacks ? StatusStep.stacked : StatusStep.added);
  }

  /** Loses what harms it. */
  cleanse(): StatusStepInfo[] {
    const lost = harmful.filter((id) => this.statuses.delete(id));
    return lost.map(statusRemoved);
  }

  /** Loses all, as the dead do when they come back. */
  forget(): StatusStepInfo[] {
    const lost = [...this.statuses.keys()];
    this.statuses.clear();
    this.shield = 0;
    return lost.map(statusRemoved);
  }

  /** What its statuses do at the start of a round; those that have done it for the last time end. */
  startRound(): StatusStepInfo[] {
    const changes: StatusStepInfo[] = [];
    for (const held of [...this.statuses.values()]) {
      if (!this.alive || !atStart.includes(held.id)) continue;
      const ends = held.rounds === 1;
      if (ends && held.id === StatusId.shielded) this.shield = 0;
      const changehp = this.feel(held);
      if (ends || changehp) {
        changes.push(this.tell(held.id, ends ? StatusStep.ended : StatusStep.acts, changehp));
      }
      if (ends) this.statuses.delete(held.id);
    }
    return changes;
  }

  /** Every status is a round older; the client lets them go by itself. */
  endRound(): void {
    this.isFresh = false;
    for (const held of this.statuses.values()) {
      held.rounds--;
      if (held.rounds <= 0) this.statuses.delete(held.id);
    }
  }

  private feel({ id, level, layers, strength }: Held): number {
    const amount = Math.round(strength * layers * (0.1 + 0.1 * level));
    if (id === StatusId.burning) return this.suffer(amount);
    return id === StatusId.recovering ? this.recover(amount) : 0;
  }

  private tell(id: number, step: number, changehp = 0): StatusStepInfo {
    const { level, layers } = this.statuses.get(id)!;
    const status = { statusid: id, statuslv: level, statusplies: layers };
    return statusChange(this, step, status, changehp);
  }
}
