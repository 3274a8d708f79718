import { type Browser, chromium, type Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { chromiumArgs, findChromium } from '../tools/chromium.mjs';
import type { galleryUI } from './gallery/galleryUI';

let server: ViteDevServer;
let browser: Browser;
let page: Page;
const errors: Error[] = [];

beforeAll(async () => {
  server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'warn' });
  await server.listen();
  browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
  page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
  page.on('pageerror', (error) => errors.push(error));
  await page.goto(`${server.resolvedUrls!.local[0]}tests/gallery/index.html`);
  await page.evaluate('window.gallery');
});

afterAll(async () => {
  await browser?.close();
  await server?.close();
});

function ask<T>(question: (gallery: galleryUI) => T): Promise<T> {
  return page.evaluate(`window.gallery.then(${question})`) as Promise<T>;
}

async function drag(x: number, fromY: number, toX: number, toY: number): Promise<void> {
  await page.mouse.move(x, fromY);
  await page.mouse.down();
  await page.mouse.move(toX, toY, { steps: 8 });
  await page.mouse.up();
}

it('controls answer the mouse', async () => {
  await page.mouse.click(370, 370);
  expect(await ask((gallery) => gallery.tabPages.selectedIndex)).toBe(2);

  await page.mouse.click(120, 440);
  await page.mouse.click(470, 440);
  const checks = await ask(({ checkOff, checkDead }) => [checkOff.selected, checkDead.selected]);
  expect(checks).toEqual([true, true]);

  await drag(453, 540, 650, 545);
  expect(await ask((gallery) => gallery.labCount.text)).toBe('47/50');

  await drag(200, 980, 200, 760);
  const { value, selected } = await ask(({ listGrid }) => ({
    value: listGrid.scrollBar.value,
    selected: listGrid.selectedIndex,
  }));
  expect(value).toBeGreaterThan(150);
  expect(selected).toBe(4);

  await page.mouse.move(500, 800);
  await page.mouse.wheel(0, 200);
  await expect.poll(() => ask(({ listRows }) => listRows.scrollBar.value)).toBeGreaterThan(100);

  await page.mouse.click(500, 595);
  await page.keyboard.type('李白');
  expect(await ask((gallery) => gallery.inputName.text)).toBe('李白');
  expect(errors).toEqual([]);
});
