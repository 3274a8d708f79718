import { watch } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { buildResources } from '#tools/buildResources';
import { BuildNews } from './BuildNews';
import { BuiltPages } from './BuiltPages';
import type { FileService, Sandbox } from './Sandbox';

const sources = fileURLToPath(new URL('../src', import.meta.url));

/** Serves the client; with `reload` the page follows every change of its sources. */
export function clientFiles(sandbox: Sandbox, reload: boolean): FileService {
  const before = ['/sandbox/page/settings.ts'];
  const after = ['/sandbox/page/probe.ts'];
  if (!reload) return new BuiltPages({ before, after });
  const pages = new BuiltPages({ before: [...before, '/sandbox/page/reload.ts'], after });
  const news = new BuildNews(sandbox.http);
  whenChanged(async () => {
    // A text can need characters that the font lacks.
    await Promise.all([pages.refresh(), buildResources()]);
    news.announce();
  });
  return pages;
}

/** Runs after changes of the client's sources, and again for those that come meanwhile. */
function whenChanged(follow: () => Promise<void>): void {
  let pending: NodeJS.Timeout;
  let running = Promise.resolve();
  watch(sources, { recursive: true }, () => {
    clearTimeout(pending);
    pending = setTimeout(() => {
      running = running.then(follow).catch(console.error);
    }, 100);
  });
}
