import { clock, doubleTapTime, stage } from '#engine';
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
  answered: boolean;
}

/**
 * The deeds whose answers are under way, or have just come. A tap too many must not pay twice, so the
 * very same is not sent again before its answer has come, or never will; nor by the second one of a
 * double tap, however quick the server is.
 */
export class OpenDeeds {
  private readonly deeds = new Map<string, Deed>();

  /** Whether a request may go out; `sent` is false when it waits for the connection first. */
  begin(code: string, body: unknown, bytes: Uint8Array, sent = true): boolean {
    const answers = answersOf(code, body);
    if (!answers) return true;
    const key = `${code} ${bytes.join()}`;
    const known = this.deeds.get(key);
    if (known && isSpared(known)) return false;
    this.deeds.delete(key);
    this.deeds.set(key, { code, answers, since: sent ? clock.now : notYet, answered: false });
    return true;
  }

  /** A message of the server may be what deeds wait for; a general result ends only one of them. */
  hear(code: string, body: unknown): void {
    for (const deed of this.deeds.values()) if (deed.answers.includes(code)) deed.answered = true;
    if (code === generalResult) this.takeResult((body as { szCmdID: string }).szCmdID);
    this.forget(({ answered, since }) => answered && clock.now - since >= doubleTapTime);
  }

  /** What had to wait for the connection has gone out. */
  sendWaiting(): void {
    for (const deed of this.deeds.values()) {
      if (deed.since === notYet) deed.since = clock.now;
    }
  }

  /** The connection is lost, and all answers with it. */
  giveUp(): void {
    this.forget(({ since }) => since !== notYet);
  }

  /** Results name their request or only its subsystem, and come in the order of the requests. */
  private takeResult(id: string): void {
    const open = [...this.deeds.values()].filter(({ answered }) => !answered);
    const deed =
      open.find(({ code }) => code === id) ??
      open.find(({ code }) => subsystemOf(code) === subsystemOf(id));
    if (deed) deed.answered = true;
  }

  private forget(isOver: (deed: Deed) => boolean): void {
    for (const [key, deed] of this.deeds) if (isOver(deed)) this.deeds.delete(key);
  }
}

function isSpared({ answered, since }: Deed): boolean {
  const time = clock.now - since;
  return answered ? stage.pointer.isSecondTap && time < doubleTapTime : time < patience;
}

function subsystemOf(code: string): number {
  return Number.parseInt(code, 10);
}
