import type { AwaitedDoors } from './awaitedDoors';

/**
 * What others ask of features besides opening their windows, and what the layers below ask at all.
 * A feature declares its doors by merging, in its own `...Doors.ts`, and opens them there. A closed
 * door does nothing: for what a player taps there is `openDoor`.
 */
export interface Doors extends AwaitedDoors {}

export const doors: Partial<Doors> = {};
