import '../../tests/setup/headless';
import { stage } from '#engine';
import { GameStage } from '#src/game/display/master/GameStage';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplParser } from '#src/game/resource/pattern/resource/templates/TplParser';
import { managerList } from '#src/gamePlay/proxys/renderImpl/sysImple/managerList';
import { openScreens } from '#tests/openScreens';
import type { Table } from './readTable';

// Screens register the decoders of their tables when they are made.
TplParser.getIns();
openScreens(new GameStage(stage), managerList);

/** Runs every decoder over its table; throws with the names of all columns that it misses. */
export function checkTables(tables: Table[]): void {
  const faults = tables.flatMap((table) =>
    missingColumns(table).map((column) => `${table.name} lacks the column "${column}"`),
  );
  if (faults.length > 0) throw new Error(faults.join('\n'));
}

function missingColumns({ name, columns, rows }: Table): string[] {
  const missing = new Set<string>();
  const decoder = TplBase.getTpl(name);
  Object.defineProperty(decoder, 'session', { value: columns });
  decoder.getSessionIndex = (column) => {
    const index = columns.indexOf(column);
    if (index < 0) missing.add(column);
    return index;
  };
  for (const group of rowsById(rows.length > 0 ? rows : [columns.map(() => '')])) {
    decoder.getCustome(group);
  }
  return [...missing];
}

function rowsById(rows: string[][]): Iterable<string[][]> {
  const groups = new Map<string, string[][]>();
  for (const row of rows) groups.set(row[0]!, [...(groups.get(row[0]!) ?? []), row]);
  return groups.values();
}
