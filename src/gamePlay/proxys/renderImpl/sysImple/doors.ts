/**
 * What others ask of features besides opening their windows, and what the layers below ask at all.
 * A feature declares its doors by merging, in its own `...Doors.ts`, and opens them there. A closed
 * door does nothing: for what a player taps there is `openDoor`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Doors {}

export const doors: Partial<Doors> = {};
