/**
 * What others ask of features besides opening their windows, and what the layers below ask at all.
 * A feature declares its doors by merging, in its own files, and enters them there; one that nobody
 * has built yet is declared where it is asked for. A closed door does nothing: for what a player
 * taps there is `openDoor`.
 */
export interface Doors {
  /** Runs a numbered action. */
  doAction(actionId: number, info?: object): void;
}

export const doors: Partial<Doors> = {};
