import { readRows } from '../tables/readRows';
import { tint } from './color';
import { relief } from './icons';
import { lettering } from './lettering';
import { type Picture, picture } from './Picture';
import { down } from './paint';
import { box, bronzeRim } from './theme';

interface Tab {
  /** File name without its ending, as the table of events writes it. */
  name: string;
  text: string;
  /** Name in the glyph set. */
  sign: string;
  color: string;
}

/** The tabs of events. */
export function eventTabs(): Picture[] {
  return [...readRows<Tab>('eventTabs').map(plaque), ...dayTabs];
}

/** The ground of a day's tab, and that of the selected one. */
const dayTabs = [
  { name: 'day.png', color: '#8a5a3c' },
  { name: 'day_1.png', color: '#d9482f' },
].map(({ name, color }) =>
  picture(
    name,
    92,
    72,
    box(3, 3, 86, 66, 12, `fill="${down(tint(color, -0.1), tint(color, -0.55))}"`) +
      bronzeRim(2, 2, 88, 68, 12, 3),
  ),
);

/** A sign with the name below it. */
export function plaque({ name, text, sign, color }: Tab): Picture {
  return picture(
    `${name}.png`,
    112,
    112,
    box(3, 3, 106, 106, 14, `fill="${down(tint(color, -0.35), tint(color, -0.75))}"`) +
      bronzeRim(2, 2, 108, 108, 14, 3) +
      relief(sign, 28, 12, 56, color) +
      lettering(text, 56, 98, { size: 24, width: 4 }),
  );
}
