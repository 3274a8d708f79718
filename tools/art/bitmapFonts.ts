import type { AtlasData, AtlasFrame } from '#src/engine/load/AtlasData';
import type { NamedPixels } from '../pack/atlas';
import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';
import { readRows } from '../tables/readRows';
import { lettering } from './lettering';
import { down } from './paint';

interface Font {
  characters: string;
  size: number;
  fill?: string;
  stroke?: string;
  width?: number;
  weight?: number;
  flat?: boolean;
}

const digits = '0123456789';
const changes = `${digits}- `;

const unique = (characters: string) => [...new Set(characters)].join('');

/** Numbers with what stands before them when a status or a returned blow makes them. */
const causes = readRows('mydb_status_tbl').map((row) => row.结算前缀);
const changesWithCause = unique(`${changes}反伤${causes.join('')}`);

/** Strong enough to be read while it flies. */
const flying = (size: number) => ({ size, width: size / 5, weight: size / 18, flat: true });

const green = { fill: down('#fbffe6', '#b4f27a 50%', '#3fa63f'), stroke: '#123a16' };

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
  /** What flies up in battles: healing, damage, critical hits, damage by a status. */
  num_zhiliao: { characters: `${changesWithCause}暴神佑保命`, ...flying(50), ...green },
  num_shanghai: {
    characters: changes,
    ...flying(50),
    fill: down('#fffbe6', '#ff9d5c 50%', '#e8331c'),
    stroke: '#4a0c08',
  },
  num_baoji: {
    characters: `${changes}暴`,
    ...flying(48),
    fill: down('#ffffff', '#ffe14a 45%', '#ff7a14'),
    stroke: '#7a0f08',
  },
  num_zhongdu: {
    characters: changesWithCause,
    ...flying(46),
    fill: down('#fbf0ff', '#d69af5 50%', '#8a3fc4'),
    stroke: '#2a0f42',
  },
  /** Words instead of numbers: blocked, lucky or unlucky, dodged. */
  num_gedang: {
    characters: `${changes}格挡`,
    ...flying(50),
    fill: down('#ffffff', '#cfd9e2 50%', '#7d93a8'),
    stroke: '#1c2a38',
  },
  num_shane: {
    characters: `${changes}幸厄运`,
    ...flying(50),
    fill: down('#fffbe0', '#ffd45a 50%', '#d8892a'),
    stroke: '#4a2a0c',
  },
  num_shanbi: {
    characters: `${changes}闪避`,
    ...flying(50),
    fill: down('#ffffff', '#a8ecf5 50%', '#3f9fc4'),
    stroke: '#0f3042',
  },
};

export const bitmapFonts: Group = {
  name: 'bitmap fonts',
  inputs: ['tools/pack', ...sourcesOf('tools/art/bitmapFonts.ts'), 'tools/art/render.ts'],
  build: async (output) => {
    const { packAtlas } = await import('../pack/atlas');
    for (const [name, font] of Object.entries(fonts)) {
      const glyphs = await Promise.all([...font.characters].map((char) => draw(char, font)));
      const { data, image } = await packAtlas(name, '', glyphs);
      output.write(`bitmapFont/${image.name}`, image.data);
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
function describe(name: string, font: Font, { frames, image }: AtlasData): string {
  const isDigit = (frame: AtlasFrame) => digits.includes(frame.name);
  const widest = Math.max(...frames.filter(isDigit).map((frame) => frame.w));
  const chars = frames.map((frame) => {
    const { name: char, x, y, w, h, offsetY } = frame;
    const place = isDigit(frame) || char === ' ' ? widest : w;
    const advance = place - overlap(font);
    const offset = `xoffset=${Math.round((advance - w) / 2)} yoffset=${offsetY}`;
    const code = char.charCodeAt(0);
    return `char id=${code} x=${x} y=${y} width=${w} height=${h} ${offset} xadvance=${advance}`;
  });
  return [
    `info face="${name}" size=${font.size}`,
    `common lineHeight=${lineHeight(font)}`,
    `page id=0 file="${image}"`,
    ...chars,
  ].join('\n');
}
