import sharp from 'sharp';
import { expect, test } from 'vitest';
import { client, playInPage } from './playInPage';

playInPage('rich');

/** In the page, as the browser does it for a call: gives the way to bring the graphics chip back. */
function loseChip(): void {
  const chip = probe.stage.screen!.canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
  Object.assign(window, { returnChip: () => chip.restoreContext() });
  chip.loseContext();
}

/** Of the window; the town behind it never rests. */
async function pixels(): Promise<Buffer> {
  const clip = { x: 40, y: 130, width: 295, height: 350 };
  return sharp(await client.page.screenshot({ clip }))
    .removeAlpha()
    .raw()
    .toBuffer();
}

/** The share of the picture that is another one. */
function differenceOf(a: Buffer, b: Buffer): number {
  return a.filter((value, index) => Math.abs(value - b[index]!) > 40).length / a.length;
}

/** Some of which are drawn. */
const frames = () => new Promise<void>((passed) => probe.timer.frameOnce(12, null, passed));

/** The screen when all has come and is drawn. */
async function atRest(): Promise<Buffer> {
  for (let last = await pixels(); ; ) {
    await client.page.evaluate(() => probe.settled());
    await client.page.evaluate(frames);
    const next = await pixels();
    if (differenceOf(last, next) < 0.002) return next;
    last = next;
  }
}

test('after a call a window is on the screen again as it was', async () => {
  const { page } = client;
  await page.evaluate(() => gameTools!.open('mailManager'));
  await client.reads('初入江湖');
  const before = await atRest();
  await page.evaluate(loseChip);
  await page.waitForFunction(() => probe.stage.screen!.isDark);
  await page.evaluate('returnChip()');
  await page.waitForFunction(() => !probe.stage.screen!.isDark);
  await expect.poll(async () => differenceOf(before, await pixels())).toBeLessThan(0.01);
});

test('taps on a picture that nobody sees do nothing, and when it stays away a reload is offered', async () => {
  const { page } = client;
  await page.evaluate(() => gameTools!.open('welfareManager'));
  const { x, y } = await client.shown('btnClose');
  await page.evaluate(loseChip);
  await page.waitForFunction(() => probe.stage.screen!.isDark);
  await page.mouse.click(x, y);
  await page.getByText('画面无法显示，请点击刷新').waitFor();
  expect(await page.evaluate(() => probe.isOpen('welfareManager'))).toBe(true);
  await page.getByRole('button').click();
  await client.shown('btnEnterGame');
});
