import { existsSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Rolldown } from 'vite';
import { type Files, Shelf } from '#tools/pack/Shelf';
import { stampOf } from '#tools/pack/stamp';
import { addScripts, type PageScripts } from './addScripts';
import { fileOf } from './httpRequests';
import { contentTypes, resourceFiles } from './resourceFiles';
import type { FileService } from './Sandbox';

const root = fileURLToPath(new URL('..', import.meta.url));
const client = 'index.html';

/** The latest clients: of `npm start`, of tests, and of what was tried out before. */
const builds = new Shelf(join(root, '.cache/client'), 4);

/** All that the client's page is made of. */
const clientSources = [
  client,
  'package-lock.json',
  'vite.config.ts',
  'src',
  'tools/oldestBrowsers.ts',
  'tools/openPrivates.ts',
  'sandbox/page',
  'sandbox/addScripts.ts',
  'sandbox/BuiltPages.ts',
].map((path) => join(root, path));

/** The client, the gallery and the pages that are measured. */
const ownPages = /^(index|(tests\/gallery|tools\/bench)\/[\w/]+)\.html$/;

/**
 * The pages of the project, each built into a few files when it is first asked for: from its
 * sources the client would load hundreds. They exist in memory only, so that any number of servers
 * can run side by side.
 */
export class BuiltPages implements FileService {
  private readonly pages = new Map<string, Promise<Files>>();

  /** Maps, by which the browser shows the sources, take a third of the time. */
  constructor(
    private readonly scripts: PageScripts,
    private readonly sourcemap = false,
  ) {}

  async serve(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const path = fileOf(request) || client;
    try {
      const file = await this.find(path);
      if (file === undefined) return resourceFiles.serve(request, response);
      const type = contentTypes[extname(path)];
      response.writeHead(200, {
        'Cache-Control': 'no-store',
        ...(type && { 'Content-Type': type }),
      });
      response.end(file);
    } catch (error) {
      response.writeHead(500, { 'Content-Type': 'text/plain; charset=utf-8' }).end(String(error));
    }
  }

  /** Forgets what was built, after a change of the sources. The client's page is built at once. */
  async refresh(): Promise<void> {
    this.pages.clear();
    await this.page(client);
  }

  private async find(path: string): Promise<string | Uint8Array | undefined> {
    if (ownPages.test(path) && existsSync(join(root, path))) await this.page(path);
    for (const page of this.pages.values()) {
      // Whoever has asked for a page hears why it cannot be built; other files are still served.
      const file = (await page.catch(() => null))?.get(path);
      if (file !== undefined) return file;
    }
    return undefined;
  }

  /** One that could not be built is built again when it is next asked for. */
  private page(path: string): Promise<Files> {
    const known = this.pages.get(path);
    if (known) return known;
    const page = this.make(path);
    this.pages.set(path, page);
    page.catch(() => {
      if (this.pages.get(path) === page) this.pages.delete(path);
    });
    return page;
  }

  /** The client is taken as it is when any process has built it from the same sources. */
  private make(path: string): Promise<Files> {
    if (path !== client) return this.build(path);
    const stamp = stampOf(clientSources, JSON.stringify([this.scripts, this.sourcemap]));
    return builds.take(stamp, () => this.build(path));
  }

  private async build(path: string): Promise<Files> {
    // Loaded only now: that takes a second, and most servers build nothing.
    const { build } = await import('vite');
    const built = (await build({
      root,
      logLevel: 'warn',
      plugins: path === client ? [addScripts(this.scripts)] : [],
      build: {
        write: false,
        minify: false,
        sourcemap: this.sourcemap,
        reportCompressedSize: false,
        rolldownOptions: { input: join(root, path) },
      },
    })) as Rolldown.RolldownOutput;
    return new Map(
      built.output.map((file) => [file.fileName, file.type === 'chunk' ? file.code : file.source]),
    );
  }
}
