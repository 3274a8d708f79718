import { Feature } from '../Feature';
import type { Player } from '../Player';
import { heroOf, templates } from '../players/heroes';
import { removeHeroes } from '../players/removeHeroes';
import { coinsOf, give, sumOf } from '../players/rewards';
import { needFree, needRoom } from '../players/ties';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';

const results = { given: 1, noHero: 2, impossible: 5, fatesFull: 6, bagFull: 7 };
const ties = { inLineUp: 4, locked: 5, exchanged: 5, inCrystal: 9 };

/** What heroes give back, by their stars. */
const rewards = new Map(
  [...rowsOf('mydb_yingxiongxianji_tbl').values()].map((row) => [row.英雄星级, row]),
);

/** The client opens the window of things got: it sends a request for each hero. */
function sacrifice(player: Player, { cardonlyid }: netData.pbSacrificeHero): void {
  const hero = heroOf(player, cardonlyid, results.noHero);
  const reward = rewards.get(templates.get(hero.cardid)!.星级) ?? refuse(results.impossible);
  needFree(player, cardonlyid, ties);
  needRoom(player, [hero], results);
  removeHeroes(player, [cardonlyid]);
  give(player, sumOf(coinsOf(reward.奖励1), reward.奖励2));
  player.result('3.79', results.given);
}

/** Heroes are given back for items. */
export default new Feature().on('3.79', 'pbSacrificeHero', sacrifice);
