import { expect, test } from 'vitest';
import { readNotes } from './Tune';
import { tunes } from './tunes';

test('the voices of repeating music come to their end together', () => {
  for (const [name, { loop, voices }] of Object.entries(tunes)) {
    if (!loop) continue;
    const lengths = voices.map(({ notes }) => {
      const last = readNotes(notes).at(-1)!;
      return last.start + last.beats;
    });
    expect(new Set(lengths).size, name).toBe(1);
  }
});
