import { randomFrom } from '../../art/random';
import { readRows } from '../../tables/readRows';
import { voice } from '../instruments';
import type { Tune } from '../Tune';

interface Figure {
  id: string;
  sex: 'male' | 'female';
}

/** The ids of the heroes among the figures: those of the others are longer or shorter. */
const hero = /^1[1-6]\d\d$/;

const lines = [1, 2];
const degrees = ['1', '2', '3', '5', '6', "1'"];
const lengths = ['0.5', '0.5', '1', '1.5'];

/** What heroes hum when somebody looks at them: every hero has its own few notes. */
export const tunes: Record<string, Tune> = Object.fromEntries(
  readRows<Figure>('figures')
    .filter(({ id }) => hero.test(id))
    .flatMap(({ id, sex }) =>
      lines.map((line) => [`hero_${id}_${line}.mp3`, lineOf(Number(id) * 10 + line, sex)]),
    ),
);

function lineOf(seed: number, sex: Figure['sex']): Tune {
  const random = randomFrom(seed);
  const pick = (list: readonly string[]) => list[Math.floor(random() * list.length)]!;
  const notes = Array.from({ length: 4 }, () => `${pick(degrees)}:${pick(lengths)}`);
  const key = (sex === 'male' ? 146.83 : 293.66) * (1 + 0.2 * random());
  return {
    tempo: 170,
    key,
    loudness: 0.45,
    voices: [{ play: voice, volume: 1, notes: notes.join(' ') }],
  };
}
