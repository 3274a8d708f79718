import type { TplRecords } from '#src/game/resource/pattern/resource/templates/TplRecords';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import type { TplType } from '#src/game/resource/pattern/resource/templates/TplType';

/** The tables that say how relics grow. */
type Growth =
  | typeof TplType.RELIC_UP
  | typeof TplType.RELIC_SKILL
  | typeof TplType.RELIC_REFINE
  | typeof TplType.RELIC_EMBLEM;

const known = new Map<string, Map<string, object>>();

/** The row of a relic at one of its levels: it has the price of the next one. */
export function growthRow<N extends Growth>(
  table: N,
  relic: number,
  level: number,
): TplRecords[N] | undefined {
  const rows = known.get(table) ?? rowsByLevel(table);
  known.set(table, rows);
  return rows.get(`${relic}_${level}`) as TplRecords[N] | undefined;
}

function rowsByLevel(table: Growth): Map<string, object> {
  const rows = TplTable.getTbl<{ relicID: number; level: number }>(table).getTplUnits();
  return new Map(rows.map((row) => [`${row.relicID}_${row.level}`, row]));
}
