/*
 * Makes a large templates file in memory, times inflating it alone and reading it whole, and then
 * compares look-ups by id with those in a plain object. The look-ups need the parsing before them,
 * since they ask TplTable for a table of that very file.
 */
import { inflate } from '#engine';
import { TplParser } from '#src/game/resource/pattern/resource/templates/TplParser';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { writeTemplates } from '../tables/writeTemplates';
import { median } from './median';

const megabytes = 20;
const lookUps = 100_000;
const recordCount = 10_000;
const cell = '每张表的单元格文字';

/** Tables of the wanted size when inflated, with cells that no other record shares. */
function manyTables(): Uint8Array {
  const columns = Array.from({ length: 20 }, (_, index) => `列${index}`);
  // The nine characters of cell take 3 bytes each in UTF-8, and 8 digits follow. That makes 764
  // bytes a record, and rounding up gives three tables.
  const recordSize = 4 + columns.length * (3 + 3 * cell.length + 8);
  const count = Math.ceil((megabytes * 2 ** 20) / (recordSize * recordCount));
  // The first column holds the row's number, by which records are found later. Other cells end in
  // a number of their own: table 1, row 2, column 3 gives 10000043.
  return writeTemplates(
    Array.from({ length: count }, (_, table) => ({
      name: `mydb_bench${table}_tbl`,
      columns,
      rows: Array.from({ length: recordCount }, (_, row) =>
        columns.map((_, column) =>
          column === 0
            ? String(row)
            : `${cell}${String(table * 1e7 + row * 20 + column).padStart(8, '0')}`,
        ),
      ),
    })),
  );
}

export function run(): void {
  const file = manyTables();
  const size = (inflate(file).length / 2 ** 20).toFixed(1);
  const inflating = median(() => inflate(file));
  const indexing = median(() => TplParser.getIns().parse(file));
  console.log(
    `templates file of ${size} MB: inflating ${inflating} ms, all of reading ${indexing} ms`,
  );

  const table = TplTable.getTbl('mydb_bench0_tbl');
  const plain: Record<string, object> = {};
  for (const record of table.getTplUnits()) plain[record.列0!] = record;
  const stored = median(() => {
    for (let i = 0; i < lookUps; i++) {
      // The table is fetched anew for each look-up, so that cost is part of the time.
      TplTable.getTbl('mydb_bench0_tbl').getTplInfo(i % recordCount);
    }
  });
  // Adds up over all runs of median; printing it also gives the loop a result that is used.
  let found = 0;
  const direct = median(() => {
    for (let i = 0; i < lookUps; i++) if (plain[i % recordCount]) found++;
  });
  console.log(
    `${lookUps} look-ups: ${stored} ms, plain object access ${direct} ms (${found} found)`,
  );
}
