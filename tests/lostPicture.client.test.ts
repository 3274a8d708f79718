import sharp from 'sharp';
import { expect, test } from 'vitest';
import { client, playInPage } from './playInPage';

playInPage('rich');

/** Has the page believe in a graphics chip that holds so many pictures ready at a time. */
function limitUnits(units: number): void {
  const { getParameter } = WebGL2RenderingContext.prototype;
  WebGL2RenderingContext.prototype.getParameter = function (name) {
    const value = getParameter.call(this, name);
    return name === this.MAX_TEXTURE_IMAGE_UNITS ? Math.min(value, units) : value;
  };
}

/** In the page, as the browser does it for a call: gives the way to bring the chip back. */
function loseChip(): void {
  const chip = probe.stage.screen!.canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
  Object.assign(window, { returnChip: () => chip.restoreContext() });
  chip.loseContext();
}

async function pixels(): Promise<Buffer> {
  return sharp(await client.page.screenshot())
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

/** The screen when no more comes into it. */
async function atRest(): Promise<Buffer> {
  for (let last = await pixels(); ; ) {
    await client.page.evaluate(frames);
    const next = await pixels();
    if (differenceOf(last, next) < 0.002) return next;
    last = next;
  }
}

test.each([16, 32])(
  'after a call all is on the screen again, on a chip that has %s pictures at hand',
  async (units) => {
    const { page } = client;
    await page.addInitScript(limitUnits, units);
    await page.reload();
    await client.enterGame();
    for (const [window, text] of Object.entries({
      cardPalaceMan: '英雄殿',
      welfareManager: '福 利',
    })) {
      await page.evaluate((name) => gameTools!.open(name), window);
      await client.reads(text);
      const before = await atRest();
      await page.evaluate(loseChip);
      await page.waitForFunction(() => probe.stage.screen!.isDark);
      await page.evaluate('returnChip()');
      await page.waitForFunction(() => !probe.stage.screen!.isDark);
      const after = await atRest();
      expect(differenceOf(before, after)).toBeLessThan(0.01);
    }
  },
);

test('taps on a picture that nobody sees do nothing, and when it stays away a reload is offered', async () => {
  const { page } = client;
  await page.evaluate(() => gameTools!.open('mailManager'));
  const { x, y } = await client.shown('btnClose');
  await page.evaluate(loseChip);
  await page.waitForFunction(() => probe.stage.screen!.isDark);
  await page.mouse.click(x, y);
  await page.getByText('画面无法显示，请点击刷新').waitFor();
  expect(await page.evaluate(() => probe.isOpen('mailManager'))).toBe(true);
  await page.getByRole('button').click();
  await client.shown('btnEnterGame');
});
