import { ByteArray } from '#engine';
import { TplBase, type TplIndex } from '#src/game/resource/pattern/resource/templates/TplBase';

/**
 * Gives a configuration table its rows, as values by column name. The columns are those of the
 * first row, which begins with the id; several rows may have the same one.
 */
export function fillTable(name: string, ...rows: Record<string, string | number>[]): void {
  const columns = Object.keys(rows[0] ?? {});
  const bytes = new ByteArray();
  const index: TplIndex = Object.create(null);
  for (const row of rows) {
    const [id, ...cells] = columns.map((column) => String(row[column]));
    index[id!] = [index[id!] ?? [], bytes.length].flat();
    for (const cell of cells) {
      bytes.writeBoolean(false);
      bytes.writeUTF(cell);
    }
  }
  TplBase.storeTable(name, columns, index, bytes);
}
