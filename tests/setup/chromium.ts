import { chromium } from 'playwright-core';
import { chromiumArgs, findChromium } from '../../tools/chromium.mjs';

/** The one browser of a test run; `openTab` finds it by this setting. */
export async function setup(): Promise<() => Promise<void>> {
  const server = await chromium.launchServer({
    executablePath: findChromium(),
    args: chromiumArgs,
  });
  process.env.CHROMIUM_SERVER = server.wsEndpoint();
  return () => server.close();
}
