import { timer } from '#engine';
import type { OpenDeeds } from './OpenDeeds';

/** What an answer has changed may come in messages of its own, right behind it. */
const settling = 100;

/** Makes the body of a request, or null if there is nothing left to ask for. */
type Make = () => unknown;

interface Turn {
  code: string;
  make: Make;
  /** What the player has asked for, as it looked at that time. */
  wish: string;
}

/**
 * For requests that are made of what the server has told, such as the first free place: while one of the code is
 * under way, or what would change it, they wait, and are made when the server has told what has come of that.
 */
export class RequestsInTurn {
  private waiting: Turn[] = [];

  /** What was asked for last, by the codes. */
  private readonly sent = new Map<string, string>();

  private isSettling = false;

  constructor(
    private readonly deeds: Pick<OpenDeeds, 'awaits' | 'holds'>,
    private readonly send: (code: string, body: unknown) => boolean,
  ) {}

  /** False for what is asked for already, and for what is refused. */
  begin(code: string, make: Make): boolean {
    const body = make();
    if (body === null) return false;
    const wish = JSON.stringify(body);
    const others = this.waiting.filter((turn) => turn.code === code);
    if (!this.deeds.holds(code, body) && others.length === 0) {
      this.sent.set(code, wish);
      return this.send(code, body);
    }
    const isSent = this.deeds.awaits(code) && wish === this.sent.get(code);
    if (isSent || others.some((turn) => turn.wish === wish)) return false;
    this.waiting.push({ code, make, wish });
    return true;
  }

  /** The server has told something. */
  goOn(): void {
    if (this.isSettling || this.waiting.length === 0) return;
    this.isSettling = true;
    timer.once(settling, this, this.sendNext);
  }

  /** The connection is lost: the player sees on the next one what has been done. */
  giveUp(): void {
    this.waiting = [];
  }

  private sendNext(): void {
    this.isSettling = false;
    const all = this.waiting;
    this.waiting = [];
    for (const { code, make, wish } of all) {
      if (this.deeds.holds(code, make())) this.waiting.push({ code, make, wish });
      else this.begin(code, make);
    }
  }
}
