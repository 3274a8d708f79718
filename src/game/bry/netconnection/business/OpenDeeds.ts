import { clock } from '#engine';
import { answersOf } from './request';

/** After so many milliseconds an answer will not come any more. */
export const patience = 10_000;

/** Stands for the time of a deed that still waits for the connection. */
const notYet = Number.POSITIVE_INFINITY;

/** The general result. Its code has the first number of the request's, which is the subsystem. */
const generalResult = '2.6';

interface Deed {
  code: string;
  answers: readonly string[];
  /** When it went out; one that waits for the connection has not. */
  since: number;
}

/**
 * The deeds whose answers are under way. A tap too many must not pay twice, so the very same is not
 * sent again before its answer has come, or never will.
 */
export class OpenDeeds {
  private readonly deeds = new Map<string, Deed>();

  /** Whether a request may go out; `sent` is false when it waits for the connection first. */
  begin(code: string, body: unknown, bytes: Uint8Array, sent = true): boolean {
    const answers = answersOf(code, body);
    if (!answers) return true;
    const key = `${code} ${bytes.join()}`;
    const known = this.deeds.get(key);
    if (known && clock.now - known.since < patience) return false;
    this.deeds.set(key, { code, answers, since: sent ? clock.now : notYet });
    return true;
  }

  /** A message of the server may be what deeds wait for. */
  hear(code: string, body: unknown): void {
    for (const [key, deed] of this.deeds) {
      if (deed.answers.includes(code) || isResultOf(deed, code, body)) this.deeds.delete(key);
    }
  }

  /** What had to wait for the connection has gone out. */
  sendWaiting(): void {
    for (const deed of this.deeds.values()) {
      if (deed.since === notYet) deed.since = clock.now;
    }
  }

  /** The connection is lost, and all answers with it. */
  giveUp(): void {
    for (const [key, { since }] of this.deeds) {
      if (since !== notYet) this.deeds.delete(key);
    }
  }
}

function isResultOf(deed: Deed, code: string, body: unknown): boolean {
  if (code !== generalResult) return false;
  return subsystemOf((body as { szCmdID: string }).szCmdID) === subsystemOf(deed.code);
}

function subsystemOf(code: string): number {
  return Number.parseInt(code, 10);
}
