import { type CDPSession, chromium, type Page } from 'playwright-core';
import { chromiumArgs, findChromium } from '../chromium.mjs';
import { serveBuiltClient } from './builtClient';

const runs = 5;

/** Few pixels, because machines without a graphics chip would spend all their time on them. */
const viewport = { width: 188, height: 334 };

/** Megabits a second, in the bytes that browsers count. */
const megabits = (count: number) => (count * 1e6) / 8;

/** What lies between the player and the server. */
const lines = {
  'a local line': { latency: 0, downloadThroughput: -1, uploadThroughput: -1 },
  "a phone's line": {
    latency: 100,
    downloadThroughput: megabits(10),
    uploadThroughput: megabits(5),
  },
};

type Line = keyof typeof lines;

/** What it takes to get somewhere from an empty cache. */
interface Cost {
  seconds: number;
  /** Seconds of the page's main thread: those that other work on the machine does not change. */
  work: number;
  /** All files that have come, texts of them packed. */
  bytes: number;
}

/** What a player sees on the way, and how the page tells that it is there, or since when. */
const places: { [name: string]: () => unknown } = {
  'first picture': () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime,
  'loading bar': () => globalThis.probe?.isDrawn('imgProg'),
  'button 开始游戏': () => probe.isDrawn('imgStart'),
  town: () => probe.inGame(),
};

/**
 * In the page: when it can be seen, and the bytes that had come by then. What has come is drawn in the
 * next frame, and the browser begins another one when it has shown that.
 */
async function arrive(isThere: string): Promise<{ time: number; bytes: number }> {
  const test = new Function(`return (${isThere})()`);
  let seen: unknown = test();
  for (; !seen; seen = test()) await new Promise(requestAnimationFrame);
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  const time = typeof seen === 'number' ? seen : performance.now();
  const files = ['navigation', 'resource'].flatMap((type) => performance.getEntriesByType(type));
  const come = (files as PerformanceResourceTiming[]).filter(
    ({ responseEnd }) => responseEnd > 0 && responseEnd <= time,
  );
  return { time, bytes: come.reduce((sum, file) => sum + file.encodedBodySize, 0) };
}

async function costOf(place: string, page: Page, devTools: CDPSession): Promise<Cost> {
  const { time, bytes } = await page.evaluate(arrive, String(places[place]));
  const { metrics } = await devTools.send('Performance.getMetrics');
  const work = metrics.find(({ name }) => name === 'TaskDuration')!.value;
  return { seconds: time / 1000, work, bytes };
}

/** A player comes for the first time, and taps the button as soon as it is there. */
async function visit(address: string, line: Line): Promise<Cost[]> {
  const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
  try {
    const page = await browser.newPage({ viewport });
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const conditions = { offline: false, ...lines[line] };
    await devTools.send('Network.emulateNetworkConditions', conditions);
    await page.addInitScript(() => performance.setResourceTimingBufferSize(10_000));
    await page.goto(address, { waitUntil: 'commit' });
    const costs: Cost[] = [];
    for (const place of Object.keys(places)) {
      costs.push(await costOf(place, page, devTools));
      const button = await page.evaluate(() => globalThis.probe?.middleOf('name', 'btnEnterGame'));
      if (button) await page.mouse.click(button.x, button.y);
    }
    return costs;
  } finally {
    await browser.close();
  }
}

/** The way into the game that players have, from an empty cache on. */
export async function run(): Promise<void> {
  const sandbox = await serveBuiltClient();
  for (const line of Object.keys(lines) as Line[]) await measure(sandbox.address, line);
  await sandbox.close();
}

async function measure(address: string, line: Line): Promise<void> {
  const visits: Cost[][] = [];
  for (let run = 0; run < runs; run++) visits.push(await visit(address, line));
  Object.keys(places).forEach((place, index) => {
    const least = (key: keyof Cost) => Math.min(...visits.map((costs) => costs[index]![key]));
    const [seconds, work] = [least('seconds').toFixed(2), least('work').toFixed(2)];
    const megabytes = (least('bytes') / 1e6).toFixed(2);
    console.log(
      `${place} over ${line}: ${seconds} s, ${work} s of the main thread, ${megabytes} MB`,
    );
  });
}
