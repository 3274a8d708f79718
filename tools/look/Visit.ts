import { mkdirSync } from 'node:fs';
import sharp, { type Sharp } from 'sharp';
import type { Sandbox } from '#sandbox/Sandbox';
import { PageClient } from '#tests/PageClient';

const folder = '.cache/look';

export const portrait = { width: 750, height: 1334 };

/** Pictures of a film in a row of its sheet, and the size of each. */
const columns = 6;
const filmed = { width: 300, height: 534 };

/** The game in a page, taken through steps and photographed. */
export class Visit {
  private requests = 0;

  private readonly deeds: { [kind: string]: (value: string) => Promise<void> } = {
    open: (window) => this.open(window),
    wait: (ms) => this.client.page.waitForTimeout(Number(ms)),
    shot: (value) => this.shootAt(value),
    film: (value) => this.film(value),
    ask: (path) => this.ask(path),
    at: (place) => this.tapAt(place),
    text: (text) => this.client.clickText(text),
    drag: (value) => this.drag(value),
    type: (words) => this.client.page.keyboard.insertText(words),
  };

  private constructor(
    private readonly client: PageClient,
    private readonly sandbox: Sandbox,
    private readonly account: string,
  ) {
    client.page.on('request', () => this.requests++);
    client.page.on('console', (line) => {
      const failed = line.type() === 'error' || /(ERROR|FATAL) >>/.test(line.text());
      if (failed) client.faults.push(line.text());
    });
  }

  static async begin(sandbox: Sandbox, account: string): Promise<Visit> {
    mkdirSync(folder, { recursive: true });
    const client = await PageClient.open(sandbox, `?username=${account}`, portrait);
    const visit = new Visit(client, sandbox, account);
    await visit.draw(false);
    return visit;
  }

  enterGame(): Promise<void> {
    return this.client.enterGame();
  }

  async open(window: string): Promise<void> {
    const { page } = this.client;
    await page.evaluate((name) => probe.open(name), window);
    await page.waitForFunction((name) => probe.isOpen(name), window);
  }

  /** "kind:value", "finger" or the name of a control to tap. */
  async take(step: string): Promise<void> {
    const [, kind = '', value = ''] = /^(\w+):(.*)$/.exec(step) ?? [];
    const deed = this.deeds[kind];
    if (deed) await deed(value);
    else if (step === 'finger') await this.follow();
    else await this.client.click(step);
  }

  async shoot(name: string, size = portrait): Promise<void> {
    const { page } = this.client;
    await page.setViewportSize(size);
    await this.settle();
    const path = `${folder}/${name}.png`;
    await this.drawFrames(2);
    await page.screenshot({ path });
    await page.setViewportSize(portrait);
    console.log(path);
  }

  /** "name" or "name,390x844". */
  private shootAt(value: string): Promise<void> {
    const [name = '', size] = value.split(',');
    const [width, height] = size?.split('x').map(Number) ?? [];
    return this.shoot(name, width && height ? { width, height } : portrait);
  }

  /**
   * Between pictures the game goes on without being drawn: most machines do that without a graphics
   * chip, which takes several processors for itself.
   */
  private async draw(rendering: boolean): Promise<void> {
    await this.client.page.evaluate((rendering) => {
      probe.stage.rendering = rendering;
    }, rendering);
  }

  private async drawFrames(count: number): Promise<void> {
    await this.draw(true);
    await this.client.page.evaluate(
      (count) => new Promise<void>((drawn) => probe.timer.frameOnce(count, null, drawn)),
      count,
    );
    await this.draw(false);
  }

  /** What has gone wrong in the page since the last time. */
  tellFaults(): void {
    for (const fault of new Set(this.client.faults.splice(0))) console.error(fault);
  }

  close(): Promise<void> {
    return this.client.close();
  }

  /** Waits until pictures have come and movements are over. */
  private async settle(): Promise<void> {
    for (let before = -1; before !== this.requests; ) {
      before = this.requests;
      await this.client.page.waitForTimeout(400);
    }
  }

  /** A sheet of moments: the time of the page stands still while each picture is taken. */
  private async film(value: string): Promise<void> {
    const { page } = this.client;
    const [name = 'film', count = 12, interval = 100] = value.split(',');
    await page.setViewportSize(filmed);
    await this.draw(true);
    await page.evaluate(async () => {
      probe.heldTime.hold();
      // The page takes its new size, which empties the canvas, only now.
      await new Promise((next) => requestAnimationFrame(() => requestAnimationFrame(next)));
      probe.heldTime.pass(1);
    });
    const pictures: Buffer[] = [];
    while (pictures.length < Number(count)) {
      pictures.push(await page.screenshot());
      await page.evaluate((ms) => probe.heldTime.pass(ms), Number(interval));
    }
    await page.evaluate(() => probe.heldTime.release());
    await this.draw(false);
    const path = `${folder}/${name}.png`;
    await (await contactSheet(pictures)).toFile(path);
    await page.setViewportSize(portrait);
    console.log(path);
  }

  /** Asks the local server for something that happens to this player. */
  private async ask(path: string): Promise<void> {
    const question = new URL(path, this.sandbox.address);
    question.searchParams.set('username', this.account);
    const { status } = await fetch(question);
    if (status >= 400) throw new Error(`The server answers ${status} to ${path}`);
  }

  /** Does what the tutorial says: reads its words, and taps where its finger points. */
  private async follow(): Promise<void> {
    const { page } = this.client;
    const place = await page.waitForFunction(() => probe.finger(), undefined, { timeout: 10_000 });
    const { x, y } = (await place.jsonValue())!;
    await page.mouse.click(x, y);
  }

  private async tapAt(place: string): Promise<void> {
    const [x = 0, y = 0] = this.inPage(place);
    await this.client.page.mouse.click(x, y);
  }

  /** "x,y,x,y": from one place to another. */
  private async drag(places: string): Promise<void> {
    const { mouse } = this.client.page;
    const [fromX = 0, fromY = 0, x = 0, y = 0] = this.inPage(places);
    await mouse.move(fromX, fromY);
    await mouse.down();
    await mouse.move(x, y, { steps: 8 });
    await mouse.up();
  }

  /** Numbers between commas, measured on the 750 x 1334, as they are in the page. */
  private inPage(numbers: string): number[] {
    const { width } = this.client.page.viewportSize()!;
    return numbers.split(',').map((one) => (Number(one) * width) / portrait.width);
  }
}

async function contactSheet(pictures: Buffer[]): Promise<Sharp> {
  const { width, height } = await sharp(pictures[0]).metadata();
  const rows = Math.ceil(pictures.length / columns);
  const places = pictures.map((input, index) => ({
    input,
    left: (index % columns) * width,
    top: Math.floor(index / columns) * height,
  }));
  const sheet = { width: width * Math.min(columns, pictures.length), height: height * rows };
  return sharp({ create: { ...sheet, channels: 3, background: '#000000' } }).composite(places);
}
