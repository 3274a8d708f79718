/*
 * Plays the two palace pages against a sandbox that answers their requests, and checks countReady
 * on plain data. Before each test a fresh guest is played and the loading notice makes the
 * managers read their tables. A request takes effect only when bench.exchange runs, so tests can
 * tap twice or change the sandbox in between. Hero counts are taken from the sandbox's player,
 * choices and lists from the pages.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { ProtoBody } from '#engine';
import sacrifice from '#sandbox/features/sacrifice';
import { barracks, heroesOf } from '#sandbox/players/heroes';
import type { Guest } from '#sandbox/testing/Guest';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { CardTool } from '../card/cardBase/CardTool';
import { StarChoice } from '../card/shared/StarChoice';
import type { StarCost } from '../card/shared/StarCost';
import { candidatesFor, poolsOf, type StarPool } from '../card/shared/StarPool';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { MessageBox } from '../messageBox/MessageBox';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { Price } from '../price/Price';
import { CoinType } from '../shop/CoinType';
import { CardBackManager } from './CardBackManager';
import { CardUpStarManager } from './CardUpStarManager';
import { countReady, type Owned } from './StarRecipe';

const managers = { cardupstarMan: CardUpStarManager, cardBackMan: CardBackManager };
const bench = new HeroBench(managers, [sacrifice]);
/**
 * The spy still lets the real message through; it only records the calls, which are cleared before
 * each test.
 */
const message = vi.spyOn(SendMsgTools, 'message');

let guest: Guest;

beforeEach(() => {
  guest = bench.play('rich');
  // The star page reads its recipes on this notice; without it the list would stay empty.
  bench.notice('baseLoadingOk');
  message.mockClear();
});

/**
 * Read from the sandbox, so a change here proves that the request was carried out and not just
 * shown.
 */
const ids = () => heroesOf(guest.player).map(({ cardonlyid }) => cardonlyid);

