import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { fileURLToPath } from 'node:url';

const script = fileURLToPath(new URL('./resources.ts', import.meta.url));

/** Builds what is missing or stale of the resource set, in a process of its own. */
export async function buildResources(): Promise<void> {
  const run = spawn(process.execPath, ['--import', 'tsx', script], { stdio: 'inherit' });
  const stop = () => run.kill();
  process.once('exit', stop);
  const [code] = await once(run, 'exit');
  process.off('exit', stop);
  if (code !== 0) throw new Error('The resource set could not be built');
}
