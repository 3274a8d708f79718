/*
 * Checks two things: whether heroes and items cover the cost of a star, and which materials a
 * choice holds. The first is a table of cases run through canUpStar, with the stock looked up in a
 * small record. The rows of the items that stand for heroes are set up once at load and shared by
 * those cases. The second drives StarChoice directly, with a new one in each test, so no selection
 * passes from one test to the next.
 */
import { describe, expect, test } from 'vitest';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { type StarCandidate, StarChoice } from '../shared/StarChoice';
import type { StarCost } from '../shared/StarCost';
import { CardStarItemTpl } from '../tpl/CardStarItemTpl';
import { canUpStar, type Offered } from './canUpStar';

TplBase.registerTpl(TplType.CARD_STAR_ITEM, CardStarItemTpl);
// Items 51 and 41 share camp 0 and differ only in star, while 51 and 52 differ only in camp, so a
// case can fail for one reason alone.
fillTable(
  TplType.CARD_STAR_ITEM,
  { 道具id: 50, 星级: 5, 阵营: '' },
  { 道具id: 51, 星级: 5, 阵营: 0 },
  { 道具id: 52, 星级: 5, 阵营: 2 },
  { 道具id: 41, 星级: 4, 阵营: 0 },
);

const hero = (CardID: number, Camp: number, Star: number): Offered => ({ CardID, Camp, Star });

const fire = hero(1, 0, 5);
const wind = hero(2, 2, 5);

/** Costs as `[id, count]` by name, `[camp, star, count]` by camp, and `[item, count]`. */
const costOf = (named: number[][], camps: number[][], items: number[][] = []): StarCost => ({
  named: named.map(([id = 0, count = 0]) => ({ id, count })),
  camps: camps.map(([camp = 0, star = 0, count = 0]) => ({ camp, star, count })),
  items: items.map(([id = 0, count = 0]) => ({ id, count })),
});

// In "one hero is not counted twice" the hero goes to the pool by name, whose missing count drops
// from 1 to 0. The camp pool still misses 1 and the stock is empty, so 1 <= 0 fails.
test.each<[string, StarCost, Offered[], Record<number, number>, boolean]>([
  ['the wanted hero is there', costOf([[1, 1]], []), [fire], {}, true],
  ['it is not', costOf([[1, 1]], []), [wind], {}, false],
  ['one hero is not counted twice', costOf([[1, 1]], [[0, 5, 1]]), [fire], {}, false],
  ['a second one fills the other pool', costOf([[1, 1]], [[0, 5, 1]]), [fire, fire], {}, true],
  ['any camp takes every hero of the star', costOf([], [[-1, 5, 2]]), [fire, wind], {}, true],
  ['but no other star', costOf([], [[-1, 5, 1]]), [hero(1, 0, 4)], {}, false],
  ['items stand for heroes', costOf([], [[0, 5, 2]]), [], { 51: 2 }, true],
  ['also those of any camp', costOf([], [[0, 5, 2]]), [fire], { 50: 1 }, true],
  ['not those of another camp', costOf([], [[0, 5, 1]]), [], { 52: 1 }, false],
  ['nor of another star', costOf([], [[0, 5, 1]]), [], { 41: 1 }, false],
  ['any camp takes the items of all', costOf([], [[-1, 5, 2]]), [], { 51: 1, 52: 1 }, true],
  ['never for a hero by name', costOf([[1, 1]], []), [], { 50: 9, 51: 9 }, false],
  ['material is missing', costOf([], [], [[9, 3]]), [], { 9: 2 }, false],
  ['nothing is wanted', costOf([], []), [], {}, true],
])('a star can be paid for: %s', (_case, cost, heroes, items, ready) => {
  // An item that a case does not list must count as 0: undefined would turn the sum into NaN, and
  // every comparison with it is false.
  expect(canUpStar(cost, heroes, (item) => items[item] ?? 0)).toBe(ready);
});

describe('the choice', () => {
  const one = (id: number, free = true): StarCandidate => ({ id, free });
  const unit = (id: number, item: number): StarCandidate => ({ id, item, free: true });

  test('is filled with the first that are free and that no other pool has', () => {
    const choice = new StarChoice();
    // Hero 1 is not free, so this pool gets 2 and 3; the next one must skip 3 and gets 4 and 5.
    choice.renew(0, true, [one(1, false), one(2), one(3), one(4)], 2);
    choice.renew(1, true, [one(3), one(4), one(5)], 2);
    // The flag is false for a pool not filled by name: renewing it adds nothing, hence the count
    // of 0.
    choice.renew(2, false, [one(6)], 2);
    expect(choice.materials.Parm1OnlyId).toEqual([2, 3, 4, 5]);
    expect([choice.countOf(0), choice.countOf(1), choice.countOf(2)]).toEqual([2, 2, 0]);
  });

  test('gives back what is taken out of a pool', () => {
    const choice = new StarChoice();
    choice.put(0, true, [one(1)]);
    expect(choice.left(1, [one(1), one(2)])).toEqual([one(2)]);
    // A pool is still offered its own hero, which is hidden from the others only.
    expect(choice.left(0, [one(1), one(2)])).toEqual([one(1), one(2)]);
    choice.put(0, true, []);
    expect(choice.left(1, [one(1), one(2)])).toEqual([one(1), one(2)]);
  });

  test('loses those that have gone or are in use now', () => {
    const choice = new StarChoice();
    choice.put(0, false, [one(1), one(2), one(3)]);
    choice.put(1, true, [one(5), one(7)]);
    // Hero 1 is in use, 2 has gone and 3 stays; 4 is not added, although the pool wants three.
    choice.renew(0, false, [one(1, false), one(3), one(4)], 3);
    // Hero 7 stays and 6 fills the place of 5, in the order of the candidates; 8 is not needed.
    choice.renew(1, true, [one(5, false), one(6), one(7), one(8)], 2);
    expect(choice.materials).toMatchObject({ Parm1OnlyId: [6, 7], Parm2OnlyId: [3] });
  });

  test('tells heroes by name, other heroes, and each unit of an item', () => {
    const choice = new StarChoice();
    choice.put(0, true, [one(1)]);
    choice.put(1, false, [one(2), unit(500001, 50), unit(500002, 50)]);
    choice.put(2, false, [unit(510001, 51)]);
    expect(choice.materials).toEqual({
      Parm1OnlyId: [1],
      Parm2OnlyId: [2],
      Parm2Item: [50, 50, 51],
    });
  });
});