describe('a star', () => {
  // Short form for a cost: by name as [id, count], by camp as [camp, star, count].
  const cost = (named: number[][], camps: number[][]): StarCost => ({
    named: named.map(([id = 0, count = 0]) => ({ id, count })),
    camps: camps.map(([camp = 0, star = 0, count = 0]) => ({ camp, star, count })),
    items: [],
  });
  /** Fire heroes: 1 and 3 with four stars, 2 with three. */
  const hero = (CardID: number, free = true): Owned => {
    return { CardID, Camp: 0, Star: CardID === 2 ? 3 : 4, free };
  };
  // The first entry is the hero that rises, the second one more of the same hero to be given away.
  const ownTwice = [
    [1, 1],
    [1, 1],
  ];

  test.each<[string, StarCost, Owned[], number]>([
    ['all are there', cost([[1, 1]], [[0, 4, 1]]), [hero(1), hero(3)], 2],
    ['nobody counts twice', cost([[1, 1]], [[0, 4, 1]]), [hero(1)], 1],
    ['nor for two by name', cost(ownTwice, []), [hero(1)], 1],
    ['who rises may be in use', cost(ownTwice, []), [hero(1), hero(1, false)], 2],
    ['but nobody who is given away', cost(ownTwice, []), [hero(1, false), hero(1)], 1],
    ['nor for a camp', cost([[1, 1]], [[0, 4, 1]]), [hero(1), hero(3, false)], 1],
    ['another star counts for no camp', cost([[1, 1]], [[0, 4, 1]]), [hero(1), hero(2)], 1],
    ['any camp takes them too', cost([[2, 1]], [[-1, 4, 2]]), [hero(1), hero(2), hero(3)], 3],
    ['a camp without the hero that rises', cost([[2, 1]], [[0, 4, 1]]), [hero(1)], 1],
  ])('counts who is there: %s', (_case, wanted, heroes, ready) => {
    // Two heroes 1, the first in use and the second free, give 1: the last one rises, and the one
    // left can't be given away. In the reverse order the one in use rises, the free one is given
    // away, and the result is 2.
    expect(countReady(wanted, heroes)).toBe(ready);
  });

  test('is asked for with the chosen heroes, and once only', async () => {
    const page = SysRef.cardupstarMan;
    await bench.open(page);
    const { listCard, listCardStar, btnDone } = page.view;
    expect(SysRef.cardPalaceMan.isOpen).toBe(true);
    const [recipe] = listCard.array!;
    // The two pools by name are filled by the proposal; the camp pool waits for the player.
    expect(listCardStar.array!.map((pool) => pool!.curCount)).toEqual([1, 1, 0]);
    const [, , pool] = listCardStar.array!;
    // Must be free, and must not be another copy of the hero that rises, who may already stand in
    // a pool by name.
    const [given] = CardTool.getCardsByCamp(pool!.camp, pool!.star).filter(
      (card) => card.disOper() === 0 && card.CardID !== recipe!.own.id,
    );
    page.choice.put(2, false, [{ id: given!.OnlyID, free: true }]);
    const before = ids().length;
    bench.tap(btnDone);
    // The second tap comes before any answer and finds the choice empty, hence the message.
    bench.tap(btnDone);
    expect(message).toHaveBeenCalledWith('请先放入要升星的英雄');
    bench.exchange();
    // Three heroes went in; one of them rises and stays, two are gone.
    expect(ids().length).toBe(before - 2);
    expect(CardTool.getCardsById(recipe!.card.CardID).length).toBeGreaterThan(0);
  });

  test('begins with the heroes, and proposes those who come back until the player decides', async () => {
    const page = SysRef.cardupstarMan;
    // The list of heroes as the guest first heard it, kept so that it can be told again after an
    // empty one.
    const [code, heroes] = guest.heard.find(([one]) => one === '3.45')!;
    const tell = (body: object) => {
      bench.notice(code, body as ProtoBody);
      // The page puts its refresh off until the next drawing, so time has to pass before the
      // counts are read.
      bench.run(10);
      return page.view.listCardStar.array?.map((pool) => pool!.curCount);
    };
    const nobody = { cards: [], heroExp: 0 };
    tell(nobody);
    await bench.open(page);
    expect(page.view.listCard.array).toEqual([]);
    expect(tell(heroes)).toEqual([1, 1, 0]);
    // The recipe and its pools outlast the loss of the heroes, and proposing is still on, so the
    // next list fills them again.
    expect(tell(nobody)).toEqual([0, 0, 0]);
    expect(tell(heroes)).toEqual([1, 1, 0]);
    // Stands for a player who takes the hero out of the second pool: the choice is changed first,
    // then the page is told.
    page.choice.put(1, true, []);
    page.refreshCardData();
    expect(tell(heroes)).toEqual([1, 0, 0]);
    bench.tap(page.view.btnDone);
    // The request has emptied the choice and ended the proposing, so the same heroes coming in
    // again fill nothing.
    expect(tell(heroes)).toEqual([0, 0, 0]);
  });

  test('goes to the hero of the first pool, whichever was filled first', async () => {
    const page = SysRef.cardupstarMan;
    await bench.open(page);
    const { listCardStar, btnDone } = page.view;
    const [own, other] = listCardStar.array!.flatMap((pool) => {
      return pool!.hero ? CardTool.getCardsById(pool!.hero.id).slice(0, 1) : [];
    });
    page.choice.clear();
    // Filled in reverse on purpose: the id that rises has to follow the pool, not the order of the
    // calls.
    page.choice.put(1, true, [{ id: other!.OnlyID, free: true }]);
    page.choice.put(0, true, [{ id: own!.OnlyID, free: true }]);
    bench.tap(btnDone);
    const body = { HeroOnlyId: own!.OnlyID, Parm1OnlyId: [other!.OnlyID] };
    expect(bench.sent.at(-1)).toMatchObject({ code: '3.56', body });
  });

  test('goes to the best trained, and the least trained are given away for it', () => {
    const [sign, ...levels] = [110203, 30, 60, 10];
    // Removes the heroes of this id that the guest already has, so only the three added below take
    // part.
    bench.notice('3.21', { cardonlyid: CardTool.getCardsById(sign!).map((one) => one.OnlyID) });
    for (const lev of levels) {
      // The id carries the level: 7030, 7060 and 7010, told out of order so that the sorting is
      // put to the test.
      bench.notice('3.46', { cardinfo: { cardid: sign, cardonlyid: 7000 + lev, lev, insqua: 1 } });
    }
    const owner = { choice: new StarChoice(), refreshCardData: () => {} };
    const poolFor = (onlyid: number) =>
      poolsOf({ named: [{ id: sign!, count: 1 }], camps: [], items: [] }, onlyid, owner)[0]!;
    const proposed = (pool: StarPool) => {
      owner.choice.clear();
      owner.choice.renew(0, true, candidatesFor(pool), 3);
      return owner.choice.materials.Parm1OnlyId;
    };
    // For the hero that rises the order is turned round, so level 60 leads.
    expect(candidatesFor({ ...poolFor(0), rises: true })[0]).toMatchObject({ id: 7060 });
    expect(proposed(poolFor(0))).toEqual([7010, 7030, 7060]);
    // With 7030 as the one that rises, neither he nor the better trained 7060 is proposed, which
    // leaves 7010.
    expect(proposed(poolFor(7030))).toEqual([7010]);
  });

  test('that is complete lights the palace, also once the page was seen', async () => {
    await bench.open(SysRef.cardupstarMan);
    expect(RDBinder.hasSender(SysRef.cardupstarMan, RDType.CARD_PALACE)).toBe(true);
  });
});

