import { addScripts } from '#sandbox/addScripts';
import { publishedFiles } from '#sandbox/publishedFiles';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { buildClient } from '../buildClient';

const folder = '.cache/bench/client';

/** The client as players have it, but for a small part that tells of it, on a server of its own. */
export async function serveBuiltClient(withFeatures?: string): Promise<Sandbox> {
  const scripts = {
    before: ['/sandbox/page/settings.ts'],
    after: ['/sandbox/page/probe.ts'],
    withFeatures,
  };
  await buildClient(folder, { plugins: [addScripts(scripts)], logLevel: 'warn' });
  const sandbox = await startSandbox({ client: false });
  sandbox.files = publishedFiles(folder);
  return sandbox;
}
