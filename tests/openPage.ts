import { chromium, type Page } from 'playwright-core';
import { createServer } from 'vite';
import { chromiumArgs, findChromium } from '../tools/chromium.mjs';

/** A page of the project in Chromium. */
export interface OpenPage {
  readonly page: Page;
  /** What has gone wrong in it: uncaught errors, and files that are missing. */
  readonly faults: string[];
  close(): Promise<void>;
}

/** Opens a page from its sources; it is ready when the promise in its variable is kept. */
export async function openPage(path: string, variable: string): Promise<OpenPage> {
  const options = { port: 0, hmr: false, watch: null };
  const server = await createServer({ server: options, logLevel: 'warn' });
  await server.listen();
  const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.message));
  page.on('response', (response) => {
    const wanted = !response.url().endsWith('/favicon.ico');
    if (wanted && response.status() >= 400) faults.push(response.url());
  });
  await page.goto(server.resolvedUrls!.local[0] + path);
  await page.evaluate(`window.${variable}.then(() => {})`);
  const close = async () => {
    await browser.close();
    await server.close();
  };
  return { page, faults, close };
}
