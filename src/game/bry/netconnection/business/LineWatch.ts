import { page, stage, timer } from '#engine';

/** The watch counts the seconds that the page has lived through: while it sleeps, nothing can come. */
const second = 1000;

/** So many seconds a request may be without any word of the server before somebody asks for one. */
const longestWait = 10;

/** After so many without a word whoever wants to send something asks first: servers say something more often. */
const longSilence = 15;

/** After so many the watch asks in any case. */
const longestSilence = 30;

/** So many the answer may take. A line of some seconds is no dead one. */
const patience = {
  usual: 10,
  /** A long message may be on its way, of which nothing can be seen until it is here. */
  longMessage: 15,
  /** A line was given up so a short time ago, and may only have been slow. */
  slowLine: 45,
};
const shortTime = 120;

/** A page that has not run for so many milliseconds comes back. */
const longestPause = 5000;

const never = Number.POSITIVE_INFINITY;

/**
 * Finds out that a line has died without a word, as it does when a phone sleeps: in doubt it asks whether
 * anybody is there, and until something comes nothing else goes out. So it is neither lost nor sent twice.
 */
export class LineWatch {
  /** In doubt requests have to wait. */
  inDoubt = false;

  private now = 0;
  private heardAt = 0;

  /** Since when a request, and since when a question of the watch, is without any word. */
  private wantedAt = never;
  private askedAt = never;

  private patience = patience.usual;
  private diedAt = Number.NEGATIVE_INFINITY;
  private lookedAt = 0;

  /** `question` sends what the server always answers, `trusted` and `dead` hear how a doubt has ended. */
  constructor(
    private readonly question: () => void,
    private readonly trusted: () => void,
    private readonly dead: () => void,
  ) {
    page.window?.addEventListener('online', () => this.comeBack());
  }

  begin(): void {
    this.end();
    this.heardAt = this.now;
    this.lookedAt = Date.now();
    timer.loop(second, this, this.tick);
    stage.on('visibility', this, this.look);
  }

  end(): void {
    this.inDoubt = false;
    this.wantedAt = never;
    this.askedAt = never;
    this.lookedAt = 0;
    timer.clear(this, this.tick);
    stage.off('visibility', this, this.look);
  }

  /** Something has come, whatever it is. */
  heard(): void {
    this.heardAt = this.now;
    this.wantedAt = never;
    this.askedAt = never;
    if (!this.inDoubt) return;
    this.inDoubt = false;
    this.trusted();
  }

  /** A request is about to go out. */
  want(): void {
    if (this.now - this.heardAt >= longSilence) this.doubt();
    if (!this.inDoubt) this.wantedAt = Math.min(this.wantedAt, this.now);
  }

  /** Asks, unless a question is on its way. */
  ask(): void {
    if (this.askedAt !== never) return;
    this.askedAt = this.now;
    this.patience = this.wantedAt === never ? patience.usual : this.patienceForMessages;
    this.question();
  }

  private get patienceForMessages(): number {
    return this.now - this.diedAt < shortTime ? patience.slowLine : patience.longMessage;
  }

  private doubt(): void {
    this.inDoubt = true;
    this.ask();
  }

  /** An earlier question may have been lost meanwhile, or its answer. */
  private comeBack(): void {
    if (this.lookedAt === 0) return;
    this.askedAt = never;
    this.doubt();
  }

  private tick(): void {
    if (stage.hidden) return;
    this.now++;
    this.look();
    const isLate = this.now - this.wantedAt >= longestWait;
    if (isLate || this.now - this.heardAt >= longestSilence) this.doubt();
    if (this.now - this.askedAt < this.patience) return;
    if (this.patience > patience.usual) this.diedAt = this.now;
    this.dead();
  }

  /** A page that comes back does not know what has become of its line. */
  private look(): void {
    if (stage.hidden) return;
    const pause = Date.now() - this.lookedAt;
    this.lookedAt = Date.now();
    if (pause > longestPause) this.comeBack();
  }
}
