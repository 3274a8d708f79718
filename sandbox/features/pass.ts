import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { purchaseListeners } from '../players/purchases';
import { giveAndShow } from '../players/rewards';
import { wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';

/** Results of requests for rewards. */
const success = 1;
const noData = 3;
const noPass = 4;
const lowScore = 5;
const takenBefore = 6;

/** The scores by their tracks: values of the role, and currencies. */
const scores: { readonly [track: number]: { value: number; coin: number } | undefined } = {
  1: { value: 24, coin: 18 },
  2: { value: 25, coin: 19 },
};

const rows = [...rowsOf('mydb_ZhanLing_tbl').values()];

/** Cycles last for thirty days, and the last one is followed by the first. */
const cycle = 30 * 86_400;
const cycles = Math.max(...rows.map((row) => Number(row.轮数)));

const tracks = new PlayerState(newTracks);

function newTracks() {
  const round = Math.floor(seconds() / cycle);
  return [1, 2].map((type) => ({
    type,
    step: (round % cycles) + 1,
    nawardlog: 0,
    nawardfreelog: 0,
    nresettime: (round + 1) * cycle,
    npay: 0,
  }));
}

/** Those of the present cycle. */
function tracksOf(player: Player) {
  const known = tracks.of(player);
  const over = known.some(({ nresettime }) => nresettime <= seconds());
  return over ? Object.assign(known, newTracks()) : known;
}

const scoreOf = (player: Player, track: number) => wealthOf(player, scores[track]!.value);

function sendTracks(player: Player): void {
  player.send('13.39', 'pbWarHornfos', { info: tracksOf(player) });
}

/** The free reward first, then those of the pass. */
function takeReward(player: Player, type: number, order: number): void {
  const track = tracksOf(player).find((one) => one.type === type) ?? refuse(noData);
  const wanted = { 战令类型: type, 轮数: track.step, 奖励排序: order };
  const row = rows.find((one) =>
    Object.entries(wanted).every(([column, value]) => Number(one[column]) === value),
  );
  if (!row) refuse(noData);
  if (scoreOf(player, type) < Number(row.领取条件值)) refuse(lowScore);
  const bit = 1 << order;
  const free = row.免费奖励 !== '0' && !(track.nawardfreelog & bit);
  if (!free && !track.npay) refuse(noPass);
  if (!free && track.nawardlog & bit) refuse(takenBefore);
  if (free) track.nawardfreelog |= bit;
  else track.nawardlog |= bit;
  player.result('13.38', success);
  sendTracks(player);
  giveAndShow(player, (free ? row.免费奖励 : row.付费奖励)!);
}

purchaseListeners.push((player, goods) => {
  const row = rows.find((one) => Number(one.充值类型id) === goods);
  const track = tracksOf(player).find(({ type }) => type === Number(row?.战令类型));
  if (!row || !track) return;
  track.npay = 1;
  sendTracks(player);
  giveAndShow(player, row.战令激活奖励!);
});

/** The season pass. */
export default new Feature()
  .onReady((player) => {
    const infos = [1, 2].map((track) => ({
      resid: scores[track]!.coin,
      value: scoreOf(player, track),
    }));
    player.send('13.40', 'pbNormalResources', { infos });
    sendTracks(player);
  })
  .on('13.38', 'pbGetWarHornPrize', (player, { type, order }) => takeReward(player, type, order));
