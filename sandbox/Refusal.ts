import type { Player } from './Player';
import type { Draft } from './protocol/Draft';

/** Thrown by the answer to a request: the server refuses it with this result. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly parameters?: Draft<netData.stNoticeCode>,
  ) {
    super(`Refused with result ${code}`);
  }
}

/** Ends the answer to a request; the client gets the result, which is above 0. */
export function refuse(code: number, parameters?: Draft<netData.stNoticeCode>): never {
  throw new Refusal(code, parameters);
}

/** An answer whose refusals go out as the result in a message of its own. */
export function telling<Body>(
  answer: (player: Player, body: Body) => void,
  tell: (player: Player, thecode: number) => void,
): typeof answer {
  return (player, body) => {
    try {
      answer(player, body);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      tell(player, error.code);
    }
  };
}
