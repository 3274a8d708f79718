import { frameLoop } from '../core/FrameLoop';
import { clock } from '../core/timers';
import type { Point } from '../display/geometry';
import type { Sprite } from '../display/Sprite';
import { Button } from '../ui/Button';
import { wordsOn } from './wordsOn';

/** Nobody sees what has changed under his finger, and taps because of it, in less time. */
export const noticingTime = 400;

/** Nobody reads a question about money in less. */
const readingTime = 500;

/** Taps no further apart than this are meant for the same thing. */
const reach = 30;

/** For how long the answer to a tap may change something there, and how often that is looked for. */
const watchTime = 10_000;
const watchInterval = 50;

/** What lies at a place, and what it says if it is a button. */
interface Sight {
  target: Sprite;
  words: string;
}

/**
 * Whoever taps a place again means what he has seen there. What has come under his finger since, such
 * as a question, is spared until he can have read it, and so is a button that says something else by now.
 */
export class TapGuard {
  private place: Point | null = null;
  /** What the player has tapped there. */
  private meant: Sight | null = null;
  private seen: Sight | null = null;
  /** When it changed, or was tapped too early. */
  private since = 0;
  private lookedAt = 0;
  private tappedAt = 0;
  /** The controls that are to be read first, and since when the player can. */
  private readonly unread = new WeakMap<Sprite, number>();

  constructor(private readonly targetAt: (x: number, y: number) => Sprite) {}

  /** A control takes taps only when what it confirms could be read. */
  letRead(control: Sprite): void {
    this.unread.set(control, clock.now);
  }

  /** Whether the player cannot have read yet what lies there. */
  spares(x: number, y: number, target: Sprite): boolean {
    const { place } = this;
    const come = this.unread.get(target);
    if (come !== undefined && clock.now - come < readingTime) return true;
    if (!place || Math.hypot(x - place.x, y - place.y) > reach) return false;
    this.look();
    return !isSame(this.seen, this.meant) && clock.now - this.since <= noticingTime;
  }

  /** Whether a tap on a control is the second one of a double tap. */
  isSecond(target: Sprite): boolean {
    return this.meant?.target === target && clock.now - this.tappedAt <= noticingTime;
  }

  /** Whether a tap is meant; one that comes too early makes the player wait anew. */
  takes(x: number, y: number, target: Sprite): boolean {
    if (this.spares(x, y, target)) {
      this.since = clock.now;
      if (this.unread.has(target)) this.letRead(target);
      return false;
    }
    this.unread.delete(target);
    this.place = { x, y };
    this.meant = this.seen = sightOf(target);
    this.lookedAt = this.tappedAt = clock.now;
    frameLoop.addMover(this.watch);
    return true;
  }

  private look(): void {
    const { x, y } = this.place!;
    const sight = sightOf(this.targetAt(x, y));
    if (!isSame(sight, this.seen)) this.since = this.lookedAt;
    this.seen = sight;
    this.lookedAt = clock.now;
  }

  /** Runs in every frame. */
  private readonly watch = (): void => {
    if (clock.now - this.tappedAt > watchTime) {
      frameLoop.removeMover(this.watch);
      this.place = this.meant = this.seen = null;
    } else if (clock.now - this.lookedAt >= watchInterval) this.look();
  };
}

function sightOf(target: Sprite): Sight {
  return { target, words: target instanceof Button ? wordsOn(target) : '' };
}

function isSame(one: Sight | null, other: Sight | null): boolean {
  return one?.target === other?.target && one?.words === other?.words;
}
