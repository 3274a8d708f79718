import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';
import type { Goods } from './rewards';
import { vipOf } from './wealth';

/** How far a player is in the adventure. */
interface Hunt {
  /** Where the party hunts, and the last stage whose boss is beaten. */
  stage: number;
  finished: number;
  /** Seconds: since when there are earnings, and from when the boss can be challenged. */
  since: number;
  bossFrom: number;
  /** Rewards that have been taken. */
  steps: number[];
  gifts: number[];
}

const stages = rowsOf('mydb_maoxianfuben_tbl');
const previews = rowsOf('mydb_eleprize_tbl');
const vips = rowsOf('mydb_vipconfig_tbl');

const tick = constantOf(3);
const longest = constantOf(7);

/** Ticks from one found item to the next. */
const ticksPerFind = 60;
const minute = 60;
const hour = 60 * minute;

const firstStages: { readonly [kind: string]: number | undefined } = { new: 1, rich: 18 };

export const hunts = new PlayerState<Hunt>(({ kind }) => {
  const stage = firstStages[kind] ?? 8;
  const since = seconds() - (kind === 'new' ? 5 * minute : 8 * hour);
  return { stage, finished: stage - 1, since, bossFrom: since, steps: [], gifts: [] };
});

/** How many quick battles the player has had. */
export const quickBattles = new PeriodState(daily, () => ({ free: 0, paid: 0 }));

export function stageOf(player: Player): Record<string, string> {
  return stages.get(hunts.of(player).stage)!;
}

/** Seconds for which the party is to be paid. */
export function timeOf(player: Player): number {
  const bonus = Number(vips.get(vipOf(player))?.冒险额外累计时长 ?? 0);
  return Math.min(seconds() - hunts.of(player).since, longest + bonus);
}

/** What the party earns in a time on its stage. */
export function earningsOf(player: Player, time: number): Goods {
  const stage = stageOf(player);
  const ticks = Math.floor(time / tick);
  const vip = vips.get(vipOf(player));
  const extra = (column: string) => 1 + Number(vip?.[column] ?? 0) / 10_000;
  const finds = previews.get(Number(stage.奖励预览索引))!.奖励预览!.split('|').slice(-2);
  const earned = [
    [701003, Number(stage.挂机经验结算) * extra('时长累计经验加成')],
    [701001, Number(stage.挂机金币结算) * extra('时长累计金币加成')],
    [701013, Number(stage.挂机英雄经验结算)],
    [701009, Number(stage.挂机精力结算)],
    [701012, Number(stage.挂机阅历结算)],
    [701011, Number(stage.挂机阅历结算)],
  ] as const;
  const amounts = earned.map(([item, rate]) => `${item}_${Math.floor(rate * ticks)}`);
  const found = finds.map((find, index) => {
    const count = Math.floor(ticks / ticksPerFind + index / finds.length);
    return `${Number.parseInt(find, 10)}_${count}`;
  });
  return [...amounts, ...found].filter((pair) => !pair.endsWith('_0')).join('|');
}

/** The boss is beaten: the party moves on, and the next boss gathers its strength. */
export function moveOn(player: Player): void {
  const hunt = hunts.of(player);
  hunt.finished = hunt.stage;
  if (stages.has(hunt.stage + 1)) hunt.stage++;
  hunt.bossFrom = seconds() + Number(stageOf(player).开启挑战所需时间);
}
