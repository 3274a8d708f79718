import { afterAll, beforeAll, expect, test } from 'vitest';
import type { WidgetsPage } from './gallery/widgets/WidgetsPage';
import { openPage } from './openPage';
import type { Tab } from './openTab';

let opened: Tab;

beforeAll(async () => {
  opened = await openPage('tests/gallery/widgets/index.html', 'widgets');
});

afterAll(() => opened?.close());

function ask<T>(question: (widgets: WidgetsPage) => T): Promise<T> {
  return opened.page.evaluate(`window.widgets.then(${question})`) as Promise<T>;
}

/** Clicks, and lets what follows come to its end. */
async function click(x: number, y: number, ms = 400): Promise<void> {
  await opened.page.mouse.click(x, y);
  await opened.page.evaluate(`pass(${ms})`);
}

/** What lies on the layer of the windows, from the lowest up; the shield has no name. */
const windows = () =>
  ask(({ view }) => {
    const layers = view.stage!.children.map((layer) => layer.children.map(({ name }) => name));
    return layers.find((names) => names.includes('popup')) ?? [];
  });

test('windows open above one another, and the shield closes the topmost', async () => {
  await click(135, 1180);
  expect(await windows()).toEqual(['', 'popup']);
  await click(275, 690);
  expect(await windows()).toEqual(['popup', '', 'popup']);
  await click(30, 300);
  expect(await windows()).toEqual(['', 'popup']);
  await click(30, 300);
  expect(await windows()).toEqual([]);
});

test('tabs, messages and cells have all their pictures', async () => {
  for (const x of [240, 374, 508, 106]) await click(x, 886);
  await click(335, 1180, 100);
  await opened.page.waitForLoadState('networkidle');
  expect(opened.faults).toEqual([]);
});
