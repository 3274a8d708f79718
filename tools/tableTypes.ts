import { readFileSync } from 'node:fs';
import { basename, extname } from 'node:path';
import { filesUnder } from './pack/filesUnder';
import { writeTypes } from './writeTypes';

/** Declares the rows of every table of resources/ as the type `gameTables.<name>`. */
export function writeTableTypes(): void {
  const tables = [...columnsOfTables()].sort(([one], [other]) => (one < other ? -1 : 1));
  const rows = tables.map(([name, columns]) => declareRow(name, [...columns]));
  const names = tables.map(([name]) => `    ${name}: ${name};\n`);
  writeTypes(
    'gameTables',
    `// Written from resources/ by tools/tableTypes.ts.
declare namespace gameTables {${rows.join('')}
  interface Tables {
${names.join('')}  }
}
`,
  );
}

/** Some tables are joined from several files. */
function columnsOfTables(): Map<string, Set<string>> {
  const tables = new Map<string, Set<string>>();
  for (const file of filesUnder('resources').filter((one) => extname(one) === '.tsv')) {
    const name = basename(file, '.tsv');
    const [head = ''] = readFileSync(file, 'utf8').split('\n', 1);
    tables.set(name, new Set([...(tables.get(name) ?? []), ...head.split('\t')]));
  }
  return tables;
}

function declareRow(name: string, columns: readonly string[]): string {
  const cells = columns.map((column) => `    ${JSON.stringify(column)}: string;\n`);
  return `\n  type ${name} = {\n${cells.join('')}  };\n`;
}
