import { mkdirSync, writeFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import type { CDPSession, Page } from 'playwright-core';
import type {} from '#sandbox/page/probe';
import { contactSheet, filmed } from './contactSheet';

const folder = '.cache/look';

interface Size {
  width: number;
  height: number;
}

export const portrait: Size = { width: 750, height: 1334 };
const others = [
  { width: 390, height: 844 },
  { width: 1440, height: 900 },
];

/** So long a control that is missing, or a window that was asked for, may still come. */
const patience = 5000;

/** A hero that is held so long opens its screen. */
const longPress = 1100;

/** Names and texts that a message lists at most. */
const most = 100;

type Key = 'name' | 'text';

/** "name" or "name,390x844". */
function sizeOf(picture: string): Size {
  const [width, height] = picture.split(',')[1]?.split('x').map(Number) ?? [];
  return width && height ? { width, height } : portrait;
}

const wordSteps = ['finger', 'read', 'names', 'where'] as const;

type Word = (typeof wordSteps)[number];

/** Steps that are neither a control nor a window. */
export function isWord(step: string): step is Word {
  return wordSteps.some((word) => word === step);
}

/** The game in a page, taken through steps and photographed. */
export class Visit {
  private readonly deeds: { [kind: string]: (value: string) => Promise<void> } = {
    open: (window) => this.enter(window),
    wait: (ms) => sleep(Number(ms)),
    shot: (value) => this.shootAt(value),
    film: (value) => this.film(value),
    ask: (path) => this.ask(path),
    at: (place) => this.tapAt(place),
    press: (place) => this.tapAt(place, longPress),
    text: (text) => this.tap('text', text),
    drag: (value) => this.drag(value),
    type: (words) => this.page.keyboard.insertText(words),
  };

  private readonly words: { [step in Word]: () => Promise<void> } = {
    finger: () => this.follow(),
    read: async () => console.log((await this.texts()).join('\n')),
    names: async () => console.log(await this.names()),
    where: async () => console.log((await this.windows()).join('\n')),
  };

  private devtools: Promise<CDPSession> | null = null;

  /** `faults` fills up while something goes wrong in the page. */
  constructor(
    private readonly page: Page,
    private readonly server: string,
    private readonly account: string,
    private readonly faults: readonly string[],
  ) {
    mkdirSync(folder, { recursive: true });
  }

  /** Goes through the login and opens a window; stops at the first fault. */
  async enter(window: string): Promise<void> {
    while (!(await this.isInGame())) {
      if (this.faults.length > 0) throw new Error('The game does not start');
      await sleep(50);
    }
    await this.open(window);
  }

  /** On the way leaves the choice of a server, which new players do not get. */
  private async isInGame(): Promise<boolean> {
    const { page } = this;
    const entry = await page.evaluate(() => probe.middleOf('name', 'btnEnterGame'));
    if (entry) await page.mouse.click(entry.x, entry.y);
    return page.evaluate(() => probe.inGame());
  }

  private async open(window: string): Promise<void> {
    const isOpen = () => this.page.evaluate((name) => probe.isOpen(name), window);
    // What the window needs may still be on its way to a game that has just begun.
    for (let tries = 0; tries < 2; tries++) {
      await this.page.evaluate((name) => probe.open(name), window);
      await this.settle();
      if (await isOpen()) return;
    }
    if (await this.comes(isOpen)) return;
    const [windows, texts] = await Promise.all([this.windows(), this.texts()]);
    throw new Error(
      `${window} does not open. Open are:\n${windows.join('\n')}\nThe screen says:\n${texts.join('\n')}`,
    );
  }

  /** "kind:value", a word of its own, or the name of a control to tap. */
  async take(step: string): Promise<void> {
    const [, kind = '', value = ''] = /^(\w+):(.*)$/s.exec(step) ?? [];
    const deed = this.deeds[kind];
    if (deed) await deed(value);
    else if (isWord(step)) await this.say(step);
    else await this.tap('name', step);
  }

  /** Windows open at the size of their picture: on a page that changes later some look different. */
  async fitNextPicture(steps: readonly string[]): Promise<void> {
    const shot = steps.find((step) => step.startsWith('shot:'));
    await this.resize(shot ? sizeOf(shot) : portrait);
  }

  /** With `all` also on a narrow and on a wide screen. */
  async shootAll(name: string, all: boolean): Promise<void> {
    for (const size of [portrait, ...(all ? others : [])]) {
      await this.shoot(`${name}-${size.width}x${size.height}`, size);
    }
  }

  async shoot(name: string, size = portrait): Promise<void> {
    await this.resize(size);
    await this.settle();
    const path = `${folder}/${name}.png`;
    await this.draw();
    writeFileSync(path, await this.capture());
    console.log(path);
  }

  /** Between looks the game's time stands still. */
  async hold(): Promise<void> {
    await this.page.evaluate(() => probe.heldTime.hold());
  }

  async goOn(): Promise<void> {
    await this.page.evaluate(() => probe.heldTime.release());
  }

  private async resize(size: Size): Promise<void> {
    const now = this.page.viewportSize()!;
    if (size.width === now.width && size.height === now.height) return;
    await this.page.setViewportSize(size);
    await this.settle();
  }

  /** One picture: most machines draw without a graphics chip, which takes all processors. */
  private async draw(): Promise<void> {
    await this.page.evaluate(() => {
      probe.stage.rendering = true;
      probe.frameLoop.step(0);
      probe.stage.rendering = false;
    });
  }

  /** What the page shows; its own operation for this takes twice the time. */
  private async capture(): Promise<Buffer> {
    this.devtools ??= this.page.context().newCDPSession(this.page);
    const settings = { format: 'png', optimizeForSpeed: true } as const;
    const { data } = await (await this.devtools).send('Page.captureScreenshot', settings);
    return Buffer.from(data, 'base64');
  }

  /** Waits until pictures have come and movements are over. */
  private settle(): Promise<void> {
    return this.page.evaluate(() => probe.settled());
  }

  /** Whether something becomes true before the patience ends. */
  private async comes(happened: () => Promise<unknown>): Promise<boolean> {
    for (const end = Date.now() + patience; ; ) {
      await this.settle();
      if (await happened()) return true;
      if (Date.now() > end) return false;
    }
  }

  private async tap(key: Key, value: string): Promise<void> {
    const { page } = this;
    const target = { key, value };
    const find = () => page.evaluate(({ key, value }) => probe.middleOf(key, value), target);
    if (!(await this.comes(find))) {
      const seen = key === 'name' ? await this.names() : (await this.texts()).join('\n');
      throw new Error(`The ${key} "${value}" cannot be seen, but:\n${seen}`);
    }
    if (await page.evaluate(({ key, value }) => probe.isCutOff(key, value), target)) {
      throw new Error(`A list has cut "${value}" off: drag it until that can be seen`);
    }
    if (await page.evaluate(({ key, value }) => probe.isCovered(key, value), target)) {
      const windows = await this.windows();
      throw new Error(`Another window lies over "${value}". Open are:\n${windows.join('\n')}`);
    }
    const { x, y } = (await find())!;
    await this.click(x, y);
  }

  /** Taps like somebody who has looked what the last tap has done. */
  private async click(x: number, y: number, delay = 0): Promise<void> {
    await this.page.waitForFunction(({ x, y }) => !probe.isHasty(x, y), { x, y });
    await this.page.mouse.click(x, y, { delay });
  }

  /** Only what is there for good: the answer to the last tap may be on its way. */
  private async say(step: Word): Promise<void> {
    // What answers comes with the features.
    await this.page.waitForFunction(() => 'where' in probe);
    await this.settle();
    await this.words[step]();
  }

  private async texts(): Promise<string[]> {
    return (await this.page.evaluate(() => probe.readableTexts())).slice(0, most);
  }

  private async names(): Promise<string> {
    return (await this.page.evaluate(() => probe.shownNames())).slice(0, most).join(' ');
  }

  private windows(): Promise<string[]> {
    return this.page.evaluate(() => probe.where());
  }

  private shootAt(value: string): Promise<void> {
    const [name = ''] = value.split(',');
    return this.shoot(name, sizeOf(value));
  }

  /** A sheet of moments: the time of the page stands still while each picture is taken. */
  private async film(value: string): Promise<void> {
    const { page } = this;
    const [name = 'film', count = 12, interval = 100] = value.split(',');
    await page.setViewportSize(filmed);
    await page.evaluate(async () => {
      await probe.heldTime.hold();
      // The page takes its new size, which empties the canvas, only now.
      await new Promise((next) => requestAnimationFrame(() => requestAnimationFrame(next)));
      probe.stage.rendering = true;
      probe.heldTime.pass(1);
    });
    const pictures: Buffer[] = [];
    while (pictures.length < Number(count)) {
      pictures.push(await this.capture());
      await page.evaluate((ms) => probe.heldTime.pass(ms), Number(interval));
    }
    await page.evaluate(() => {
      probe.stage.rendering = false;
      return probe.heldTime.release();
    });
    await page.setViewportSize(portrait);
    const path = `${folder}/${name}.png`;
    await (await contactSheet(pictures)).toFile(path);
    console.log(path);
  }

  /** Asks the local server for something that happens to this player. */
  private async ask(path: string): Promise<void> {
    const question = new URL(path, this.server);
    question.searchParams.set('username', this.account);
    const { status } = await fetch(question);
    if (status >= 400) throw new Error(`The server answers ${status} to ${path}`);
  }

  /** Does what the tutorial says: reads its words, and taps where its finger points. */
  private async follow(): Promise<void> {
    const { page } = this;
    const point = () => page.evaluate(() => probe.finger());
    if (!(await this.comes(point))) throw new Error('The tutorial points at nothing');
    const { x, y } = (await point())!;
    await this.click(x, y);
  }

  private async tapAt(place: string, delay = 0): Promise<void> {
    await this.settle();
    const [x = 0, y = 0] = await this.inPage(place);
    await this.click(x, y, delay);
  }

  /** The numbers of places, which count from the upper left corner of a stage 750 wide. */
  private async inPage(places: string): Promise<number[]> {
    const scale = await this.page.evaluate(() => probe.stage.screen!.scale);
    return places.split(',').map((part) => Number(part) * scale);
  }

  /** "x,y,x,y": from one place to another. */
  private async drag(places: string): Promise<void> {
    await this.settle();
    const { mouse } = this.page;
    const [fromX = 0, fromY = 0, x = 0, y = 0] = await this.inPage(places);
    await mouse.move(fromX, fromY);
    await mouse.down();
    await mouse.move(x, y, { steps: 8 });
    await mouse.up();
  }
}
