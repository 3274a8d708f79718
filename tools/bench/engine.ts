/*
 * Builds the engine page, serves the result with isolating headers, and opens it in Chromium to
 * read the costs that the page has measured. Each cost becomes one line, where a ratio above 1
 * means that the layer takes longer than the bare renderer.
 */
import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import { chromiumArgs, findChromium } from '../chromium.mjs';
import type { Cost } from './enginePage/main';

const page = 'tools/bench/enginePage/index.html';
const outDir = '.cache/bench';

/** Only an isolated page may read the clock finely enough. */
const headers = {
  'Cross-Origin-Opener-Policy': 'same-origin',
  'Cross-Origin-Embedder-Policy': 'require-corp',
};

/** The engine layer's main-thread time against the bare renderer's for the same drawing. */
export async function run(): Promise<void> {
  await build({
    logLevel: 'warn',
    build: { outDir, emptyOutDir: true, rolldownOptions: { input: page } },
  });
  // Port 0 lets the system pick a free one, so the address is known only from the resolved URLs.
  const server = await preview({ preview: { port: 0, headers }, build: { outDir } });
  const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
  try {
    const tab = await browser.newPage({ viewport: { width: 750, height: 1334 } });
    // Errors in the page would otherwise go unseen here, since they don't reach this process by
    // themselves.
    tab.on('pageerror', (error) => console.error(error));
    await tab.goto(server.resolvedUrls!.local[0] + page);
    for (const cost of (await tab.evaluate('window.costs')) as Cost[]) {
      const ratio = (cost.layer / cost.bare).toFixed(2);
      const [layer, bare] = [cost.layer.toFixed(3), cost.bare.toFixed(3)];
      console.log(`${cost.name}: layer ${layer} ms, bare ${bare} ms a frame, ratio ${ratio}`);
    }
  } finally {
    await browser.close();
    await server.close();
  }
}
