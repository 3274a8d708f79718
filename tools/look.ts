// Shows a window of the game in pictures: npm run look -- bagManager [control to tap ...] [--as li]
import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from '#tests/PageClient';
import { buildResources } from './buildResources';

const folder = '.cache/look';

const sizes = [
  { width: 750, height: 1334 },
  { width: 390, height: 844 },
  { width: 1440, height: 900 },
];

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { as: { type: 'string', default: 'rich' } },
});
const [window, ...controls] = positionals;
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

try {
  await client.click('btnEnterGame');
  await page.waitForFunction(() => probe.inGame());
  page.on('console', (line) => {
    if (line.type() === 'error' || /(ERROR|FATAL) >>/.test(line.text())) faults.push(line.text());
  });
  await page.evaluate((name) => probe.open(name), window);
  await page.waitForFunction((name) => probe.isOpen(name), window);
  for (const control of controls) await client.click(control);
  mkdirSync(folder, { recursive: true });
  for (const size of sizes) {
    await page.setViewportSize(size);
    await settle();
    const path = `${folder}/${window}-${size.width}x${size.height}.png`;
    await page.screenshot({ path });
    console.log(path);
  }
} finally {
  for (const fault of faults) console.error(fault);
  await client.close();
  await sandbox.close();
}
