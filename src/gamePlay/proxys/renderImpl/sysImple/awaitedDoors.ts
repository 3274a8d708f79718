/**
 * What is asked of features that do not exist yet; just now nothing is. Whoever builds one takes its
 * doors from here.
 */
export type AwaitedDoors = Record<never, never>;
