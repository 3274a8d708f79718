import { clock, loader } from '#engine';

/** How long a resource outlives its last referrer. */
const releaseDelay = 180_000;

/** Counts who needs one resource that no loader task looks after. */
export class ResRef {
  /** Those without referrers, of all kinds, in the order in which they were left. */
  protected static waiting: ResRef[] = [];

  private readonly referrers = new Set<object>();

  /** When the last referrer left; 0 while there is one. */
  private since = 0;

  constructor(readonly resName: string) {}

  /** Releases what has waited long enough; the start-up calls it every second. */
  static updateRef(): void {
    const now = clock.now;
    const due = ResRef.waiting.filter((ref) => now - ref.since > releaseDelay);
    ResRef.waiting = ResRef.waiting.filter((ref) => !due.includes(ref));
    for (const ref of due) ref.disposeRes();
  }

  get refNum(): number {
    return this.referrers.size;
  }

  checkAddRef(refer: object | null | undefined): void {
    if (!refer) return;
    this.referrers.add(refer);
    if (this.since === 0) return;
    this.since = 0;
    ResRef.waiting = ResRef.waiting.filter((ref) => ref !== this);
  }

  checkDelRef(refer: object): void {
    if (!this.referrers.delete(refer) || this.referrers.size > 0) return;
    this.since = clock.now;
    ResRef.waiting.push(this);
  }

  disposeRes(): void {
    loader.release(this.resName);
  }
}
