/*
 * Pays a reward in ingots, once per hero, for heroes the player has met. The function take returns
 * a code instead of refusing, so success and failure are both answered with '3.128'. The log of
 * met heroes goes out when a player is ready.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { barracks } from '../players/heroes';
import { giveAndShow, inIngots } from '../players/rewards';
import { rowsOf } from '../tables';

/** Results of taking a reward. */
const done = 0;
const notMet = 1;
const takenAlready = 2;

const rows = rowsOf('mydb_HeroMap_tbl');

/** Template ids of the heroes whose reward was taken. */
const rewarded = new PlayerState<Set<number>>(() => new Set());

function take(player: Player, heroId: number): number {
  const taken = rewarded.of(player);
  const reward = Number(rows.get(heroId)?.奖励元宝 ?? 0);
  // A hero without a row or with a reward of 0 gives notMet, even when met.
  if (!barracks.of(player).met.has(heroId) || !reward) return notMet;
  if (taken.has(heroId)) return takenAlready;
  taken.add(heroId);
  giveAndShow(player, inIngots(reward));
  return done;
}

/** The encyclopedia of heroes. */
export default new Feature()
  .onReady((player) => {
    const taken = rewarded.of(player);
    const log = [...barracks.of(player).met].map((itemid) => {
      // The count is 1 for a reward taken and 0 for one still open.
      return { itemid, itemcount: Number(taken.has(itemid)) };
    });
    player.send('3.127', 'stSyncHeroTujianLog', { log });
  })
  .on('3.128', 'stQueryGetHeroTujianPrize', (player, { heroId }) => {
    const retcode = take(player, heroId);
    player.send('3.128', 'stQueryGetHeroTujianPrize', { retcode, heroId });
  });
