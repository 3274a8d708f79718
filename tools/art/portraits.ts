import { mix, tint } from './color';
import { type CastRow, readCast } from './figure/looks';
import { bust } from './figure/parts';
import { type Picture, picture } from './Picture';
import { down, round } from './paint';

/** Portraits lie on the ground of their cell's frame, so they have none of their own. */
const size = 100;

/** One portrait for each row of the cast, named by its number, and those of the two players. */
export function portraits(): Picture[] {
  const cast = readCast();
  const player = (id: string) => cast.find((row) => row.id === id)!;
  return [
    ...cast.map((row) => portrait(`${row.id}.png`, row)),
    framed('head_nzj.png', player('100000')),
    framed('head_mzj.png', player('100001')),
    framed('headicon_m.png', player('100000')),
    framed('headicon_f.png', player('100001')),
    // The three character classes.
    framed('yemanrenicon.png', player('1401')),
    framed('nvwuicon.png', player('1303')),
    framed('yamaxunicon.png', player('1402')),
  ];
}

function portrait(name: string, row: CastRow): Picture {
  return picture(name, size, size, `<g transform="translate(48 186) scale(.6)">${bust(row)}</g>`);
}

/** With a coloured ground, for places without a frame. */
function framed(name: string, row: CastRow): Picture {
  const color = mix(row.robe, '#e8cf9c', 0.55);
  return picture(
    name,
    size,
    size,
    `<rect width="${size}" height="${size}" fill="${down(tint(color, 0.35), tint(color, -0.25))}"/>` +
      `<rect width="${size}" height="${size}" fill="${round('#fff6da99', '#fff6da00')}"/>` +
      `<g transform="translate(48 186) scale(.6)">${bust(row)}</g>`,
  );
}
