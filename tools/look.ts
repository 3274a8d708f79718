// Shows a window of the game in pictures: npm run look -- bagManager [step ...] [--as li]
// A step is a control to tap, text:背包 to tap a text, at:375,667 to tap a place (of 750 x 1334),
// open:mailManager to open another window, wait:500, or shot:name for a picture on the way.
import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from '#tests/PageClient';
import { buildResources } from './buildResources';

const folder = '.cache/look';

const portrait = { width: 750, height: 1334 };
const sizes = [portrait, { width: 390, height: 844 }, { width: 1440, height: 900 }];

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { as: { type: 'string', default: 'rich' } },
});
const [window, ...steps] = positionals;
if (!window) throw new Error('Name a window: a field of SysRef, or a class that has getMe');

const [sandbox] = await Promise.all([startSandbox(), buildResources()]);
// Few pixels on the way to the window, because most machines draw them without a graphics chip.
const small = { width: 188, height: 334 };
const client = await PageClient.open(sandbox, `?username=${values.as}`, small);
const { page, faults } = client;

let requests = 0;
page.on('request', () => requests++);

/** Waits until pictures have come and movements are over. */
async function settle(): Promise<void> {
  for (let before = -1; before !== requests; ) {
    before = requests;
    await page.waitForTimeout(400);
  }
}

async function open(name: string): Promise<void> {
  await page.evaluate((name) => probe.open(name), name);
  await page.waitForFunction((name) => probe.isOpen(name), name);
}

async function shoot(name: string, size = portrait): Promise<void> {
  await page.setViewportSize(size);
  await settle();
  const path = `${folder}/${name}.png`;
  await page.screenshot({ path });
  console.log(path);
}

async function tapAt(place: string): Promise<void> {
  const [x = 0, y = 0] = place.split(',').map(Number);
  const { width } = page.viewportSize()!;
  await page.mouse.click((x * width) / portrait.width, (y * width) / portrait.width);
}

async function take(step: string): Promise<void> {
  const [, kind, value = ''] = /^(\w+):(.*)$/.exec(step) ?? [];
  if (kind === 'open') await open(value);
  else if (kind === 'wait') await page.waitForTimeout(Number(value));
  else if (kind === 'shot') await shoot(value);
  else if (kind === 'at') await tapAt(value);
  else if (kind === 'text') {
    const { x, y } = await client.reads(value);
    await page.mouse.click(x, y);
  } else await client.click(step);
}

mkdirSync(folder, { recursive: true });
try {
  await client.enterGame();
  page.on('console', (line) => {
    if (line.type() === 'error' || /(ERROR|FATAL) >>/.test(line.text())) faults.push(line.text());
  });
  await open(window);
  for (const step of steps) await take(step);
  for (const size of sizes) await shoot(`${window}-${size.width}x${size.height}`, size);
} catch (error) {
  await shoot('failed');
  throw error;
} finally {
  for (const fault of new Set(faults)) console.error(fault);
  await client.close();
  await sandbox.close();
}
