import { openPage } from '#tests/openPage';
import { framesOf } from './framesOf';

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
  console.log(`500 items scrolling: ${framesOf(costs)}`);
}
