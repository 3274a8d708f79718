/*
 * The gallery of controls is opened in a browser and worked with real mouse and keyboard input, at
 * coordinates that follow the layout of galleryUI. After each action the state of the control is
 * read from the page.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { galleryUI } from './gallery/galleryUI';
import { openPage } from './openPage';
import type { Tab } from './openTab';

let opened: Tab;

beforeAll(async () => {
  opened = await openPage('tests/gallery/index.html', 'gallery');
});

afterAll(() => opened?.close());

/**
 * The function travels as its source text, so it can use its argument but no variable of this
 * file. The gallery is a promise, which also makes the question wait until it is ready.
 */
function ask<T>(question: (gallery: galleryUI) => T): Promise<T> {
  return opened.page.evaluate(`window.gallery.then(${question})`) as Promise<T>;
}

async function drag(x: number, fromY: number, toX: number, toY: number): Promise<void> {
  const { mouse } = opened.page;
  await mouse.move(x, fromY);
  await mouse.down();
  await mouse.move(toX, toY, { steps: 8 });
  await mouse.up();
}

it('controls answer the mouse', async () => {
  const { page, faults } = opened;
  await page.mouse.click(370, 370);
  expect(await ask((gallery) => gallery.tabPages.selectedIndex)).toBe(2);

  // The first box is switched on; the second is disabled and has to keep its tick.
  await page.mouse.click(120, 440);
  await page.mouse.click(470, 440);
  const checks = await ask(({ checkOff, checkDead }) => [checkOff.selected, checkDead.selected]);
  expect(checks).toEqual([true, true]);

  // At 20 of 50 the knob stands near 290 + 400 * 20 / 50 = 690 - 240 = 450, so the drag takes hold
  // of it there.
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
  // Polled, because the list may still be moving when the wheel event has been handled.
  await expect.poll(() => ask(({ listRows }) => listRows.scrollBar.value)).toBeGreaterThan(100);

  await page.mouse.click(500, 595);
  await page.keyboard.type('李白');
  expect(await ask((gallery) => gallery.inputName.text)).toBe('李白');
  expect(faults).toEqual([]);
});
