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

/** Serves the client from its sources; with `reload` the page follows every change. */
export async function clientFiles(sandbox: Sandbox, reload: boolean): Promise<FileService> {
  const vite = await createServer({
    root,
    // Another folder than that of the tests, whose settings differ: each would drop what is there.
    cacheDir: '.cache/client',
    plugins: reload ? [pageSettings, freshResources(sandbox)] : [pageSettings],
    server: {
      middlewareMode: true,
      hmr: { server: sandbox.http },
      watch: reload ? {} : null,
    },
  });
  return { serve: vite.middlewares, close: () => vite.close() };
}
