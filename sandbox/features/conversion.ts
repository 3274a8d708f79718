import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { isInCrystal } from '../players/crystal';
import { drawLot } from '../players/draws';
import { addHeroes, type Hero, heroOf, newHero, templates } from '../players/heroes';
import { standing } from '../players/lineUps';
import { removeHeroes } from '../players/removeHeroes';
import { pay } from '../players/rewards';
import { refuse, telling } from '../Refusal';
import { rowsOf } from '../tables';

/** Results of an exchange. */
const noHero = 1;
const noOffer = 2;
const noItems = 3;
const fighting = 5;
const inCrystal = 11;
const impossible = 7;

const costs = [...rowsOf('mydb_yingxiongzhuanhuan_tbl').values()];

interface Offer {
  source: number;
  hero: Hero;
}

const offers = new PlayerState<Offer | null>(() => null);

/** Another hero of the same camp and stars. */
function otherThan({ cardid, lev }: Hero): Hero {
  const own = templates.get(cardid)!;
  const others = [...templates].filter(
    ([, row]) => row.阵营 === own.阵营 && row.星级 === own.星级 && row.英雄标识 !== own.英雄标识,
  );
  if (others.length === 0) refuse(impossible);
  const [id] = drawLot(others, () => 1);
  return newHero(id, 0, lev);
}

function convert(player: Player, onlyid: number): void {
  if (offers.of(player)) refuse(impossible);
  const hero = heroOf(player, onlyid, noHero);
  const own = templates.get(hero.cardid)!;
  const cost = costs.find((row) => row.阵营 === own.阵营 && row.星级 === own.星级);
  if (standing(player).includes(onlyid)) refuse(fighting);
  if (isInCrystal(player, onlyid)) refuse(inCrystal);
  const offered = otherThan(hero);
  pay(player, (cost ?? refuse(impossible)).消耗道具!, noItems);
  offers.set(player, { source: onlyid, hero: offered });
  player.send('3.103', 'pbExchangeHeroRet', { newcard: offered });
}

/** The new hero takes the level of the old one, who goes. */
function save(player: Player): void {
  const { source, hero } = offers.of(player) ?? refuse(noOffer);
  heroOf(player, source, noHero);
  offers.set(player, null);
  removeHeroes(player, [source]);
  addHeroes(player, hero.cardid, 1, hero.lev);
  player.send('3.103', 'pbExchangeHeroRet', { cardonlyiddel: source });
}

function sendOffer(player: Player, isfromcancel = false): void {
  const { source = 0, hero } = offers.of(player) ?? {};
  player.send('3.104', 'pbUnSavedExchangeHero', {
    srccardonlyid: source,
    newcard: hero,
    isfromcancel,
  });
}

/** Heroes who become others: the player sees the new one before the old one goes. */
export default new Feature()
  .onReady((player) => {
    if (offers.of(player)) sendOffer(player);
  })
  .on(
    '3.102',
    'pbExchangeHero',
    telling(
      (player, { cardonlyid, issave, iscancel }) => {
        if (issave) save(player);
        else if (iscancel) {
          offers.set(player, null);
          sendOffer(player, true);
        } else convert(player, cardonlyid);
      },
      (player, thecode) => player.send('3.103', 'pbExchangeHeroRet', { thecode }),
    ),
  );
