import { stage, timer } from '#engine';

/** Milliseconds without any progress after which nobody waits any longer. */
const patience = 12_000;

/** A file that the client can do without. What hangs is as good as missing. */
export class DispensableFile {
  private giveUp: (() => void) | null = null;

  /** The given function gets the file, or null after a while; what comes later comes too late. */
  wait<C, R>(loaded: (this: C, file: R | null) => void, caller: C): (file: R | null) => void {
    const end = (file: R | null) => {
      if (this.giveUp !== giveUp) return;
      this.giveUp = null;
      timer.clear(this, this.losePatience);
      loaded.call(caller, file);
    };
    const giveUp = () => end(null);
    this.giveUp = giveUp;
    this.progressed();
    return end;
  }

  /** Some of it has come. */
  progressed(): void {
    if (this.giveUp) timer.once(patience, this, this.losePatience);
  }

  /** A hidden page may get all this time in one go. */
  private losePatience(): void {
    if (stage.hidden) this.progressed();
    else this.giveUp?.();
  }
}
