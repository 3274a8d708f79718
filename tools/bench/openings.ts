import { type Browser, chromium, type Page } from 'playwright-core';
import type {} from '#sandbox/page/probe';
import { chromiumArgs, findChromium } from '../chromium.mjs';
import { serveBuiltClient } from './builtClient';

/** Few pixels, because machines without a graphics chip would spend all their time on them. */
const viewport = { width: 188, height: 334 };

/** Frames without a file under way after which a window has come to rest. */
const restFrames = 10;

/** Some windows open only when something else has happened. */
const patience = 3000;

/** Stretches that players notice on a phone, whose main thread is five times slower. */
const long = 30;
const listed = 5;

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Microseconds of the thread itself, whatever else the machine does. */
  tdur?: number;
}

async function enterGame(page: Page, address: string): Promise<void> {
  await page.goto(`${address}?username=rich&log=OFF`);
  const button = await page.waitForFunction(() =>
    globalThis.probe?.middleOf('name', 'btnEnterGame'),
  );
  const { x, y } = (await button.jsonValue())!;
  await page.mouse.click(x, y);
  await page.waitForFunction(() => probe.inGame());
  await page.waitForTimeout(3000);
}

function passFrames(page: Page): Promise<void> {
  const frames = (count: number) =>
    new Promise<void>((passed) => probe.timer.frameOnce(count, null, passed));
  return page.evaluate(frames, restFrames);
}

async function open(page: Page, name: string): Promise<void> {
  await page.evaluate((name) => {
    performance.mark('opening');
    probe.open(name);
  }, name);
  await page.waitForFunction((name) => probe.isOpen(name), name, { timeout: patience });
  do await passFrames(page);
  while (await page.evaluate(() => probe.loader.busy));
}

/** The longest stretch in milliseconds for which the page stands still; none for a window that does not open. */
async function costOf(browser: Browser, page: Page, name: string): Promise<number> {
  const categories = ['blink.user_timing', 'disabled-by-default-devtools.timeline'];
  await browser.startTracing(page, { categories });
  const isOpen = await open(page, name).then(
    () => true,
    () => false,
  );
  const trace = JSON.parse((await browser.stopTracing()).toString());
  await page.evaluate((name) => probe.close(name), name).catch(() => {});
  await passFrames(page);
  return isOpen ? longestTask(trace.traceEvents) : 0;
}

function longestTask(events: readonly TraceEvent[]): number {
  const { pid, tid } = events.find(({ name }) => name === 'opening')!;
  const tasks = events.filter(
    (event) => event.name === 'RunTask' && event.pid === pid && event.tid === tid,
  );
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur / 1000));
}

/** All windows of the registry, opened for the first time one after the other. */
export async function run(): Promise<void> {
  const sandbox = await serveBuiltClient('/sandbox/page/windowProbe.ts');
  const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
  const costs: [string, number][] = [];
  try {
    const page = await browser.newPage({ viewport });
    await enterGame(page, sandbox.address);
    for (const name of await page.evaluate(() => probe.closedWindows())) {
      costs.push([name, await costOf(browser, page, name)]);
    }
  } finally {
    await browser.close();
    await sandbox.close();
  }
  costs.sort(([, a], [, b]) => b - a);
  const longest = costs.slice(0, listed).map(([name, cost]) => `${name} ${cost.toFixed(1)} ms`);
  const opened = costs.filter(([, cost]) => cost > 0).length;
  const over = costs.filter(([, cost]) => cost > long).length;
  console.log(
    `first openings of ${opened} windows, ${over} above ${long} ms: ${longest.join(', ')}`,
  );
}
