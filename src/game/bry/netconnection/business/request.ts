import type { CmdCustomizer } from './ICmdCustomizer';
import type { Codec } from './RpcFac';

type Messages = netData.Messages;

declare const bodyOf: unique symbol;

/** The code of a request to the server. It knows the body that goes with it. */
export type RequestCode<Body> = string & { readonly [bodyOf]: (body: Body) => Body };

/** The arguments that carry a body: it may be left out where it can be `null`. */
export type BodyArgs<Body> = null extends Body ? [body?: Body] : [body: Body];

/** Stands for a message in requests that have no body. */
export const nullCmd = 'nullCmd';

/** All requests that are declared with `request`. */
export const requests = new Map<string, Codec>();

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
  const path = message ? `netData.${message}` : nullCmd;
  const known = requests.get(code);
  if (known && (known.path !== path || known.customizer !== customizer)) {
    throw new Error(`通信包注册冲突，包头：${code} 包路径：${path}`);
  }
  requests.set(code, { path, customizer });
  return code;
}

/** A request that no schema defines. It is logged, not sent, unless `request` declares it too. */
export function requestWithoutSchema<Body>(code: string): RequestCode<Body> {
  return code as RequestCode<Body>;
}
