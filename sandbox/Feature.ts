import type { Player } from './Player';
import type { Sandbox } from './Sandbox';
import type { Session } from './Session';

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
  /** Part of the login, which happens before a player is known. */
  login: boolean;
  answer(to: Session | Player, body: unknown): void;
}

type WebAnswer = (request: WebRequest, sandbox: Sandbox) => unknown;

/** The server's side of one feature: its answers, and what it sends without being asked. */
export class Feature {
  readonly requests: Record<string, Request> = {};
  readonly pages: Record<string, WebAnswer> = {};
  readonly greetings: ((player: Player) => void)[] = [];

  /** Answers a request of a player in the game; the message is null for an empty body. */
  on<K extends keyof Messages>(
    code: string,
    message: K | null,
    answer: (player: Player, body: Messages[K]) => void,
  ): this {
    this.requests[code] = { message, login: false, answer: answer as Request['answer'] };
    return this;
  }

  /** Answers a message of the login. */
  onLogin<K extends keyof Messages>(
    code: string,
    message: K,
    answer: (session: Session, body: Messages[K]) => void,
  ): this {
    this.requests[code] = { message, login: true, answer: answer as Request['answer'] };
    return this;
  }

  /** Runs whenever a player's client is ready: the place for the feature's first data. */
  onReady(greet: (player: Player) => void): this {
    this.greetings.push(greet);
    return this;
  }

  /** Answers a path of the web API: a text is sent as it is, anything else as JSON. */
  onWeb(path: string, answer: WebAnswer): this {
    this.pages[path] = answer;
    return this;
  }
}
