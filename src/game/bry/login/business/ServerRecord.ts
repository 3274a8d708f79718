import { looseEquals } from '#engine';

/** Bit of a state: the server cannot be entered for now. */
export const maintained = 4;

/** A game server as the web API describes it. */
export interface ServerRecord {
  /** The server's zone. */
  id: number;
  name: string;
  /** Device family: 1 Android, 2 iOS, anything else none. */
  mpf: number | string;
  /** Bit set: 1 recommended, 2 busy, 4 under maintenance, 8 closed. */
  state: number;
  pf: string;
  /** Host of the login server and of the game server. */
  server: string;
  loginPort: number;
  gamePort2: number;
}

/** The name to show; servers without one are named by their device family and zone. */
export function serverName({ name, mpf, id }: ServerRecord): string {
  if (name !== '') return name;
  if (looseEquals(mpf, 1)) return `安卓${id}服`;
  if (looseEquals(mpf, 2)) return `苹果${id}服`;
  return `${id}服`;
}
