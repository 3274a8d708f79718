import type { AtlasData, AtlasFrame } from '#src/engine/load/AtlasData';
import type { NamedPixels } from '../pack/atlas';
import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';
import { lettering } from './lettering';
import { down } from './paint';

interface Font {
  characters: string;
  size: number;
  fill?: string;
  stroke?: string;
}

const digits = '0123456789';

/** Labels show a text with any other character in the plain font. */
const fonts: { readonly [name: string]: Font } = {
  /** Combat power. */
  num_zhanli: { characters: digits, size: 60 },
  /** Changes of attributes. */
  num_shuxing: {
    characters: `${digits}+-.%`,
    size: 34,
    fill: down('#f4ffd9', '#a5ec6c 55%', '#3f9a3a'),
    stroke: '#173c1a',
  },
};

export const bitmapFonts: Group = {
  name: 'bitmap fonts',
  inputs: ['tools/pack', ...sourcesOf('tools/art/bitmapFonts.ts'), 'tools/art/render.ts'],
  build: async (output) => {
    const { packAtlas } = await import('../pack/atlas');
    for (const [name, font] of Object.entries(fonts)) {
      const glyphs = await Promise.all([...font.characters].map((char) => draw(char, font)));
      const { data, png } = await packAtlas(`${name}.png`, '', glyphs);
      output.write(`bitmapFont/${name}.png`, png);
      output.write(`bitmapFont/${name}.fnt`, describe(name, font, data));
    }
  },
};

const lineHeight = ({ size }: Font) => Math.round(size * 1.2);

/** How far the rims and shadows of neighbours lie over one another. */
const overlap = ({ size }: Font) => Math.round(size * 0.22);

async function draw(char: string, font: Font): Promise<NamedPixels> {
  const { drawing, render } = await import('./render');
  const width = font.size * 2;
  const letter = lettering(char, font.size, font.size * 0.95, font);
  return { name: char, ...(await render(drawing(width, lineHeight(font), letter))) };
}

/** Digits are equally wide, so that running numbers do not jump. */
function describe(name: string, font: Font, { frames }: AtlasData): string {
  const isDigit = (frame: AtlasFrame) => digits.includes(frame.name);
  const widest = Math.max(...frames.filter(isDigit).map((frame) => frame.w));
  const chars = frames.map((frame) => {
    const { x, y, w, h, offsetY } = frame;
    const advance = (isDigit(frame) ? widest : w) - overlap(font);
    const offset = `xoffset=${Math.round((advance - w) / 2)} yoffset=${offsetY}`;
    const code = frame.name.charCodeAt(0);
    return `char id=${code} x=${x} y=${y} width=${w} height=${h} ${offset} xadvance=${advance}`;
  });
  return [
    `info face="${name}" size=${font.size}`,
    `common lineHeight=${lineHeight(font)}`,
    `page id=0 file="${name}.png"`,
    ...chars,
  ].join('\n');
}
