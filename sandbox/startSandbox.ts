import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Feature } from './Feature';
import { resourceFiles } from './resourceFiles';
import { type FileService, Sandbox, type SandboxSettings } from './Sandbox';

const features = new URL('./features/', import.meta.url);

export interface SandboxOptions extends SandboxSettings {
  /** 0, the default, takes any free port. */
  port?: number;
  host?: string;
  /** Serves the client too, not only the resource files. */
  client?: boolean;
  /** Reloads the page when a source changes, which no test wants. */
  reload?: boolean;
}

/** Starts the local server with the answers of all features. */
export async function startSandbox(options: SandboxOptions = {}): Promise<Sandbox> {
  const { port = 0, host = '127.0.0.1', client = true, reload = false, ...settings } = options;
  const sandbox = new Sandbox(settings);
  for (const name of readdirSync(fileURLToPath(features)).sort()) {
    if (!/^\w+\.ts$/.test(name)) continue; // a test, or what an editor has laid there
    const feature = (await import(new URL(name, features).href)) as { default: Feature };
    sandbox.add(feature.default);
  }
  sandbox.files = client ? await serveClient(sandbox, reload) : resourceFiles;
  await sandbox.listen(port, host);
  return sandbox;
}

/** The build tool is loaded only where it is needed, which most tests do not. */
async function serveClient(sandbox: Sandbox, reload: boolean): Promise<FileService> {
  const { clientFiles } = await import('./clientFiles');
  return clientFiles(sandbox, reload);
}
