// Runs the test files that have failed once more, alone. On a busy machine that draws in software a tap
// can come too late; a fault fails again.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { relative } from 'node:path';

/** More than that is no accident. */
const most = 4;

const { testResults } = JSON.parse(readFileSync(process.argv[2], 'utf8'));
const failed = testResults
  .filter(({ status }) => status === 'failed')
  .map(({ name }) => relative('.', name));
if (failed.length === 0 || failed.length > most) process.exit(1);

console.log(`\nOnce more, alone: ${failed.join(', ')}`);
const { status } = spawnSync('npx', ['vitest', 'run', ...failed], { stdio: 'inherit' });
process.exit(status ?? 1);
