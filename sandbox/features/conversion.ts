/*
 * Exchanges a hero for a random other one in two steps. convert draws the new hero, takes the
 * price and keeps the offer; save later swaps the heroes, and a cancel drops the offer. The offer
 * holds just the old hero's id and the new card, and successorOf builds the new hero from them for
 * the preview as well as for the swap. An open offer is sent again when the player is ready.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { drawLot } from '../players/draws';
import { exchanges } from '../players/exchanges';
import { addHero, barracks, type Hero, heroOf, newHero, templates } from '../players/heroes';
import { removeHeroes } from '../players/removeHeroes';
import { pay } from '../players/rewards';
import { needFree, needRoom } from '../players/ties';
import { refuse, telling } from '../Refusal';
import { rowsOf } from '../tables';

/** Results of an exchange. */
const noHero = 1;
const noOffer = 2;
const noItems = 3;
const bagFull = 4;
const impossible = 7;
/**
 * Which code to refuse with for each tie that keeps a hero from being exchanged.
 */
const ties = { inLineUp: 5, locked: impossible, inCrystal: 11 };

const costs = [...rowsOf('mydb_yingxiongzhuanhuan_tbl').values()];

/** Another hero of the same camp and stars. */
function otherThan({ cardid }: Hero): number {
  const own = templates.get(cardid)!;
  const others = [...templates].filter(
    ([, row]) => row.阵营 === own.阵营 && row.星级 === own.星级 && row.英雄标识 !== own.英雄标识,
  );
  if (others.length === 0) refuse(impossible);
  // The same weight for each, so all candidates are equally likely.
  const [id] = drawLot(others, () => 1);
  return id;
}

function convert(player: Player, source: number): void {
  // One offer at a time: a second one would overwrite a hero that is paid for.
  if (exchanges.of(player)) refuse(impossible);
  const hero = heroOf(player, source, noHero);
  const own = templates.get(hero.cardid)!;
  const cost = costs.find((row) => row.阵营 === own.阵营 && row.星级 === own.星级);
  needFree(player, source, ties);
  const cardid = otherThan(hero);
  // Paid after the other checks, so that a refusal costs nothing. A missing price row refuses
  // before pay is called.
  pay(player, (cost ?? refuse(impossible)).消耗道具, noItems);
  exchanges.set(player, { source, cardid });
  player.send('3.103', 'pbExchangeHeroRet', { newcard: successorOf(hero, cardid) });
}

/** The new hero is trained as well as the old one, also on the way to the next star. */
function successorOf({ lev, insqua, task }: Hero, cardid: number): Hero {
  return { ...newHero(cardid, 0, lev, insqua), task };
}

function save(player: Player): void {
  const { source, cardid } = exchanges.of(player) ?? refuse(noOffer);
  const hero = heroOf(player, source, noHero);
  // Checked again, because the hero may have been put into a line-up, locked or placed in the
  // crystal since the offer was made.
  needFree(player, source, ties);
  needRoom(player, [hero], { bagFull, fatesFull: bagFull });
  // The price was taken by convert, so nothing is paid here. The offer goes once no check is left
  // that could refuse, and an earlier refusal keeps it for another try.
  exchanges.set(player, null);
  removeHeroes(player, [source]);
  addHero(player, successorOf(hero, cardid));
  player.send('3.103', 'pbExchangeHeroRet', { cardonlyiddel: source });
}

function sendOffer(player: Player, isfromcancel = false): void {
  const { source: srccardonlyid = 0, cardid = 0 } = exchanges.of(player) ?? {};
  // Without an offer the id is 0 and no hero is found, so newcard stays undefined and the client
  // learns that nothing is open.
  const hero = barracks.of(player).heroes.get(srccardonlyid);
  const newcard = hero && successorOf(hero, cardid);
  player.send('3.104', 'pbUnSavedExchangeHero', { srccardonlyid, newcard, isfromcancel });
}

/** Heroes who become others: the player sees the new one before the old one goes. */
export default new Feature()
  .onReady((player) => {
    if (exchanges.of(player)) sendOffer(player);
  })
  .on(
    '3.102',
    'pbExchangeHero',
    telling(
      (player, { cardonlyid, issave, iscancel }) => {
        if (issave) save(player);
        else if (iscancel) {
          // Nothing is paid back.
          exchanges.set(player, null);
          sendOffer(player, true);
        } else convert(player, cardonlyid);
      },
      (player, thecode) => player.send('3.103', 'pbExchangeHeroRet', { thecode }),
    ),
  );
