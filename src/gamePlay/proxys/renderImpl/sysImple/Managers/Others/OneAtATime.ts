import { timer } from '#engine';
import { QuickListener } from './QuickListener';

/** After this time an answer will not come any more. */
const patience = 10_000;

/** Keeps quick taps from asking the server twice for what costs something. */
export class OneAtATime {
  private waiting = false;

  constructor() {
    QuickListener.getMe().registerNotice('logicShowOffLine', false, () => this.answered());
  }

  /** Sends a request, unless the answer to the last one is on its way. */
  ask(send: () => void): void {
    if (this.waiting) return;
    this.waiting = true;
    timer.once(patience, this, this.answered);
    send();
  }

  /** The answer has come, or never will: the connection is lost. */
  answered(): void {
    this.waiting = false;
    timer.clear(this, this.answered);
  }
}
