import { openPage } from '#tests/openPage';
import { framesOf } from './framesOf';

interface Costs {
  open: number;
  sort: number;
  scroll: number[];
}

/** The hero bag with 500 heroes: until it stands, when it is sorted again, and while it scrolls. */
export async function run(): Promise<void> {
  const { page, faults, close } = await openPage('tools/bench/heroesPage/index.html', 'heroes', {
    width: 188,
    height: 334,
  });
  const { open, sort, scroll } = (await page.evaluate('window.heroes')) as Costs;
  await close();
  if (faults.length > 0) throw new Error(faults.join('\n'));
  const times = `${open.toFixed(1)} ms, sorted again in ${sort.toFixed(1)} ms`;
  console.log(`500 heroes are told and listed in ${times}`);
  console.log(`500 heroes scrolling: ${framesOf(scroll)}`);
}
