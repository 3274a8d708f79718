import { watch } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { buildResources } from '#tools/buildResources';
import type { PageScripts } from './addScripts';
import { BuildNews } from './BuildNews';
import { BuiltPages } from './BuiltPages';
import type { FileService, Sandbox } from './Sandbox';

const sources = fileURLToPath(new URL('../src', import.meta.url));

const settings = '/sandbox/page/settings.ts';
const scripts: PageScripts = {
  before: [settings],
  after: ['/sandbox/page/probe.ts'],
  withFeatures: '/sandbox/page/windowProbe.ts',
};

/** Built once for all servers of a process, as long as nobody changes the sources. */
const fixedPages = new BuiltPages(scripts);

/** Builds the client for servers that are about to start. */
export function buildClient(): Promise<void> {
  return fixedPages.refresh();
}

/** Serves the client; with `reload` the page follows every change of its sources. */
export function clientFiles(sandbox: Sandbox, reload: boolean): FileService {
  if (!reload) return fixedPages;
  const pages = new BuiltPages({ ...scripts, before: [settings, '/sandbox/page/reload.ts'] }, true);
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
