import { readInt, readReal } from './cells';

/** One attribute: its id and its value. Features keep fields of their own on it. */
export interface AttrEntry {
  type: number;
  value: number;
  /** Value at the next level, where two levels are compared. */
  nextValue?: number;
  /** Totals of the attribute's own owner, where several owners' attributes are mixed. */
  ability?: { [id: string]: number };
  layout?: boolean;
}

/** "0" and the empty text stand for no attributes. */
function pairsOf(text: string | null | undefined, pairDeli: string, kvDeli: string): string[][] {
  if (!text || text === '0') return [];
  return text.split(pairDeli).map((pair) => pair.split(kvDeli));
}

/** The attributes of a text such as "2_100|3_50", in its order. */
export function readAttrList(
  text: string | null | undefined,
  pairDeli: string,
  kvDeli: string,
): AttrEntry[] {
  return pairsOf(text, pairDeli, kvDeli).map(([type, value]) => ({
    type: readInt(type!),
    value: readReal(value!),
  }));
}

/** The same as whole numbers by attribute id, summed up; `convert` reads the value first. */
export function readAttrMap(
  text: string | null | undefined,
  pairDeli: string,
  kvDeli: string,
  convert = false,
): Record<string, number> {
  const map: Record<string, number> = Object.create(null);
  for (const pair of pairsOf(text, pairDeli, kvDeli)) {
    const [first, second] = [readInt(pair[0]!), readInt(pair[1]!)];
    const [type, value] = convert ? [second, first] : [first, second];
    map[type] = (map[type] ?? 0) + value;
  }
  return map;
}
