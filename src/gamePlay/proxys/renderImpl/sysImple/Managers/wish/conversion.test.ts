/*
 * Plays the exchange page against a simulated server and checks what survives a lost connection, a
 * closed page or an undecided offer. `exchangeOne` drives the page up to the request and returns
 * the id of the hero given. The tests then choose when the answer arrives with `bench.exchange`,
 * so they can look at the page or close it in between.
 */
import { expect, test } from 'vitest';
import conversion from '#sandbox/features/conversion';
import { heroesOf } from '#sandbox/players/heroes';
import { pay } from '#sandbox/players/rewards';
import { changeValue, wealthOf } from '#sandbox/players/wealth';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { CardFormatType } from '../card/format/CardFormatType';
import { FellowTransManager } from './FellowTransManager';
import { WishMainManager } from './WishMainManager';

/**
 * `wishMan` stands first because the exchange page enters itself in its tab bar while being set
 * up.
 */
const managers = { wishMan: WishMainManager, fellowTransMan: FellowTransManager };
const bench = new HeroBench(managers, [conversion]);
const page = () => SysRef.fellowTransMan!;

/** Asks for another hero in the place of the first who may go. */
async function exchangeOne(): Promise<number> {
  await bench.open(page());
  const { view } = page();
  // Its picture, which gives it its size, is not loaded here.
  view.imgLock.size(100, 100);
  bench.tap(view.imgLock);
  const heroes = view.listFmt.array as Card[];
  // Skips heroes who have to stay, as a tap on one of them would choose nobody and no request
  // would follow.
  const source = heroes.find((card) => card.disOper() === 0)!.OnlyID;
  view.listFmt.selectedIndex = heroes.findIndex(({ OnlyID }) => OnlyID === source);
  bench.tap(view.btnDone);
  return source;
}

test('the altar counts what the player has of its items and its currency, as it comes', async () => {
  const { player } = bench.play('rich-4');
  await bench.open(page());
  const { boxCost0, boxCost2 } = page().view;
  const seen = () => [boxCost0, boxCost2].map(({ controls }) => controls.num.text);
  pay(player, '207013_9');
  // Adds the difference to 30, so the expected count does not depend on what the player starts
  // with.
  changeValue(player, WealthType.WISH_POINT, 30 - wealthOf(player, WealthType.WISH_POINT));
  bench.hearServer();
  expect(seen()).toEqual(['990', '30']);
  page().closeMe();
});

test('an exchange that was saved while the connection broke is not offered any more', async () => {
  const guest = bench.play('rich');
  const source = await exchangeOne();
  const { view } = page();
  bench.exchange();
  // The answer is in, so the hero is already tied up, but the buttons stay hidden while the light
  // plays.
  expect([page().TransID, view.boxAct.visible]).toEqual([source, false]);
  // Just longer than the 1200 of the light, after which the new hero is shown.
  bench.run(1300);
  expect(view.boxAct.visible).toBe(true);
  // The server saves it, and its answer is lost.
  guest.ask('3.102', 'pbExchangeHero', { issave: true });
  // Makes sure the save took effect on the server; otherwise the check after the break would prove
  // nothing.
  expect(heroesOf(guest.player).some(({ cardonlyid }) => cardonlyid === source)).toBe(false);
  bench.loseLine();
  // The page has not heard of the save, so it must drop the offer on the break alone.
  expect([page().TransID, view.boxAct.visible]).toEqual([0, false]);
  page().closeMe();
});

test('an answer that comes when the page is closed knows whom the player gives', async () => {
  bench.play('rich-2');
  const source = await exchangeOne();
  // Closing clears the pick, so the id expected below can only come from the one noted with the
  // request.
  page().closeMe();
  bench.exchange();
  await bench.open(page());
  expect([page().TransID, page().view.box0.visible]).toEqual([source, true]);
});

test('a hero whose exchange is undecided joins no line-up, neither by itself nor by a tap', async () => {
  bench.play('rich-3');
  const { cardBagManager, cardFormatManager } = SysRef;
  // The strongest hero is the one that filling the line-up automatically would be expected to
  // take, so its absence means something.
  const best = cardBagManager.Cards.reduce((one, other) => (other.Cp > one.Cp ? other : one));
  const newcard = { cardid: best.CardID, lev: 1 };
  // The offer comes straight from the server, without the exchange page being opened or a hero
  // being picked there.
  bench.notice('3.104', { srccardonlyid: best.OnlyID, newcard, isfromcancel: false });
  cardFormatManager.openID(CardFormatType.ARENA);
  await bench.opened(cardFormatManager);
  bench.tap(cardFormatManager.view.btnAuto);
  const chosen = cardFormatManager.SaveTeams;
  expect([chosen.length, chosen.includes(best.OnlyID)]).toEqual([6, false]);
  // Frees one of the six places, so a full line-up cannot be the reason why the tap adds nobody.
  cardFormatManager.delCard(cardFormatManager.getCard(chosen[0]!)!);
  cardFormatManager.tapCard(best);
  // Only the removal shows: the remaining five are unchanged and the tapped hero has not joined.
  expect(cardFormatManager.SaveTeams).toEqual(chosen.slice(1));
});
