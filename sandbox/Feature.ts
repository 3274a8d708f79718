import type { Player } from './Player';
import type { Sandbox } from './Sandbox';
import type { Session } from './Session';
import type { Period } from './time/Period';

type Messages = netData.Messages;

/** A request to the web API. */
export interface WebRequest {
  method: string;
  path: string;
  query: URLSearchParams;
  body: string;
  /** Host and port under which the client reached the server. */
  host: string;
}

/** What the server does with a message code. */
export interface Request {
  /** None for an empty body. */
  message: keyof Messages | null;
  /** The code under which the client hears of the request's result. */
  resultCode: string;
  /** Part of the login, which happens before a player is known. */
  login: boolean;
  answer(to: Session | Player, body: unknown): void;
}

/** The order of the first data: features find at the client what theirs builds on. */
export const turns = ['role', 'items', 'heroes', 'others'] as const;

export interface Greeting {
  turn: (typeof turns)[number];
  greet(player: Player): void;
}

type WebAnswer = (request: WebRequest, sandbox: Sandbox) => unknown;

/** The server's side of one feature: its answers, and what it sends without being asked. */
export class Feature {
  readonly requests: Record<string, Request> = {};
  readonly pages: Record<string, WebAnswer> = {};
  readonly greetings: Greeting[] = [];
  readonly turns: { period: Period; isLast?: boolean; run(server: Sandbox): void }[] = [];

  /**
   * Answers a request of a player in the game; the message is null for an empty body. The answer
   * can `refuse` it; where results have another code than the request, that is the last parameter.
   */
  on<K extends keyof Messages>(
    code: string,
    message: K | null,
    answer: (player: Player, body: Messages[K]) => void,
    resultCode = code,
  ): this {
    const request = { message, resultCode, answer: answer as Request['answer'] };
    this.requests[code] = { ...request, login: false };
    return this;
  }

  /** Answers a message of the login. */
  onLogin<K extends keyof Messages>(
    code: string,
    message: K,
    answer: (session: Session, body: Messages[K]) => void,
  ): this {
    const request = { message, resultCode: code, answer: answer as Request['answer'] };
    this.requests[code] = { ...request, login: true };
    return this;
  }

  /** Runs whenever a player's client is ready: the place for the feature's first data. */
  onReady(greet: Greeting['greet'], turn: Greeting['turn'] = 'others'): this {
    this.greetings.push({ turn, greet });
    return this;
  }

  /** Runs whenever another stretch of the period begins: a day, a season, a phase. */
  onNext(period: Period, run: (server: Sandbox) => void): this {
    this.turns.push({ period, run });
    return this;
  }

  /** Runs in the last second of each stretch, when everything is still as it was. */
  onEnd(period: Period, run: (server: Sandbox) => void): this {
    this.turns.push({ period, isLast: true, run });
    return this;
  }

  /** Answers a path of the web API: a text is sent as it is, anything else as JSON. */
  onWeb(path: string, answer: WebAnswer): this {
    this.pages[path] = answer;
    return this;
  }
}
