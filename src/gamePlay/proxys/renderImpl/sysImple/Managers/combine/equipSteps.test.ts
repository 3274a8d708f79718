import { expect, test, vi } from 'vitest';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { HeroBench } from '#tests/HeroBench';
import { gemOf } from '../gem/Gem';
import { combineAll, readChains, usablePieces } from './equipSteps';

const bench = new HeroBench();

/** Three of one make one of the next. */
const [iron, steel, silver] = [101001, 101002, 101003];
const weapons = 0;

function hold(pieces: { readonly [id: number]: number }, more: Partial<ItemRecord> = {}): void {
  const { bag } = bench.logIn();
  const listed = (id: number | string) => {
    return Array.from({ length: pieces[Number(id)] ?? 0 }, () => ({
      dwBaseId: Number(id),
      ...more,
    }));
  };
  vi.spyOn(bag, 'getItemsByBaseId').mockImplementation(listed);
}

test.each([
  ['too few', { [iron]: 2 }, [], 0],
  ['one step', { [iron]: 7 }, [[steel, 2]], 2000],
  ['on to the next step', { [iron]: 7, [steel]: 1 }, [[silver, 1]], 4000],
  [
    'steps that do not meet',
    { [iron]: 3, [silver]: 3 },
    [
      [steel, 1],
      [101004, 1],
    ],
    4000,
  ],
])('combining everything: %s', (_name, pieces, expected, cost) => {
  hold(pieces);
  const { items, gold } = combineAll(readChains()[weapons]!.slice(0, 4));
  expect(items.map(({ dwBaseId, dwCount }) => [dwBaseId, dwCount])).toEqual(expected);
  expect(gold).toBe(cost);
});

test('pieces with a gem are kept', () => {
  hold({ [iron]: 3 }, { gemTpl: gemOf(205101)!.tpl });
  expect([MyLogicData.data.bag.getItemsByBaseId(iron)!.length, usablePieces(iron)]).toEqual([3, 0]);
});
