import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { personOf, valuedBy } from '../players/people';
import { rankings } from '../players/rankings';
import { giveAndShow } from '../players/rewards';
import type { Draft } from '../protocol/Draft';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';

const [claim, firstOfAll, allOfOne] = [0, 1, 2];

/** Results of a claim. */
const takenAlready = 1;
const notReached = 2;
const unknown = 3;

const longest = 50;
const hour = 3600;
const goals = rowsOf('mydb_paihangbangchengjiu_tbl');

/** The ranking by whose value the goals of each kind are reached. */
const rankingOf = [6, 1000, 999, 2, 1, 8, 7, 9, 10, 11, 12];

interface Achiever {
  player: Player;
  time: number;
}

/** Who has reached each goal, in that order. */
const achievers = new ServerState(() => new Map<number, Achiever[]>());

const taken = new PlayerState(() => new Set<number>());

/** Notes whoever has come as far since the last time. */
function update(server: Sandbox): Map<number, Achiever[]> {
  const known = achievers.of(server);
  for (const [type, kind] of rankingOf.entries()) {
    const value = rankings.get(kind);
    if (!value) continue;
    const ranked = valuedBy(server, value);
    for (const [id, row] of goals) {
      if (Number(row.成就类型) !== type) continue;
      const there = ranked.filter((one) => one.value >= Number(row.达成条件));
      const players = there.map(({ player }) => player);
      known.set(id, joined(known.get(id), players));
    }
  }
  return known;
}

/** Those who were there before anybody asked have come one after the other, the best one first. */
function joined(before: Achiever[] | undefined, there: Player[]): Achiever[] {
  const late = there.filter((one) => !before?.some(({ player }) => player === one));
  const now = seconds();
  const began = before ? now : now - late.length * hour;
  const step = before ? 0 : hour;
  return [
    ...(before ?? []),
    ...late.map((player, index) => ({ player, time: began + index * step })),
  ];
}

function infoOf({ player, time }: Achiever): Draft<netData.pbChartAchPlayerInfo> {
  const { id, name, level, head } = personOf(player);
  return { playeronlyid: id, playername: name, playerlevel: level, headid: head, timetick: time };
}

function sendFirst(player: Player): void {
  const infos = [...update(player.server)].flatMap(([chartachindex, [first]]) =>
    first ? { chartachindex, playerinfo: infoOf(first) } : [],
  );
  player.send('28.2', 'pbChartAchSimpleInfo', { infos });
}

/** Everybody gets the reward once somebody has reached the goal. */
function take(player: Player, id: number): void {
  const parameters = { parm1: claim, parm2: id };
  const row = goals.get(id) ?? refuse(unknown, parameters);
  const own = taken.of(player);
  if (own.has(id)) refuse(takenAlready, parameters);
  if (!update(player.server).get(id)?.length) refuse(notReached, parameters);
  own.add(id);
  player.result('28.1', 0, parameters);
  giveAndShow(player, row.达成奖励);
}

/** The goals that the server reaches together, and who was the first. */
export default new Feature()
  .onReady((player) => {
    player.send('28.7', 'pbChartAchPrizeLog', { prizegetlog: [...taken.of(player)] });
  })
  .on('28.1', 'pbChartAchQueryOpt', (player, { opttype, chartachindex }) => {
    if (opttype === claim) take(player, chartachindex);
    if (opttype === firstOfAll) sendFirst(player);
    if (opttype !== allOfOne) return;
    const all = update(player.server).get(chartachindex) ?? [];
    const playerinfos = all.slice(0, longest).map(infoOf);
    player.send('28.3', 'pbChartAchSingleDetail', { chartachindex, playerinfos });
  });
