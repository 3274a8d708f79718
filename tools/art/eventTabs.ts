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
  return readRows<Tab>('eventTabs').map(plaque);
}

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
