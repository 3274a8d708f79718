/*
 * Tells the client how many event coins a player owns, as soon as the player is ready; the page
 * itself has no entry to claim.
 */
import { coin, coinPage, findingOf } from '../events/coins';
import { eventFeature } from '../events/eventKinds';
import type { Player } from '../Player';
import { wealthOf } from '../players/wealth';
import { rowsOf } from '../tables';

/**
 * Looked up once while loading, so the table must have a row for the coin.
 */
const wealthType = Number(rowsOf('mydb_ziyuanmeiju_tbl').get(coin)!.VCT);

const sendCoins = (player: Player) =>
  player.send('13.40', 'pbNormalResources', {
    infos: [{ resid: coin, value: wealthOf(player, wealthType) }],
  });

/** Coins that the adventure brings for some days. */
export default eventFeature(coinPage, {
  isReady: () => false,
  more: (_player, run) => findingOf(run).period,
}).onReady(sendCoins);
