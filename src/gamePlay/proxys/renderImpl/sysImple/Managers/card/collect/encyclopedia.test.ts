import { beforeEach, expect, test } from 'vitest';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../../SysRef';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { CardLegendTip } from './CardLegendTip';

const bench = new HeroBench();
const book = SysRef.cardLibraManager;

const [owned, neverOwned] = [110104, 110203];

beforeEach(() => {
  bench.play('t1');
});

const isLit = (id: number) => [book.isLit(id), book.isTip(id), book.hasGet(id)];

test('heroes that the player has give their reward once', async () => {
  expect([owned, neverOwned].map(isLit)).toEqual([
    [true, true, false],
    [false, false, false],
  ]);
  await bench.open(book);
  const { tabBelong, listItems } = book.view;
  tabBelong.selectedIndex = 1;
  const stars = listItems.array!.map((entry) => entry!.card.Star);
  expect(stars).toEqual([...stars].sort((a, b) => b - a));
  const { card } = listItems.array!.find((entry) => entry!.row.id === owned)!;
  const story = CardLegendTip.getMe();
  story.open(card);
  await bench.opened(story);
  bench.tap(story.view.btnGet);
  bench.exchange();
  expect([isLit(owned), story.view.btnGet.visible]).toEqual([[true, false, true], false]);
});

test('a new hero counts at once, and the dots go with the last reward', () => {
  const told = (ids: number[]) =>
    bench.notice('3.127', { log: ids.map((itemid) => ({ itemid, itemcount: 1 })) });
  const ids = SysRef.cardBagManager.Cards.map(({ CardID }) => CardID);
  told(ids);
  expect(RDBinder.tipType(RDType.CARD_LIBRA)).toBe(false);
  bench.notice('3.46', { cardinfo: { cardid: neverOwned, cardonlyid: 5000, lev: 1, insqua: 1 } });
  expect([isLit(neverOwned), RDBinder.tipType(RDType.CARD_LIBRA)]).toEqual([
    [true, true, false],
    true,
  ]);
  told([...ids, neverOwned]);
  expect(RDBinder.tipType(RDType.CARD_LIBRA)).toBe(false);
});
