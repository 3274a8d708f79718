import { existsSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build, type Rolldown } from 'vite';
import { addScripts, type PageScripts } from './addScripts';
import { contentTypes, resourceFiles } from './resourceFiles';
import type { FileService } from './Sandbox';

type Files = Map<string, string | Uint8Array>;

const root = fileURLToPath(new URL('..', import.meta.url));
const client = 'index.html';

/**
 * The pages of the project, each built into a few files when it is first asked for: from its
 * sources the client would load hundreds. They exist in memory only, so that any number of servers
 * can run side by side.
 */
export class BuiltPages implements FileService {
  private readonly pages = new Map<string, Promise<Files>>();

  constructor(private readonly scripts: PageScripts) {}

  async serve(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const [address = ''] = (request.url ?? '').split('?', 1);
    const path = decodeURIComponent(address).slice(1) || client;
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
    if (path.endsWith('.html') && existsSync(join(root, path))) await this.page(path);
    for (const page of this.pages.values()) {
      const file = (await page).get(path);
      if (file !== undefined) return file;
    }
    return undefined;
  }

  private page(path: string): Promise<Files> {
    const page = this.pages.get(path) ?? this.build(path);
    this.pages.set(path, page);
    return page;
  }

  private async build(path: string): Promise<Files> {
    const built = (await build({
      root,
      logLevel: 'warn',
      plugins: path === client ? [addScripts(this.scripts)] : [],
      build: {
        write: false,
        minify: false,
        sourcemap: true,
        rolldownOptions: { input: join(root, path) },
      },
    })) as Rolldown.RolldownOutput;
    return new Map(
      built.output.map((file) => [file.fileName, file.type === 'chunk' ? file.code : file.source]),
    );
  }
}
