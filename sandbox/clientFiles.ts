import type { Server } from 'node:http';
import { fileURLToPath } from 'node:url';
import { createServer, type Plugin } from 'vite';
import type { FileService } from './Sandbox';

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

/** Serves the client from its sources and reloads the page when they change. */
export async function clientFiles(http: Server): Promise<FileService> {
  const vite = await createServer({
    root: fileURLToPath(new URL('..', import.meta.url)),
    plugins: [pageSettings],
    server: { middlewareMode: true, hmr: { server: http } },
  });
  return { serve: vite.middlewares, close: () => vite.close() };
}
