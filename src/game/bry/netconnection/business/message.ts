import { type Codec, enterCodec } from './Codec';
import type { CmdCustomizer } from './ICmdCustomizer';

type Messages = netData.Messages;

declare const bodyOf: unique symbol;

/** The code of a message of the server. It knows the body that comes with it. */
export type MessageCode<Body> = string & { readonly [bodyOf]: (body: Body) => Body };

/** All messages that are declared with `message`. */
export const messages = new Map<string, Codec>();

/**
 * Declares a message of the server: its code and its name. With a customizer, the screens get what
 * that makes. Several features may declare the same. A code that is a request too takes its
 * declaration: `message(deed('3.98', 'stResetJueXue', '3.98'), 'stResetJueXue')`.
 */
export function message<Code extends string, K extends keyof Messages>(
  code: Code,
  name: K,
): Code & MessageCode<Messages[K]>;
export function message<Code extends string, K extends keyof Messages, Body>(
  code: Code,
  name: K,
  customizer: CmdCustomizer<Messages[K], Body>,
): Code & MessageCode<Body>;
export function message(code: string, name: string, customizer?: CmdCustomizer): string {
  enterCodec(messages, code, { path: `netData.${name}`, customizer });
  return code;
}
