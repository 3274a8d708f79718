import type { Page } from 'playwright-core';
import type {} from '#sandbox/page/probe';
import type { Sandbox } from '#sandbox/Sandbox';
import { openTab, type Tab } from './openTab';

/** Milliseconds after which something should have shown. */
const patience = 60_000;

const sceneWidth = 750;

/**
 * Frames after which a window is open or away, and what stands still then stays. They are counted,
 * not timed: a busy machine draws few, and a window takes no clicks on its way.
 */
const settlingFrames = 5;

interface Place {
  x: number;
  y: number;
}

interface Wanted {
  key: 'name' | 'text';
  value: string;
  uncovered: boolean;
}

/** The whole client in a window of Chromium, played with the mouse against the local server. */
export class PageClient {
  readonly page: Page;
  readonly faults: string[];

  private constructor(private readonly tab: Tab) {
    this.page = tab.page;
    this.faults = tab.faults;
  }

  /** The query can name the account: "?username=new". */
  static async open(
    sandbox: Sandbox,
    query = '',
    viewport?: { width: number; height: number },
  ): Promise<PageClient> {
    return new PageClient(await openTab(sandbox.address + query, viewport));
  }

  /** Leaves the choice of a server, which new players do not get, and waits for the game. */
  async enterGame(): Promise<void> {
    const { page } = this;
    const options = { timeout: patience };
    const asked = () => probe.inGame() || probe.middleOf('name', 'btnEnterGame');
    await page.waitForFunction(asked, undefined, options);
    if (!(await page.evaluate(() => probe.inGame()))) await this.click('btnEnterGame');
    await page.waitForFunction(() => probe.inGame(), undefined, options);
  }

  /** Waits until a control can be seen, and gives its middle in the page. */
  shown(name: string): Promise<Place> {
    return this.find('name', name);
  }

  /** Waits until a text can be read somewhere. */
  reads(text: string): Promise<Place> {
    return this.find('text', text);
  }

  /** Clicks a control as soon as it stands still, and no other window lies over it. */
  async click(name: string): Promise<void> {
    await this.clickAt(await this.atRest(name));
  }

  /** Clicks a button of the town. Those that come with the first messages push the others aside. */
  async clickEntrance(name: string): Promise<void> {
    await this.clickAt(await this.atRest(name, 'name', 5));
  }

  async clickText(text: string): Promise<void> {
    await this.clickAt(await this.atRest(text, 'text'));
  }

  /** Clicks a cell of a list as soon as it is there: so far from the list's middle, in the measures of the scene. */
  async clickIn(list: string, right: number, down: number): Promise<void> {
    const { x, y } = await this.atRest(list);
    const scale = this.page.viewportSize()!.width / sceneWidth;
    const place = { x: x + right * scale, y: y + down * scale };
    const isThere = ({ list, x, y }: Place & { list: string }) => !probe.isEmptyAt(list, x, y);
    await this.page.waitForFunction(isThere, { list, ...place });
    await this.clickAt(place);
  }

  /** Clicks a place of the page. Whoever has clicked there before looks first at what is there now. */
  async clickAt(place: Place): Promise<void> {
    await this.page.waitForFunction(({ x, y }) => !probe.isHasty(x, y), place);
    await this.page.mouse.click(place.x, place.y);
  }

  /** Drags a control onto another one. */
  async drag(name: string, target: string): Promise<void> {
    const { mouse } = this.page;
    const from = await this.atRest(name);
    const to = await this.shown(target);
    await mouse.move(from.x, from.y);
    await mouse.down();
    await mouse.move(to.x, to.y, { steps: 3 });
    await mouse.up();
  }

  close(): Promise<void> {
    return this.tab.close();
  }

  /** Lets the game draw what has begun. */
  private async settle(): Promise<void> {
    const frames = (count: number) =>
      new Promise<void>((drawn) => probe.timer.frameOnce(count, null, drawn));
    // A page that is loading anew has nothing to wait for.
    await this.page.evaluate(frames, settlingFrames).catch(() => {});
  }

  /** Where it is when it has not moved for so many times. */
  private async atRest(value: string, key: 'name' | 'text' = 'name', times = 1): Promise<Place> {
    let place = await this.find(key, value, true);
    for (let rested = 0; rested < times; ) {
      const before = place;
      await this.settle();
      place = await this.find(key, value, true);
      rested = place.x === before.x && place.y === before.y ? rested + 1 : 0;
    }
    return place;
  }

  /** With `uncovered` it takes taps too. */
  private async find(key: 'name' | 'text', value: string, uncovered = false): Promise<Place> {
    const question = ({ key, value, uncovered }: Wanted) => {
      const place = probe.middleOf(key, value);
      return place && uncovered && probe.isCovered(key, value) ? null : place;
    };
    // A page that is loading anew cannot answer.
    const ask = () => this.page.evaluate(question, { key, value, uncovered }).catch(() => null);
    for (const end = Date.now() + patience; Date.now() < end; ) {
      const place = await ask();
      if (place) return place;
      await this.page.waitForTimeout(100);
    }
    throw new Error(`The ${key} "${value}" did not show`);
  }
}
