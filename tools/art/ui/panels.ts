/*
 * Draws the grounds and frames that windows, lists and message boxes are stretched from. Each
 * function stacks its layers from the outside in: a dark or shaded base that casts the shadow,
 * then the surface, then rims and ornaments. As nine-slice pictures they keep their corners and
 * stretch the middle, so ornaments belong in the corners, and a change to sizes or borders has to
 * be matched in the grids.
 */
import { type Picture, picture } from '../Picture';
import { down, sunk } from '../paint';
import {
  box,
  bronzeRim,
  cloud,
  hollow,
  materials,
  meander,
  palette,
  paperSheet,
  softShadow,
} from '../theme';

/** The grounds and frames of windows. All are nine-slice pictures; src/gamePlay/ui/kit/skins.ts has the grids. */
export function panels(): Picture[] {
  return [windowFrame(), titleBar(), paperPanel(), darkPanel(), inset(), dialog(), row(), strip()];
}

/**
 * Takes the rectangle whose four corner points the ornaments start from, not the size of the
 * panel. The last argument of meander() counts the corners clockwise from the upper left.
 */
function corners(x: number, y: number, w: number, h: number, size: number): string {
  return (
    meander(x, y, size, 0) +
    meander(x + w, y, size, 1) +
    meander(x + w, y + h, size, 2) +
    meander(x, y + h, size, 3)
  );
}

/** Lacquered wood around rice paper. */
function windowFrame(): Picture {
  // The dark base is 1 larger than the lacquer on all sides and shows as an outline. The inner rim
  // lies 3 outside the paper and hides its edge; the corner ornaments start 7 inside it.
  return picture(
    'window_frame.png',
    260,
    260,
    softShadow(box(4, 3, 252, 252, 16, `fill="${palette.nightDeep}"`), 2, 2) +
      box(5, 4, 250, 250, 15, `fill="${materials.lacquer}"`) +
      bronzeRim(5, 4, 250, 250, 15, 4) +
      paperSheet(22, 21, 216, 216, 6) +
      bronzeRim(19, 18, 222, 222, 8, 2.5) +
      corners(29, 28, 202, 202, 26),
  );
}

/** Hangs over the upper edge of a window; the title stands on it in cream. */
function titleBar(): Picture {
  const body = 'M22 8H338L352 22V46L338 60H22L8 46V22Z';
  // The body ends at y = 60 of 72 and leaves the rest to the shadow. The right cloud is the left
  // one mirrored, so 52 becomes 360 - 52 = 308.
  return picture(
    'title_bar.png',
    360,
    72,
    softShadow(`<path d="${body}" fill="${palette.nightDeep}"/>`) +
      `<path d="${body}" fill="${materials.lacquer}" stroke="${materials.bronze}" stroke-width="4"/>` +
      `<path d="M26 15H334L345 26V42L334 53H26L15 42V26Z" fill="none" stroke="${palette.bronze}" stroke-width="1.2" opacity=".8"/>` +
      cloud(52, 35, 0.72, materials.bronzeFlat) +
      `<g transform="translate(360 0) scale(-1 1)">${cloud(52, 35, 0.72, materials.bronzeFlat)}</g>`,
  );
}

function paperPanel(): Picture {
  // The brown line runs 0.5 outside the paper and covers its edge; the fine bronze line lies 4
  // inside.
  return picture(
    'panel_paper.png',
    120,
    120,
    softShadow(box(3, 2, 114, 113, 8, `fill="${palette.paperShade}"`), 2, 2, 0.35) +
      paperSheet(4, 3, 112, 111, 7) +
      box(3.5, 2.5, 113, 112, 8, `fill="none" stroke="#8a6236" stroke-width="1.6"`) +
      box(
        8,
        7,
        104,
        103,
        4,
        `fill="none" stroke="${palette.bronze}" stroke-width="1" opacity=".7"`,
      ),
  );
}

/** Black lacquer, for item cells and everything that glows. */
function darkPanel(): Picture {
  return picture(
    'panel_dark.png',
    120,
    120,
    box(2, 2, 116, 116, 10, `fill="${materials.night}"`) +
      bronzeRim(2, 2, 116, 116, 10, 2.5) +
      corners(10, 10, 100, 100, 16),
  );
}

function inset(): Picture {
  // The light line is drawn after the hollow, so the inner shading does not darken it.
  return picture(
    'panel_inset.png',
    60,
    60,
    hollow(1, 1, 58, 57, 8, '#3a2318') +
      box(1, 1, 58, 58, 8, `fill="none" stroke="#c9a468" stroke-width="1.2" opacity=".7"`),
  );
}

/** A message box: paper in a thin bronze frame with clouds at its head. */
function dialog(): Picture {
  // The corner ornaments start 8 inside the paper: 16 + 8 = 24 on the left and 224 - 8 = 216 on
  // the right.
  return picture(
    'dialog.png',
    240,
    240,
    softShadow(box(5, 4, 230, 228, 14, `fill="${palette.nightDeep}"`), 3, 3) +
      box(6, 5, 228, 226, 13, `fill="${materials.lacquer}"`) +
      bronzeRim(6, 5, 228, 226, 13, 3) +
      paperSheet(16, 15, 208, 206, 8) +
      box(16, 15, 208, 206, 8, `fill="none" stroke="${palette.lacquerDeep}" stroke-width="1.5"`) +
      corners(24, 23, 192, 190, 20),
  );
}

/** One line of a list. */
function row(): Picture {
  // The base ends at y = 75 of 80, which leaves room for the shadow below.
  return picture(
    'row.png',
    120,
    80,
    softShadow(box(2, 1, 116, 74, 9, 'fill="#b98f56"'), 2, 1.5, 0.35) +
      box(2.5, 1.5, 115, 73, 9, `fill="${down('#fdf5e1', '#f1dfb8')}"`) +
      box(2.5, 1.5, 115, 73, 9, 'fill="none" stroke="#a97c45" stroke-width="1.6"') +
      box(6, 5, 108, 66, 6, 'fill="none" stroke="#fff9ea" stroke-width="1.4"'),
  );
}

/** A dark brushed strip under headings. */
function strip(): Picture {
  // The bronze line follows the outline a little inside it, 4 from either point, so the sunken
  // edge stays visible around it.
  return picture(
    'strip.png',
    200,
    40,
    `<path d="M0 20L14 4H186L200 20L186 36H14Z" fill="${materials.lacquer}" filter="${sunk(1, 2, 0.4)}"/>` +
      `<path d="M4 20L16 6.5H184L196 20L184 33.5H16Z" fill="none" stroke="${palette.bronze}" stroke-width="1.4"/>`,
  );
}
