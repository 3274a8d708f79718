import { readFileSync } from 'node:fs';

/** The rows of a tab-separated list whose first line names the columns. */
export function readRows<Row>(file: string): Row[] {
  const [header = '', ...lines] = readFileSync(file, 'utf8').trim().split('\n');
  const columns = header.split('\t');
  return lines.map((text) => {
    const cells = text.split('\t');
    return Object.fromEntries(columns.map((column, i) => [column, cells[i] ?? ''])) as Row;
  });
}
