import { type Codec, enterCodec } from './Codec';
import type { CmdCustomizer } from './ICmdCustomizer';

type Messages = netData.Messages;

declare const bodyOf: unique symbol;

/** The code of a request to the server. It knows the body that goes with it. */
export type RequestCode<Body> = string & { readonly [bodyOf]: (body: Body) => Body };

/** The arguments that carry a body: it may be left out where it can be `null`. */
export type BodyArgs<Body> = null extends Body ? [body?: Body] : [body: Body];

/** Stands for a message in requests that have no body. */
export const nullCmd = 'nullCmd';

/** All requests that are declared here. */
export const requests = new Map<string, Codec>();

/** One code, or several of which one comes. */
type Answer = string | readonly string[];

/** The codes that answer a deed; `null` for a body that only asks for something. */
const answers = new Map<string, (body: unknown) => Answer | null>();

/**
 * Declares a request: its code and its message, or none for an empty body. With a customizer, the
 * screens send what that takes. Several features may declare the same.
 */
export function request(code: string): RequestCode<null>;
export function request<K extends keyof Messages>(
  code: string,
  message: K,
): RequestCode<Messages[K]>;
export function request<K extends keyof Messages, Body>(
  code: string,
  message: K,
  customizer: CmdCustomizer<Body, Messages[K]>,
): RequestCode<Body>;
export function request(code: string, message?: string, customizer?: CmdCustomizer): string {
  return declare(code, message, customizer);
}

/** A request that no schema defines. It is logged, not sent, unless `request` declares it too. */
export function requestWithoutSchema<Body>(code: string): RequestCode<Body> {
  return code as RequestCode<Body>;
}

/**
 * Declares a request that spends, gives or takes something: while its answer is under way it is not
 * sent again with the same body. That is a general result, or the message `answer` where only refusals
 * have one. Results under the code of another request, or of another subsystem, are named there too.
 */
export function deed(code: string, message?: null, answer?: Answer): RequestCode<null>;
export function deed<K extends keyof Messages>(
  code: string,
  message: K,
  answer?: Answer,
): RequestCode<Messages[K]>;
export function deed<K extends keyof Messages, Body>(
  code: string,
  message: K,
  answer: Answer,
  customizer: CmdCustomizer<Body, Messages[K]>,
): RequestCode<Body>;
export function deed(
  code: string,
  message?: string | null,
  answer: Answer = [],
  customizer?: CmdCustomizer,
): string {
  answers.set(code, () => answer);
  return declare(code, message, customizer);
}

/**
 * Declares a request that does one of several things, as a field of its body says. Those that spend,
 * give or take something stand in `deeds` with their answers; the others only ask.
 */
export function requestOf<K extends keyof Messages>(
  code: string,
  message: K,
  field: keyof Messages[K],
  deeds: Readonly<Record<number, Answer>>,
): RequestCode<Messages[K]> {
  answers.set(code, (body) => deeds[Number((body as Messages[K])[field])] ?? null);
  return request(code, message);
}

/** The codes that answer a deed; `null` for a request that is none. */
export function answersOf(code: string, body: unknown): readonly string[] | null {
  const answer = answers.get(code)?.(body) ?? null;
  return typeof answer === 'string' ? [answer] : answer;
}

/** Whether nothing is spent, given or taken, whatever the body says. */
export function isQuestion(code: string): boolean {
  return requests.has(code) && !answers.has(code);
}

function declare(code: string, message?: string | null, customizer?: CmdCustomizer): string {
  enterCodec(requests, code, { path: message ? `netData.${message}` : nullCmd, customizer });
  return code;
}
