/*
 * Walks a phone-sized page through login, town, a battle and a row of windows, and prints at each
 * stop how many bytes its pictures hold. The counting is done in the page by wrappers around the
 * browser's own functions, which keep two maps in the global pictureBytes; tell adds these up from
 * outside. The wrappers have to be in place before the page's scripts run, or pictures made
 * earlier would be missing from the sums.
 */
import { chromium, type Page } from 'playwright-core';
import { showRecord } from '#sandbox/battle/showRecord';
import type {} from '#sandbox/page/probe';
import { sendFight } from '#sandbox/players/fights';
import { chromiumArgs, findChromium } from '../chromium.mjs';
import { serveBuiltClient } from './builtClient';

/** A cheap phone. */
const phone = {
  viewport: { width: 360, height: 740 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
};

/**
 * Used twice: the page logs in with it, and the sandbox finds the player by it to send the fight.
 * Both must name the same account.
 */
const account = 'rich';

const windows = [
  'bagManager',
  'cardFrame',
  'mythShopManager',
  'wishMan',
  'mailManager',
  'clanManager',
  'cardPalaceMan',
  'relicManager',
  'gemInsManager',
  'welfareManager',
];

/** For which the player looks at a window, and at a battle. */
const [look, battle] = [2000, 20_000];
const minutes = 4;

declare global {
  /** Bytes of decoded pictures, and of those on the graphics chip. */
  var pictureBytes: { decoded: Map<ImageBitmap, number>; chip: Map<WebGLTexture, number> };
}

/** In the page, before it has any picture. */
function countPictures(): void {
  // Playwright hands this function to the page as text, so it can use nothing from this module,
  // only what the page has.
  const decoded = new Map<ImageBitmap, number>();
  const chip = new Map<WebGLTexture, number>();
  globalThis.pictureBytes = { decoded, chip };
  const { createImageBitmap } = window;
  window.createImageBitmap = async (...args: unknown[]) => {
    const picture = await Reflect.apply(createImageBitmap, window, args);
    // Four bytes a pixel: a picture of 100 by 50 counts as 20,000 bytes.
    decoded.set(picture, picture.width * picture.height * 4);
    return picture;
  };
  const { close } = ImageBitmap.prototype;
  ImageBitmap.prototype.close = function () {
    // A closed picture reports a width and height of 0, which is why its size is noted when it is
    // made and merely dropped here.
    decoded.delete(this);
    close.call(this);
  };
  const gl = WebGL2RenderingContext.prototype;
  const { texStorage2D, texImage2D, deleteTexture } = gl;
  gl.texStorage2D = function (target, levels, format, width, height) {
    // The call names a target but no texture, so the one bound to it at this moment has to be
    // asked for.
    chip.set(this.getParameter(this.TEXTURE_BINDING_2D), width * height * 4);
    texStorage2D.call(this, target, levels, format, width, height);
  };
  // With its size, or with something that has one.
  gl.texImage2D = function (...args: unknown[]) {
    // The long form has width and height as its fourth and fifth arguments. The short form has six
    // arguments, and the last one, args[5], is the source that knows its own size. In the long
    // form args[5] is the border, and its size is never read.
    const [width, height] = args.slice(3) as number[];
    const source = args[5] as ImageData;
    const pixels = args.length > 6 ? width! * height! : source.width * source.height;
    const texture = this.getParameter(this.TEXTURE_BINDING_2D);
    // Setting the entry anew replaces the old size, so a texture that is filled again is not
    // counted twice.
    if (texture) chip.set(texture, pixels * 4);
    Reflect.apply(texImage2D, this, args);
  };
  gl.deleteTexture = function (texture) {
    if (texture) chip.delete(texture);
    deleteTexture.call(this, texture);
  };
}

async function tap(page: Page, name: string): Promise<void> {
  const control = await page.waitForFunction((name) => probe.middleOf('name', name), name);
  const { x, y } = (await control.jsonValue())!;
  // Playwright refuses touches unless the page was made with hasTouch, as phone does.
  await page.touchscreen.tap(x, y);
}

async function tell(page: Page, moment: string): Promise<void> {
  // Pictures still loading get time to arrive before the sums are taken.
  await page.waitForTimeout(look);
  const bytes = await page.evaluate(() =>
    [pictureBytes.decoded, pictureBytes.chip].map((all) =>
      [...all.values()].reduce((sum, size) => sum + size, 0),
    ),
  );
  // Bytes become units of 2 ** 20: 52,428,800 are printed as 50.0.
  const [decoded, chip] = bytes.map((size) => (size / 2 ** 20).toFixed(1));
  console.log(`${moment}: ${decoded} MB of decoded pictures, ${chip} MB on the graphics chip`);
}

/** What pictures take on a phone, whose browser ends a page that needs too much. */
export async function run(): Promise<void> {
  const sandbox = await serveBuiltClient('/sandbox/page/windowProbe.ts');
  const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
  try {
    const page = await browser.newPage(phone);
    await page.addInitScript(countPictures);
    await page.goto(`${sandbox.address}?username=${account}&log=OFF`);
    await page.waitForFunction(() => globalThis.probe?.middleOf('name', 'btnEnterGame'));
    await tell(page, 'login');
    await tap(page, 'btnEnterGame');
    await page.waitForFunction(() => probe.inGame());
    await tell(page, 'town');
    sendFight(sandbox.player(account), showRecord());
    await page.waitForTimeout(battle);
    await tap(page, 'btnSkip');
    // Its result closes by itself.
    await page.waitForFunction(() => probe.middleOf('name', 'btnChlg'));
    await tell(page, 'after a battle');
    for (const name of windows) {
      // Nothing here closes a window again, so the next figure is taken after all of them have
      // been opened in turn.
      await page.evaluate((name) => probe.open(name), name);
      await page.waitForFunction((name) => probe.isOpen(name), name);
      await page.waitForTimeout(look);
    }
    await tell(page, `after ${windows.length} windows`);
    // Nothing is touched in this time, so the last figure shows what the page lets go of, or still
    // gathers, by itself.
    await page.waitForTimeout(minutes * 60_000);
    await tell(page, `${minutes} minutes later`);
  } finally {
    await browser.close();
    await sandbox.close();
  }
}
