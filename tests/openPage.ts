import { chromium, type Page } from 'playwright-core';
import { startSandbox } from '#sandbox/startSandbox';
import { chromiumArgs, findChromium } from '../tools/chromium.mjs';

/** A page of the project in Chromium. */
export interface OpenPage {
  readonly page: Page;
  /** What has gone wrong in it: uncaught errors, and files that are missing. */
  readonly faults: string[];
  close(): Promise<void>;
}

/** Opens a page from its sources; it is ready when the promise in its variable is kept. */
export async function openPage(
  path: string,
  variable: string,
  viewport = { width: 750, height: 1334 },
): Promise<OpenPage> {
  const sandbox = await startSandbox();
  const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
  const page = await browser.newPage({ viewport });
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.message));
  page.on('response', (response) => {
    const wanted = !response.url().endsWith('/favicon.ico');
    if (wanted && response.status() >= 400) faults.push(response.url());
  });
  await page.goto(sandbox.address + path);
  await page.evaluate(`window.${variable}.then(() => {})`);
  const close = async () => {
    await browser.close();
    await sandbox.close();
  };
  return { page, faults, close };
}
