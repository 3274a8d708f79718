import { expect, test } from 'vitest';
import { readRows } from '../tables/readRows';
import { readNotes, type Tune } from './Tune';

const files = import.meta.glob<Record<string, Tune>>('./tunes/*.ts', {
  eager: true,
  import: 'tunes',
});
const tunes: Record<string, Tune> = Object.assign({}, ...Object.values(files));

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

test('every hero has a voice', () => {
  const lines = readRows('mydb_cardobj_tbl').flatMap((row) => row.展示音效.split('|'));
  expect(lines.filter((file) => !tunes[file])).toEqual([]);
});

test('there is a sound for everything that is heard in a battle', () => {
  const columns = ['释放音效', '爆炸音效', '伤害音效', '技能释放喊话'] as const;
  const named = [
    ...readRows('mydb_skillinfo_tbl').flatMap((row) => columns.map((column) => row[column]!)),
    ...readRows('mydb_fightins_tbl').map((row) => row.地图音乐),
  ];
  const files = new Set(named.map((cell) => cell.split('|')[0]!));
  expect([...files].filter((file) => file !== '0' && !tunes[file])).toEqual([]);
});
