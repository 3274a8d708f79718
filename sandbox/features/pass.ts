import { Feature } from '../Feature';
import type { Player } from '../Player';
import { type Goods, giveAndShow, sumOf } from '../players/rewards';
import { sales } from '../players/sales';
import { sendUntaken } from '../players/untaken';
import { changeValue, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { ServerState } from '../ServerState';
import { rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { openedAt } from '../time/opening';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';
import { day } from '../time/zone';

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

/**
 * There is another pass every thirty days since the server has opened, so that its first players have
 * time enough; after the last one comes the first again.
 */
const cycles = new ServerState((server) => new Cycle([30 * day], openedAt(server)));
const passes = Math.max(...rows.map((row) => Number(row.轮数)));

const cycleOf = ({ server }: Player) => cycles.of(server);
const stepOf = (player: Player) => (cycleOf(player).number % passes) + 1;

const tracks = new PeriodState(cycleOf, (player) =>
  [1, 2].map((type) => ({
    type,
    step: stepOf(player),
    nawardlog: 0,
    nawardfreelog: 0,
    nresettime: cycleOf(player).ends,
    npay: 0,
  })),
);

const scoreOf = (player: Player, track: number) => wealthOf(player, scores[track]!.value);

function sendTracks(player: Player): void {
  player.send('13.39', 'pbWarHornfos', { info: tracks.of(player) });
}

/** The scores count for one cycle only. */
function beginCycle(player: Player): void {
  if (cycleOf(player).begins !== daily.begins) return;
  for (const track of [1, 2]) changeValue(player, scores[track]!.value, -scoreOf(player, track));
  sendTracks(player);
}

/** What the scores have reached when the cycle ends, without the rewards of a pass that nobody has bought. */
function untakenOf(player: Player): Goods {
  if (cycleOf(player).ends !== daily.ends) return '';
  const goods = tracks.of(player).flatMap(({ type, step, npay, nawardlog, nawardfreelog }) =>
    rows
      .filter((row) => Number(row.战令类型) === type && Number(row.轮数) === step)
      .filter((row) => scoreOf(player, type) >= Number(row.领取条件值))
      .flatMap((row) => {
        const bit = 1 << Number(row.奖励排序);
        const free = nawardfreelog & bit ? '' : row.免费奖励;
        return [free, !npay || nawardlog & bit ? '' : row.付费奖励];
      }),
  );
  return sumOf(...goods);
}

/** The free reward first, then those of the pass. */
function takeReward(player: Player, type: number, order: number): void {
  const track = tracks.of(player).find((one) => one.type === type) ?? refuse(noData);
  const row = rows.find(
    (one) =>
      Number(one.战令类型) === type &&
      Number(one.轮数) === track.step &&
      Number(one.奖励排序) === order,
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

/** The goods are the same in every cycle, and pay for the one that runs. */
for (const id of new Set(rows.map((row) => Number(row.充值类型id)))) {
  sales.give({ id }, (player) => {
    const row = rows.find(
      (one) => Number(one.充值类型id) === id && Number(one.轮数) === stepOf(player),
    )!;
    const track = tracks.of(player).find(({ type }) => type === Number(row.战令类型))!;
    if (track.npay) refuse(takenBefore);
    track.npay = 1;
    sendTracks(player);
    giveAndShow(player, row.战令激活奖励);
  });
}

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
  .onEnd(daily, sendUntaken('战令', untakenOf))
  .onNext(daily, ({ players }) => players.forEach(beginCycle))
  .on('13.38', 'pbGetWarHornPrize', (player, { type, order }) => takeReward(player, type, order));
