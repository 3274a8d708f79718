import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createServer, type Plugin } from 'vite';
import { buildResources } from '#tools/buildResources';
import type { FileService, Sandbox } from './Sandbox';

const root = fileURLToPath(new URL('..', import.meta.url));

/** Gives the page its boot settings before the program runs. */
const pageSettings: Plugin = {
  name: 'page-settings',
  transformIndexHtml: () => [
    {
      tag: 'script',
      attrs: { type: 'module', src: '/sandbox/page/settings.ts' },
      injectTo: 'head-prepend',
    },
  ],
};

/** Builds the resource set again when one of its sources changes. */
function freshResources(sandbox: Sandbox): Plugin {
  return {
    name: 'fresh-resources',
    configureServer: ({ watcher, ws }) => {
      let pending: NodeJS.Timeout;
      let running = Promise.resolve();
      const rebuild = async () => {
        await buildResources();
        sandbox.refreshSchemas();
        ws.send({ type: 'full-reload' });
      };
      watcher.on('all', (_event, file) => {
        if (!file.startsWith(`${root}resources`)) return;
        clearTimeout(pending);
        pending = setTimeout(() => {
          running = running.then(rebuild).catch(console.error);
        }, 500);
      });
    },
  };
}

/**
 * Serves the client from its sources; with `reload` the page follows every change.
 *
 * Only the server that reloads keeps the packages that it prepares for its next start. All others
 * have folders of their own: servers that share one drop each other's files under open pages.
 */
export async function clientFiles(sandbox: Sandbox, reload: boolean): Promise<FileService> {
  const cacheDir = reload ? '.cache/client' : await mkdtemp(join(tmpdir(), 'client-'));
  const vite = await createServer({
    root,
    cacheDir,
    logLevel: reload ? 'info' : 'warn',
    plugins: reload ? [pageSettings, freshResources(sandbox)] : [pageSettings],
    server: {
      middlewareMode: true,
      hmr: { server: sandbox.http },
      watch: reload ? {} : null,
    },
  });
  const close = async () => {
    await vite.close();
    if (!reload) await rm(cacheDir, { recursive: true, force: true });
  };
  return { serve: vite.middlewares, close };
}
