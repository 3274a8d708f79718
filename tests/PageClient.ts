import { type Browser, chromium, type Page } from 'playwright-core';
import type { Sandbox } from '#sandbox/Sandbox';
import { chromiumArgs, findChromium } from '../tools/chromium.mjs';

/** Gives the page a way to find controls as a player does: the topmost one that can be seen. */
const finder = `window.middleOf = async (key, value) => {
  const { stage } = await import('/src/engine/index.ts');
  const find = (node) => {
    if (!node.visible) return null;
    for (const child of [...node.children].reverse()) {
      const found = find(child);
      if (found) return found;
    }
    return node[key] === value ? node : null;
  };
  const control = find(stage);
  if (!control || !stage.screen) return null;
  const { x, y } = control.toStage(control.width / 2, control.height / 2);
  return { x: x * stage.screen.scale, y: y * stage.screen.scale };
};`;

/** Milliseconds after which something should have shown. */
const patience = 60_000;

interface Place {
  x: number;
  y: number;
}

/** The whole client in a window of Chromium, played with the mouse against the local server. */
export class PageClient {
  /** What has gone wrong in the page: uncaught errors, and files that are missing. */
  readonly faults: string[] = [];

  private constructor(
    private readonly browser: Browser,
    readonly page: Page,
  ) {
    page.on('pageerror', (error) => this.faults.push(error.message));
    page.on('response', (response) => {
      const wanted = !response.url().endsWith('/favicon.ico');
      if (wanted && response.status() >= 400) this.faults.push(response.url());
    });
  }

  /** The query can name the account: "?username=new". */
  static async open(
    sandbox: Sandbox,
    query = '',
    viewport = { width: 750, height: 1334 },
  ): Promise<PageClient> {
    const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
    const client = new PageClient(browser, await browser.newPage({ viewport }));
    await client.page.addInitScript(finder);
    await client.page.goto(sandbox.address + query);
    return client;
  }

  /** Waits until a control can be seen, and gives its middle in the page. */
  shown(name: string): Promise<Place> {
    return this.find('name', name);
  }

  /** Waits until a text can be read somewhere. */
  reads(text: string): Promise<Place> {
    return this.find('text', text);
  }

  /** Clicks a control as soon as it stands still. */
  async click(name: string): Promise<void> {
    let before: Place;
    let place = await this.shown(name);
    do {
      before = place;
      await this.page.waitForTimeout(100);
      place = await this.shown(name);
    } while (place.x !== before.x || place.y !== before.y);
    await this.page.mouse.click(place.x, place.y);
  }

  close(): Promise<void> {
    return this.browser.close();
  }

  private async find(key: string, value: string): Promise<Place> {
    const question = `middleOf(${JSON.stringify(key)}, ${JSON.stringify(value)})`;
    // A page that is loading anew cannot answer.
    const ask = () => this.page.evaluate<Place | null>(question).catch(() => null);
    for (const end = Date.now() + patience; Date.now() < end; ) {
      const place = await ask();
      if (place) return place;
      await this.page.waitForTimeout(100);
    }
    throw new Error(`The ${key} "${value}" did not show`);
  }
}
