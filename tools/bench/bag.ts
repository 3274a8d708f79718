import { openPage } from '#tests/openPage';

/** The frames of the bag window while 500 items scroll by. */
export async function run(): Promise<void> {
  // Few pixels, because machines without a graphics chip would spend all their time on them.
  const { page, faults, close } = await openPage('tools/bench/bagPage/index.html', 'bag', {
    width: 188,
    height: 334,
  });
  const costs = (await page.evaluate('window.bag')) as number[];
  await close();
  if (faults.length > 0) throw new Error(faults.join('\n'));
  costs.sort((a, b) => a - b);
  const middle = costs[Math.floor(costs.length / 2)]!.toFixed(1);
  const longest = costs.at(-1)!.toFixed(1);
  console.log(`500 items scrolling: ${middle} ms a frame, the longest ${longest} ms`);
}