describe('heroes are given back', () => {
  const page = () => SysRef.cardBackMan;
  // Taken from the list on the page, so it follows the tab and what is left after an answer.
  const freeOf = (star: number) =>
    (page().view.listCard.array as Card[]).filter(
      (card) => card.Star === star && card.disOper() === 0,
    );

  beforeEach(async () => {
    await bench.open(page());
  });

  test('one request each, and what came of them is shown together', async () => {
    const show = vi.spyOn(ItemGetPanel.getMe(), 'showPanel').mockReturnValue();
    const [first, second, locked] = freeOf(4);
    for (const { OnlyID } of [first!, locked!, second!]) page().addBack(OnlyID);
    // Locked in the sandbox after the page has chosen him: the page still asks for him, and that
    // one request must fail without spoiling the others.
    barracks.of(guest.player).locked.add(locked!.OnlyID);
    const souls = Price.coin(CoinType.CARD_SOUL, 1);
    const before = souls.owned;
    page().reqBack();
    // Asking again before the answers must not give anything back twice.
    page().reqBack();
    bench.exchange();
    expect(ids()).toContain(locked!.OnlyID);
    expect(ids()).not.toContain(second!.OnlyID);
    expect(show).toHaveBeenCalledTimes(1);
    const items = show.mock.calls[0]![0].map((item) => 'dwCount' in item && item.dwCount);
    // The sum for the two heroes that went, with one entry for each item; the locked one adds
    // nothing. The 60 are the souls counted below.
    expect(items).toEqual([60, 12]);
    expect(souls.owned - before).toBe(60);
    expect(page().Backs).toEqual([]);
    show.mockRestore();
  });

  test('also when the answer to an earlier request was lost', () => {
    for (const { OnlyID } of freeOf(4).slice(0, 2)) {
      page().addBack(OnlyID);
      page().reqBack();
      // Throwing away what was sent means that no answer will come. The time that then passes has
      // to free the page for the next request.
      bench.sent.length = 0;
      bench.run(10_100);
    }
    page().addBack(freeOf(4)[2]!.OnlyID);
    page().reqBack();
    // The lengths are compared too, so this also proves that the two lost requests are not sent
    // again.
    expect(bench.sent).toMatchObject([{ code: '3.79' }]);
    bench.exchange();
  });

  test('common ones are chosen at once: never more than fit, never one twice', () => {
    const [chosen] = freeOf(3);
    // One is chosen by hand first, so that choosing at once has a chance to add him twice.
    page().addBack(chosen!.OnlyID);
    bench.tap(page().view.btnAuto);
    expect(new Set(page().Backs).size).toBe(page().Backs.length);
    expect(page().Backs.length).toBe(Math.min(15, freeOf(3).length));
    // Changing the camp empties the choice, and with it goes the button to undo.
    page().view.tabBelong.selectedIndex = 2;
    expect([page().Backs.length, page().view.btnUndo.visible]).toEqual([0, false]);
  });

  test('a full choice takes nobody else', () => {
    // Sixteen tries for fifteen places: the last one is refused with the message.
    for (const { OnlyID } of (page().view.listCard.array as Card[]).slice(0, 16)) {
      page().addBack(OnlyID);
    }
    expect(page().Backs.length).toBe(15);
    expect(message).toHaveBeenCalledWith('最多放入15个');
  });

  test('rare ones only after a question', () => {
    // The question is replaced by one that nobody answers, so no hero may leave.
    const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(null as never);
    page().addBack(freeOf(5)[0]!.OnlyID);
    const before = ids().length;
    page().reqBack();
    bench.exchange();
    expect([ask.mock.calls.length, ids().length]).toEqual([1, before]);
    ask.mockRestore();
  });
});
