import { ownOf } from '../ownOf';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';
import { type Goods, goodsOf } from './rewards';
import { energy, mostEnergy, vipOf, wealthOf } from './wealth';

/** How far a player is in the adventure. */
interface Hunt {
  /** Where the party hunts, and the last stage whose boss is beaten. */
  stage: number;
  finished: number;
  /** Seconds: since when there are earnings, and from when the boss can be challenged. */
  since: number;
  bossFrom: number;
  /** For how long the party has hunted. */
  ticks: number;
  /** Rewards that have been taken. */
  steps: number[];
  gifts: number[];
}

const stages = rowsOf('mydb_maoxianfuben_tbl');
const previews = rowsOf('mydb_eleprize_tbl');
const vips = rowsOf('mydb_vipconfig_tbl');

const tick = constantOf(3);
const longest = constantOf(7);

const minute = 60;
const hour = 60 * minute;

/** The table says what a party brings from a hunt of two hours. */
const ticksOfPreview = (2 * hour) / tick;

/** The energy for deliveries, which nobody gathers without end. */
const meals = 701009;

/** What VIP levels add to experience and gold. */
const bonuses: { readonly [item: number]: keyof gameTables.mydb_vipconfig_tbl | undefined } = {
  701003: '时长累计经验加成',
  701001: '时长累计金币加成',
};

const firstStages = { new: 1, rich: stages.size };

export const hunts = new PlayerState<Hunt>(({ kind }) => {
  const stage = ownOf(firstStages, kind) ?? 8;
  const since = seconds() - (kind === 'new' ? 5 * minute : 8 * hour);
  return { stage, finished: stage - 1, since, bossFrom: since, ticks: 0, steps: [], gifts: [] };
});

/** How many quick battles the player has had. */
export const quickBattles = new PeriodState(daily, () => ({ free: 0, paid: 0 }));

export function stageOf(player: Player): gameTables.mydb_maoxianfuben_tbl {
  return stages.get(hunts.of(player).stage)!;
}

/** Seconds for which the party is to be paid. */
export function timeOf(player: Player): number {
  const bonus = Number(vips.get(vipOf(player))?.冒险额外累计时长 ?? 0);
  return Math.min(seconds() - hunts.of(player).since, longest + bonus);
}

/** What the party earns in a time on its stage. What is too little for a whole piece comes later. */
export function earn(player: Player, time: number): Goods {
  const hunt = hunts.of(player);
  const before = hunt.ticks;
  hunt.ticks += Math.floor(time / tick);
  const vip = vips.get(vipOf(player));
  const pairs = goodsOf(previews.get(Number(stageOf(player).奖励预览索引))!.奖励预览);
  const room = Math.max(0, mostEnergy - wealthOf(player, energy));
  const earned = pairs.map(({ itemid, itemcount: count }) => {
    const column = bonuses[itemid];
    const bonus = Number((column && vip?.[column]) ?? 0) / 10_000;
    const until = (ticks: number) => Math.floor((count * (1 + bonus) * ticks) / ticksOfPreview);
    const itemcount = until(hunt.ticks) - until(before);
    return { itemid, itemcount: itemid === meals ? Math.min(itemcount, room) : itemcount };
  });
  const found = earned.filter(({ itemcount }) => itemcount > 0);
  return found.map(({ itemid, itemcount }) => `${itemid}_${itemcount}`).join('|');
}

/** The gold that the party brings from so many minutes on its stage. */
export function goldIn(player: Player, minutes: number): number {
  const idle = 1 + Number(vips.get(vipOf(player))?.时长累计金币加成) / 10_000;
  const perMinute = Math.floor((minute / tick) * Number(stageOf(player).挂机金币结算) * idle);
  return minutes * perMinute;
}

/** The boss is beaten: the party moves on, and the next boss gathers its strength. */
export function moveOn(player: Player): void {
  const hunt = hunts.of(player);
  hunt.finished = hunt.stage;
  if (stages.has(hunt.stage + 1)) hunt.stage++;
  hunt.bossFrom = seconds() + Number(stageOf(player).开启挑战所需时间);
}
