// usage: tsx shot.ts name WxH script waitMs [script waitMs ...]
import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import { chromiumArgs, findChromium } from '../../../tools/chromium.mjs';
/**
 * Port 0 lets the system pick a free one, so the address is read from resolvedUrls later. With hmr
 * and watch off, an edited file cannot reload the page in the middle of a job.
 */
const server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'warn', cacheDir: '.cache/vite-guide' });
await server.listen();
const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
for (const job of process.argv.slice(2)) {
  // One argument is one whole job, split at double colons. A size of 750x1334x2 means that
  // viewport at scale 2; without a third number the scale is 1.
  const [name, size, ...steps] = job.split('::');
  const [width, height, scale = 1] = size!.split('x').map(Number);
  const tab = await browser.newPage({ viewport: { width: width!, height: height! }, deviceScaleFactor: scale });
  tab.on('pageerror', (e) => console.log('ERR', e));
  // Messages that mention GPU stall or vite are dropped; others are cut to 600 characters.
  tab.on('console', (m) => m.text().includes('GPU stall') || m.text().includes('vite') || console.log('LOG', m.text().slice(0, 600)));
  tab.on('requestfailed', (r) => console.log('FAIL', r.url())); tab.on('response', (r) => r.status() >= 400 && console.log(r.status(), r.url()));
  await tab.goto(`${server.resolvedUrls!.local[0]}tests/gallery/zzguide/index.html`);
  // The expression yields a promise, and evaluate waits for it.
  await tab.evaluate('window.started');
  // Steps come in pairs of script and wait in milliseconds, so i = 2 is the second pair and its
  // picture ends in 1.png.
  for (let i = 0; i < steps.length; i += 2) {
    await tab.evaluate(steps[i]!);
    await tab.waitForTimeout(Number(steps[i + 1]));
    await tab.screenshot({ path: `/tmp/guide/${name}${i / 2}.png` });
  }
  await tab.close();
}
await browser.close(); await server.close(); process.exit();
