import { frameLoop } from '../core/FrameLoop';
import { clock } from '../core/timers';
import type { Point } from '../display/geometry';
import type { Sprite } from '../display/Sprite';
import { Button } from '../ui/Button';
import { wordsOn } from './wordsOn';

/** What follows more quickly is the second one of a double tap, or hammering: nobody taps twice on purpose so fast. */
export const doubleTapTime = 300;

/** Nobody reads what a button says anew, and taps because of it, in less time. */
const readingTime = 400;

/**
 * What is paid, or done to a player, cannot be taken back: whoever taps on at an easy pace means neither the
 * price that has come under his finger nor the next player.
 */
const recognisingTime = 600;

/** Nobody moves his finger to a question that he has not seen coming in less. */
const reachingTime = 250;

/** Taps no further apart than this are meant for the same thing. */
const reach = 30;

/** For how long the answer to a tap may change something there, and how often that is looked for. */
const watchTime = 10_000;
const watchInterval = 50;

/** What a button says that costs nothing now, not only after some time. */
const free = /(^|[^后])免费/;

/** What lies at a place, what it says if it is a button, and whom it is about. */
interface Sight {
  target: Sprite;
  words: string;
  person: string | undefined;
}

/**
 * Whoever taps a place again means what he has seen there. What has come under his finger since is
 * spared while he hammers on; a button that he has not tapped there before, or that says something
 * else by now, until he can have read it; one that confirms a price, is no longer free, or does something
 * to another player by now, until he has left it alone for some time.
 */
export class TapGuard {
  private place: Point | null = null;
  /** What the player has tapped there, the latest last. */
  private meant: Sight[] = [];
  private seen: Sight | null = null;
  /** When it changed. */
  private since = 0;
  private lookedAt = 0;
  /** The last tap there, taken or not. */
  private tappedAt = 0;
  /** The controls that are to be read first, and since when the player can. */
  private readonly unread = new WeakMap<Sprite, number>();
  private readonly people = new WeakMap<Sprite, string>();

  constructor(private readonly targetAt: (x: number, y: number) => Sprite) {}

  /** A control takes taps only when what it confirms could be read. */
  letRead(control: Sprite): void {
    this.unread.set(control, clock.now);
  }

  /** Says whom a control, and all that lies in it, is about. */
  setPerson(control: Sprite, id: number | string): void {
    this.people.set(control, String(id));
  }

  /** Whether the player cannot have read yet what lies there. */
  spares(x: number, y: number, target: Sprite): boolean {
    const come = this.unread.get(target);
    if (!this.isHere(x, y)) return come !== undefined && clock.now - come < reachingTime;
    this.look();
    if (come !== undefined) return !this.isLeftAlone(come);
    if (this.isAboutOther || this.isFreeNoMore) return !this.isLeftAlone(this.since);
    if (isSame(this.seen, this.meant.at(-1))) return false;
    return this.isQuick || (this.isUnexpected && clock.now - this.since < readingTime);
  }

  /** Whether a tap on a control is the second one of a double tap. */
  isSecond(target: Sprite): boolean {
    return this.meant.at(-1)?.target === target && this.isQuick;
  }

  /** Whether a tap is meant. */
  takes(x: number, y: number, target: Sprite): boolean {
    const isSpared = this.spares(x, y, target);
    const isHere = this.isHere(x, y);
    if (isHere || !isSpared) this.tappedAt = clock.now;
    if (isSpared) return false;
    this.unread.delete(target);
    this.place = { x, y };
    this.seen = this.sightOf(target);
    const known = isHere ? this.meant.filter((sight) => !isSame(sight, this.seen)) : [];
    this.meant = [...known, this.seen];
    this.lookedAt = clock.now;
    frameLoop.addMover(this.watch);
    return true;
  }

  private get isQuick(): boolean {
    return clock.now - this.tappedAt < doubleTapTime;
  }

  /** Other than rewards to be closed, and the button below them, which come as the player knows it. */
  private get isUnexpected(): boolean {
    const { seen, meant } = this;
    const isLate = this.since - this.tappedAt >= doubleTapTime;
    const saysOther = seen?.target === meant.at(-1)?.target;
    const isNew = seen?.target instanceof Button && !meant.some((sight) => isSame(sight, seen));
    return isLate || saysOther || isNew;
  }

  /** Whether nobody has tapped there for some time, since it changed. */
  private isLeftAlone(since: number): boolean {
    return clock.now - Math.max(since, this.tappedAt) >= recognisingTime;
  }

  /** Whether it cost nothing when it was last meant there, and has a price by now. */
  private get isFreeNoMore(): boolean {
    const { seen } = this;
    const last = this.meant.at(-1);
    return seen?.target === last?.target && free.test(last?.words ?? '') && !free.test(seen!.words);
  }

  /** Whether it is about another player than the one that was meant there before. */
  private get isAboutOther(): boolean {
    const person = this.seen?.person;
    const last = this.meant.flatMap((sight) => sight.person ?? []).at(-1);
    return person !== undefined && last !== undefined && last !== person;
  }

  private sightOf(target: Sprite): Sight {
    const words = target instanceof Button ? wordsOn(target) : '';
    return { target, words, person: this.personOf(target) };
  }

  private personOf(node: Sprite): string | undefined {
    return this.people.get(node) ?? (node.parent ? this.personOf(node.parent) : undefined);
  }

  private isHere(x: number, y: number): boolean {
    const { place } = this;
    return place !== null && Math.hypot(x - place.x, y - place.y) <= reach;
  }

  private look(): void {
    const { x, y } = this.place!;
    const sight = this.sightOf(this.targetAt(x, y));
    if (!isSame(sight, this.seen)) this.since = this.lookedAt;
    this.seen = sight;
    this.lookedAt = clock.now;
  }

  /** Runs in every frame. */
  private readonly watch = (): void => {
    if (clock.now - this.tappedAt > watchTime) {
      frameLoop.removeMover(this.watch);
      this.place = this.seen = null;
      this.meant = [];
    } else if (clock.now - this.lookedAt >= watchInterval) this.look();
  };
}

function isSame(one: Sight | null, other: Sight | null | undefined): boolean {
  const keys = ['target', 'words', 'person'] as const;
  return keys.every((key) => one?.[key] === other?.[key]);
}
