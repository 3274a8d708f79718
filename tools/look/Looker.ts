import { statSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { buildClient } from '#sandbox/clientFiles';
import { openTab, type Tab } from '#tests/openTab';
import { buildResources } from '../buildResources';
import { filesUnder } from '../pack/filesUnder';
import { Server } from './Server';
import { isWord, portrait, Visit } from './Visit';

/** Steps that show something themselves: no picture is needed after them. */
const showing = /^((shot|film):|(read|names|where)$)/;

/** Everything that follows from a fault is told once. */
const most = 10;

/** Changes with every file that somebody writes there. */
function timesOf(paths: string[]): string {
  return paths
    .flatMap(filesUnder)
    .map((file) => `${file} ${statSync(file).mtimeMs}`)
    .join();
}

async function openUnseen(): Promise<Tab> {
  const tab = await openTab('about:blank', portrait);
  await tab.page.addInitScript(() => {
    globalThis.isUnseen = true;
  });
  tab.page.on('console', (line) => {
    const failed = line.type() === 'error' || /(ERROR|FATAL) >>/.test(line.text());
    if (failed) tab.faults.push(line.text());
  });
  return tab;
}

/**
 * Looks at one game after another. The browser stays the same; each game has a local server of its
 * own, which runs the present sources.
 */
export class Looker {
  private readonly tab = openUnseen();
  private readonly server = new Server();
  private visit: Visit | null = null;
  private built = '';

  /** Takes the words of a command line. */
  async look(args: string[]): Promise<void> {
    const { positionals, values } = parseArgs({
      args,
      allowPositionals: true,
      options: {
        as: { type: 'string', default: 'rich' },
        on: { type: 'boolean', default: false },
        sizes: { type: 'boolean', default: false },
      },
    });
    const first = positionals[0]?.replace(/^open:/, '') ?? '';
    const window = values.on || first.includes(':') || isWord(first) ? '' : first;
    const steps = window ? positionals.slice(1) : positionals;
    if (values.on) await this.goOn();
    else await this.begin(values.as, window !== '');
    const visit = this.visit!;
    try {
      await visit.fitNextPicture(steps);
      if (window) await visit.enter(window);
      for (const [index, step] of steps.entries()) {
        await visit.fitNextPicture(steps.slice(index));
        await visit.take(step);
      }
      if (values.sizes || !showing.test(steps.at(-1) ?? '')) {
        await visit.shootAll(window || 'now', values.sizes);
      }
    } finally {
      await this.tellFaults();
      await visit.hold();
    }
  }

  /** Kept when somebody else has closed the browser. */
  async lost(): Promise<void> {
    const { page } = await this.tab;
    await page.waitForEvent('close', { timeout: 0 });
  }

  async close(): Promise<void> {
    this.server.close();
    await (await this.tab).close();
  }

  /** Starts the game anew, with the present sources. */
  private async begin(account: string, needsRole: boolean): Promise<void> {
    this.visit = null;
    this.server.refresh();
    await this.build();
    const address = await this.server.welcome({ account, needsRole });
    const { page, faults } = await this.tab;
    faults.length = 0;
    await page.goto(`${address}?username=${account}&log=ERROR`);
    this.visit = new Visit(page, address, account, faults);
  }

  /** Builds what the page needs, unless nothing has changed since the last time. */
  private async build(): Promise<void> {
    const stamp = timesOf(['src', 'sandbox', 'resources', 'tools', 'package-lock.json']);
    if (stamp === this.built) return;
    await Promise.all([buildClient(), buildResources()]);
    this.built = stamp;
  }

  private async goOn(): Promise<void> {
    if (!this.visit) throw new Error('There is no game to go on with: name a window');
    await this.visit.goOn();
  }

  private async tellFaults(): Promise<void> {
    const { faults } = await this.tab;
    for (const fault of [...new Set(faults.splice(0))].slice(0, most)) console.error(fault);
  }
}
