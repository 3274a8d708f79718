/**
 * Turns the body that the client works with into the fields of its message, or a decoded message
 * into the body that the client works with. Every message gets an instance of its own.
 */
export interface ICmdCustomizer<From = never, To = unknown> {
  customizeBody(body: From): To;
}

export type CmdCustomizer<From = never, To = unknown> = new () => ICmdCustomizer<From, To>;
