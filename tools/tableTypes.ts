import { readFileSync } from 'node:fs';
import { basename, extname } from 'node:path';
import { filesUnder } from './pack/filesUnder';
import { tableFiles } from './tables/tableFiles';
import { writeTypes } from './writeTypes';

/** Declares the rows of every table of resources/ as the type `gameTables.<name>`. */
export function writeTableTypes(): void {
  const files = filesUnder('resources').filter((file) => extname(file) === '.tsv');
  const names = [...new Set(files.map((file) => basename(file, '.tsv')))].sort();
  const all = names.map((name) => `    ${name}: ${name};\n`).join('');
  writeTypes(
    'gameTables',
    `// Written from resources/ by tools/tableTypes.ts.
declare namespace gameTables {${names.map(declareRow).join('')}
  interface Tables {
${all}  }
}
`,
  );
}

/** The first file of a table names its columns. */
function declareRow(name: string): string {
  const [head = ''] = readFileSync(tableFiles(name)[0]!, 'utf8').split('\n', 1);
  const cells = head.split('\t').map((column) => `    ${JSON.stringify(column)}: string;\n`);
  return `\n  type ${name} = {\n${cells.join('')}  };\n`;
}
