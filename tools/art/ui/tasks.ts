import { relief } from '../icons';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { frayed, round, shadow } from '../paint';
import { materials, palette } from '../theme';

/** A round picture of a period: the day's sun or the week's moon behind a sign. */
function period(name: string, sky: string, sign: string): Picture {
  return picture(
    name,
    120,
    120,
    `<circle cx="60" cy="59" r="52" fill="${round('#fff6d8', sky)}" filter="${shadow(3, 3, palette.nightDeep, 0.5)}"/>` +
      `<circle cx="60" cy="59" r="52" fill="none" stroke="${palette.nightDeep}" stroke-width="7"/>` +
      `<circle cx="60" cy="59" r="52" fill="none" stroke="${materials.bronze}" stroke-width="4"/>` +
      relief(sign, 24, 21, 74, '#b8442e'),
  );
}

/** A seal on what is done, such as a reward that was taken. */
export function seal(name: string, width: number, text: string): Picture {
  const height = 42;
  return picture(
    name,
    width,
    height,
    `<g transform="rotate(-6 ${width / 2} ${height / 2})" filter="${frayed(9, 2.4, 4)}">` +
      `<rect x="5" y="7" width="${width - 10}" height="28" rx="5" fill="#fff4e2d9" stroke="#c8321f" stroke-width="3"/>` +
      `${caption(text, width / 2, 29, 21, '#c8321f')}</g>`,
  );
}

/** What goals and passes show of their rewards. */
export function taskPictures(): Picture[] {
  const glow = `<circle cx="43" cy="50" r="40" fill="${round('#ffe9a0cc', '#ffe9a000')}"/>`;
  return [
    picture('img_box.png', 86, 90, glow + relief('locked-chest', 3, 6, 80, '#d99a3d')),
    picture('img_box1.png', 86, 90, relief('open-chest', 3, 6, 80, '#a58d6d')),
    period('img_daily.png', '#f2b04c', 'sun'),
    period('img_week.png', '#7fa3cf', 'moon'),
    seal('img_got.png', 94, '已领取'),
  ];
}
