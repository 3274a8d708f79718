/*
 * Draws the small pictures around chat lines in two sets: `speakers` for marks that other screens
 * need too, and `chat` for the rest. Both return finished pictures. The speech grounds share one
 * outline, flipped for the other side, and carry no text, whereas the badges and the system tag
 * have their words drawn in.
 */
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, down, emboss, shadow } from '../paint';
import { bough } from '../scenery/plants';
import { box, bronzeRim, materials, palette } from '../theme';

/** What stands at the lines of the chat, and wherever players are named. */
export function speakers(): Picture[] {
  return [
    picture('iconvip.png', 44, 24, badge('VIP', palette.bronze, '#fff3cf')),
    picture('iconsvip.png', 52, 24, badge('SVIP', palette.cinnabar, '#ffe9a8', 52)),
    picture(
      'di_lv3.png',
      48,
      24,
      box(1, 1, 46, 21, 10, `fill="${palette.nightDeep}"`) +
        box(2, 2, 44, 19, 9, `fill="${materials.lacquer}" stroke="${palette.bronze}"`),
    ),
    picture(
      'img_line2.png',
      600,
      2,
      `<rect width="600" height="2" fill="${across('#a97c4500', '#a97c45aa 20%', '#a97c45aa 80%', '#a97c4500')}"/>`,
    ),
  ];
}

/**
 * `width` has to equal the width of the picture around it, since plate and text are laid out from
 * it: 44 centres the text at 22, and the wider SVIP passes 52 to centre it at 26.
 */
function badge(text: string, color: string, light: string, width = 44): string {
  return (
    box(
      1,
      2,
      width - 2,
      20,
      5,
      `fill="${color}" stroke="${palette.nightDeep}" filter="${emboss(1.5, 0.5, 0.4)}"`,
    ) + caption(text, width / 2, 18, 16, light, palette.nightDeep)
  );
}

/** Only for the chat window. */
export function chat(): Picture[] {
  // The second ground is flipped by x to 100 - x, so its tip points right, at x = 98. Only the
  // empty outline is flipped; text inside that group would come out mirrored.
  return [
    picture('duihuakuang.png', 100, 64, bubble('#fffdf4', '#f7ebcd', 14)),
    picture(
      'duihuakuang1.png',
      100,
      64,
      `<g transform="translate(100 0) scale(-1 1)">${bubble('#eef9ea', '#cfe7cb', 8)}</g>`,
    ),
    picture(
      'ink_bough.png',
      640,
      300,
      `<g opacity=".3" transform="translate(0 110)">${bough(560, '#d98a7a', '#8a6a45')}</g>`,
    ),
    picture(
      'btn_drop.png',
      32,
      32,
      `<circle cx="16" cy="16" r="12" fill="${materials.lacquer}" stroke="${palette.bronze}" stroke-width="1.6"/>` +
        '<path d="M11 11L21 21M21 11L11 21" stroke="#fbefd2" stroke-width="3" stroke-linecap="round"/>',
    ),
    picture(
      'xitong.png',
      70,
      32,
      box(
        1,
        1,
        68,
        29,
        8,
        `fill="${materials.lacquer}" filter="${shadow(1, 1, palette.nightDeep)}"`,
      ) +
        bronzeRim(1, 1, 68, 29, 8, 1.6) +
        caption('系统', 35, 23, 20, '#fbefd2', palette.nightDeep),
    ),
  ];
}

/** A rounded ground whose tip points to the speaker at the left. */
function bubble(light: string, dark: string, left: number): string {
  // `left` is where the body begins and so sets the length of the tip, which ends at x = 2: 14
  // gives a tip of 12, 8 one of 6. The right side stays at 98. The tip's base runs from y = 14 to
  // 30.
  const shape = `M${left} 14V12Q${left} 2 ${left + 10} 2H88Q98 2 98 12V51Q98 61 88 61H${left + 10}Q${left} 61 ${left} 51V30L2 21Z`;
  // The body ends at 61 of 64, which keeps a little room for the shadow.
  return `<path d="${shape}" fill="${down(light, dark)}" stroke="#b08a55" stroke-width="1.6" stroke-linejoin="round" filter="${shadow(1, 1, palette.nightDeep, 0.25)}"/>`;
}
