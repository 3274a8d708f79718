// Measures what the client relies on being fast; each module prints its own lines.
import { spawnSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import '../tests/setup/headless';

const modules = [
  'wayIn',
  'engine',
  'home',
  'openings',
  'bag',
  'heroes',
  'battle',
  'memory',
  'tables',
  'messages',
];

const [only] = process.argv.slice(2);
if (only) {
  const { run } = (await import(`./bench/${only}.ts`)) as { run(): Promise<void> | void };
  console.log(`${only}:`);
  await run();
  process.exit();
}
// The program exists once in a process, so each module has one of its own.
for (const name of modules) {
  const script = fileURLToPath(import.meta.url);
  const { status } = spawnSync(process.execPath, ['--import', 'tsx', script, name], {
    stdio: 'inherit',
  });
  if (status !== 0) process.exit(status ?? 1);
}
