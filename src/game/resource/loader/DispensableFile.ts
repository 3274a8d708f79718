import { stage, timer } from '#engine';

/** Milliseconds without any progress after which nobody waits any longer. */
const patience = 12_000;

/** A file that the client can do without. What hangs is as good as missing. */
export class DispensableFile {
  private end: ((file: null) => void) | null = null;

  /** Gives the file, or null after a while; what comes later comes too late. */
  wait<R>(file: Promise<R | null>): Promise<R | null> {
    return new Promise((resolve) => {
      const end = (result: R | null) => {
        if (this.end !== end) return;
        this.end = null;
        timer.clear(this, this.losePatience);
        resolve(result);
      };
      this.end = end;
      this.progressed();
      file.then(end);
    });
  }

  /** Some of it has come. */
  progressed(): void {
    if (this.end) timer.once(patience, this, this.losePatience);
  }

  /** A hidden page may get all this time in one go. */
  private losePatience(): void {
    if (stage.hidden) this.progressed();
    else this.end?.(null);
  }
}
