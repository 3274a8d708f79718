import type { CDPSession, Page } from 'playwright-core';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from '#tests/PageClient';

/** Few pixels, because machines without a graphics chip would spend all their time on them. */
const viewport = { width: 94, height: 167 };

const seconds = 10;

/** What the main thread has done so far, whatever else the machine does. */
async function workOf(page: Page, devTools: CDPSession): Promise<{ frames: number; ms: number }> {
  const frames = await page.evaluate(() => probe.timer.frameCount);
  const { metrics } = await devTools.send('Performance.getMetrics');
  return { frames, ms: metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000 };
}

async function costOfFrame(page: Page, devTools: CDPSession): Promise<string> {
  const before = await workOf(page, devTools);
  await page.waitForTimeout(seconds * 1000);
  const after = await workOf(page, devTools);
  return ((after.ms - before.ms) / (after.frames - before.frames)).toFixed(2);
}

/** The home screen while nobody touches it. */
export async function run(): Promise<void> {
  const sandbox = await startSandbox();
  const client = await PageClient.open(sandbox, '', viewport);
  try {
    await client.click('btnEnterGame');
    await client.shown('boxTask');
    const { page } = client;
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    // Until everything has come to rest.
    await page.waitForTimeout(3000);
    const home = await costOfFrame(page, devTools);
    await page.evaluate(() => {
      for (const layer of probe.stage.children) layer.visible = false;
    });
    const empty = await costOfFrame(page, devTools);
    console.log(
      `home screen at rest: ${home} ms of the main thread a frame, empty page: ${empty} ms`,
    );
  } finally {
    await client.close();
    await sandbox.close();
  }
}
