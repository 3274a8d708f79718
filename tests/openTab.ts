import { type Browser, chromium, type Page } from 'playwright-core';
import type {} from '#sandbox/page/probe';
import { chromiumArgs, findChromium } from '../tools/chromium.mjs';

/** A page in Chromium that shares no data with others. */
export interface Tab {
  readonly page: Page;
  /** What has gone wrong in it: uncaught errors, and files that are missing. */
  readonly faults: string[];
  close(): Promise<void>;
}

/** That of the test run, or one of its own. */
function openBrowser(): Promise<Browser> {
  const { CHROMIUM_SERVER } = process.env;
  if (CHROMIUM_SERVER) return chromium.connect(CHROMIUM_SERVER);
  return chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
}

/**
 * Twenty frames a second: enough to play by, and a third of the work for a machine that draws them
 * without a graphics chip. In a test run every fourth one is late, and only that one is drawn.
 */
function drawLess(isTest: boolean): void {
  const { requestAnimationFrame: draw } = window;
  let frames = 0;
  window.requestAnimationFrame = (frame) => {
    const isFourth = ++frames % 4 === 0;
    return window.setTimeout(
      () =>
        draw((time) => {
          if (isTest && globalThis.probe) probe.stage.rendering = isFourth;
          frame(time);
        }),
      isTest && isFourth ? 300 : 35,
    );
  };
  window.cancelAnimationFrame = (id) => window.clearTimeout(id);
}

/** Milliseconds that the page may take, also for its first compilation on a busy machine. */
const patience = 100_000;

/** Where the players are: moments are told in their time. */
const timezoneId = 'Asia/Shanghai';

export async function openTab(
  address: string,
  viewport = { width: 750, height: 1334 },
): Promise<Tab> {
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport, timezoneId });
  page.setDefaultTimeout(patience);
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.message));
  page.on('response', (response) => {
    const wanted = !response.url().endsWith('/favicon.ico');
    if (wanted && response.status() >= 400) faults.push(response.url());
  });
  // A test that fails when a frame is late does so in every run, not in one of fifty.
  await page.addInitScript(drawLess, 'CHROMIUM_SERVER' in process.env);
  await page.goto(address);
  return { page, faults, close: () => browser.close() };
}
