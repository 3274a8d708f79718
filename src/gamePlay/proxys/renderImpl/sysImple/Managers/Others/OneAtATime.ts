import { timer } from '#engine';
import { QuickListener } from './QuickListener';

/** After this time an answer will not come any more. */
const patience = 10_000;

/** Keeps quick taps from asking the server twice for what costs something. */
export class OneAtATime {
  private waiting = false;

  /** An answer may still come, however late. */
  private asked = false;

  constructor() {
    QuickListener.getMe().registerNotice('logicShowOffLine', false, () => {
      this.answered();
    });
  }

  /** Sends a request, unless the answer to the last one is on its way. */
  ask(send: () => void): void {
    if (this.waiting) return;
    this.waiting = true;
    this.asked = true;
    timer.once(patience, this, this.letAsk);
    send();
  }

  private letAsk(): void {
    this.waiting = false;
  }

  /**
   * The answer has come, or never will: the connection is lost. False when there was no request: then
   * the server tells something twice.
   */
  answered(): boolean {
    const { asked } = this;
    this.asked = false;
    this.waiting = false;
    timer.clear(this, this.letAsk);
    return asked;
  }
}
