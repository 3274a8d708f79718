/** What stands before a 0 or a 1 at the end of a name. */
type Stem<K> = K extends `${infer S}${0 | 1}` ? S : never;

type From<
  T,
  S extends string,
  Index extends 0[],
  Found extends unknown[] = [],
> = `${S}${Index['length']}` extends infer K extends keyof T
  ? From<T, S, [...Index, 0], [...Found, T[K]]>
  : Found;

/** The members of a row of names, from 0 or from 1 on. */
export type Numbered<T, S extends string> = `${S}0` extends keyof T
  ? From<T, S, []>
  : From<T, S, [0]>;

/** Controls, or other members, whose names differ in their number only: `ball0`, `ball1` and so on. */
export function numbered<T extends object, S extends Stem<keyof T>>(
  members: T,
  stem: S,
): Numbered<T, S> {
  const found: unknown[] = [];
  const first = `${stem}0` in members ? 0 : 1;
  for (let index = first; `${stem}${index}` in members; index++) {
    found.push(members[`${stem}${index}` as keyof T]);
  }
  return found as Numbered<T, S>;
}
