import { SummonType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/summon/SummonType';
import { openRuns } from '../events/calendar';
import { countForEvents } from '../events/tellEvents';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Moments } from '../time/Moments';
import { did } from './deeds';
import { drawLot, tellDrawn } from './draws';
import { barracks } from './heroes';
import { canPay, coinsOf, type Goods, give, pay, timesOf } from './rewards';

export const summonKinds: readonly number[] = [
  SummonType.INTEGRAL,
  SummonType.FRIENDSHIP,
  SummonType.BASE,
  SummonType.ADVANCE,
];

/** The client's page of the event with a summon of its own. */
export const heroTable = 14;

/** Results of a summon. */
const failed = 1;
const fewPoints = 5;
const fewIngots = 6;
const fewItems = 10;
const heroesFull = 12;

const hour = 3600;

/** After how many seconds a free summon returns, by kinds. */
const freeEvery: Record<number, number | undefined> = {
  [SummonType.BASE]: 4 * hour,
  [SummonType.ADVANCE]: 24 * hour,
  [SummonType.CARD_TABLE]: 24 * hour,
};

/** When a free summon returns. */
export const freeMoments = new Moments();

/** Integral points that a summon brings. */
const pointsOf: Record<number, number | undefined> = {
  [SummonType.FRIENDSHIP]: 2,
  [SummonType.BASE]: 4,
  [SummonType.ADVANCE]: 20,
};

/** The client sets a free summon off by its own clock, which may be a little ahead. */
const clockSlack = 3;

const best = 5;
const rows = [...rowsOf('mydb_lotterycontrol_tbl').values()];
const prizes = [...rowsOf('mydb_zhjiangliyulan_tbl').values()];
type Prize = (typeof prizes)[number];

const rateOf = (prize: Prize) => Number(prize.概率);
const isBest = (prize: Prize) => Number(prize.星级) === best;

const featuredRow = rows.find((row) => Number(row.召唤类型) === SummonType.CARD_TABLE)!;

/** The heroes of the event, by the kinds of the request with which the player prefers one of them. */
export const featuredHeroes: ReadonlyMap<number, string> = new Map(
  rows
    .filter((row) => SummonType.CARD_TABLES.includes(Number(row.召唤类型)))
    .map((row) => [Number(row.召唤类型), row.保底英雄]),
);
const isFeatured = ({ 道具ID: hero }: Prize) => [...featuredHeroes.values()].includes(hero);

/** What a summon brings for certain after so many without it. */
const guarantees: Record<number, { after: number; brings(prize: Prize): boolean } | undefined> = {
  [SummonType.ADVANCE]: { after: constantOf(132), brings: isBest },
  [SummonType.CARD_TABLE]: {
    after: Number(featuredRow.重置次数),
    brings: isFeatured,
  },
};

/** The constants with the price of ten at once. */
const tenAtOnce: Record<number, number | undefined> = { [SummonType.CARD_TABLE]: 307 };
const usualTen = 79;

interface Progress {
  /** The second from which on a free summon waits. */
  free: number;
  total: number;
  /** Since the last one that was certain to come some time. */
  since: number;
}

const states = new PlayerState(() => ({
  points: 0,
  kinds: new Map(
    [...summonKinds, SummonType.CARD_TABLE].map((kind): [number, Progress] => [
      kind,
      newProgress(),
    ]),
  ),
}));

function newProgress(): Progress {
  return { free: 0, total: 0, since: 0 };
}

/** Whether a single summon of the kind costs nothing now. */
export const hasFreeSummon = (player: Player, kind: number) =>
  states.of(player).kinds.get(kind)!.free <= seconds();

/** How many summons of the running event the player has made. */
export function featuredSummons(player: Player): number {
  return Math.max(0, ...openRuns(player, { kind: heroTable }).map(({ counted }) => counted));
}

export function sendSummons(player: Player): void {
  const { points, kinds } = states.of(player);
  const now = seconds();
  player.send('3.64', 'pbChoukaData', {
    choukajifen: points,
    oaupchoukatimes: featuredSummons(player),
    infos: [...kinds].map(([choukatype, { free, total, since }]) => ({
      choukatype,
      freetimesused: free > now ? 1 : 0,
      totalins: total,
      instime: since,
      nextresettime: free,
    })),
  });
}

/**
 * Takes the price of one summon or of ten, draws, and tells the client what has come. Of the heroes of an event
 * nobody comes but the `preferred` one.
 */
export function summon(player: Player, kind: number, countType: number, preferred?: string): void {
  const count = countType === 1 ? 10 : 1;
  const { heroes, places } = barracks.of(player);
  if (countType < 0 || countType > 1 || (kind === SummonType.INTEGRAL && count > 1)) refuse(failed);
  if (heroes.size + count > places) refuse(heroesFull);
  payFor(player, kind, count);
  const goods = Array.from({ length: count }, () => drawPrize(player, kind, preferred));
  states.of(player).points += count * (pointsOf[kind] ?? 0);
  did(player, 'summons', count);
  tellDrawn(player, kind, goods);
  for (const one of goods) give(player, one);
  if (kind === SummonType.CARD_TABLE) countForEvents(player, heroTable, count);
  sendSummons(player);
}

function payFor(player: Player, kind: number, count: number): void {
  const state = states.of(player);
  const row = rows.find((one) => Number(one.召唤类型) === kind)!;
  const progress = state.kinds.get(kind)!;
  const wait = freeEvery[kind];
  if (kind === SummonType.INTEGRAL) {
    const price = Number(row.资源消耗.split('_')[1]);
    if (state.points < price) refuse(fewPoints);
    state.points -= price;
  } else if (wait && count === 1 && progress.free <= seconds() + clockSlack) {
    progress.free = seconds() + wait;
    freeMoments.add(progress.free);
  } else {
    pay(player, priceOf(player, row, kind, count), row.资源消耗 === '0' ? fewItems : fewIngots);
  }
}

/** Tokens while there are enough of them, else money; ten at once have a price of their own. */
function priceOf(player: Player, row: (typeof rows)[number], kind: number, count: number): Goods {
  const tokens = timesOf(row.道具消耗, count);
  const money = row.资源消耗;
  if (money === '0' || (tokens && canPay(player, tokens))) return tokens;
  if (count === 1 || kind === SummonType.FRIENDSHIP) return timesOf(coinsOf(money), count);
  return coinsOf(`${money.split('_')[0]}_${constantOf(tenAtOnce[kind] ?? usualTen)}`);
}

function drawPrize(player: Player, kind: number, preferred?: string): Goods {
  const progress = states.of(player).kinds.get(kind)!;
  const { after = 0, brings = isBest } = guarantees[kind] ?? {};
  const sure = after > 0 && progress.since + 1 >= after;
  const all = prizes.filter((one) => Number(one.抽卡类型) === kind && (!sure || brings(one)));
  const prize = drawLot(all, rateOf);
  progress.total++;
  progress.since = brings(prize) ? 0 : progress.since + 1;
  const id = preferred && isFeatured(prize) ? preferred : prize.道具ID;
  return `${id}_${prize.道具数量}`;
}
