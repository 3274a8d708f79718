import { ownOf } from '../ownOf';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { constantOf, rowsOf } from '../tables';
import { reached } from './deeds';
import { roleOf } from './roles';

/** Some of the values of a role, as the messages number them; the others are plain currencies. */
export const exp = 1;
export const gold = 3;
export const ingots = 5;
export const level = 6;
export const heroExp = 7;
const insight = 15;
export const runePoints = 19;
/** For the delivery of meals; a day begins with so much of it. */
export const energy = 23;
export const mostEnergy = constantOf(266);

type Values = { [type: number]: number | undefined };

const levels = rowsOf('mydb_exp_tbl');
export const highestLevel = Math.max(...levels.keys());
export const highestVip = Math.max(...rowsOf('mydb_vipconfig_tbl').keys());

/** The currencies by the items that stand for them in rewards and prices. */
export const currencies = new Map(
  [...rowsOf('mydb_ziyuanmeiju_tbl').values()].map((row) => [
    Number(row.对应物品),
    Number(row.VCT),
  ]),
);

/** What a role begins with: "new" accounts have next to nothing, "rich" ones plenty of all. */
function firstValues({ kind }: Player): Values {
  if (kind === 'new') return { [gold]: 1000, [heroExp]: 600, [energy]: mostEnergy };
  if (kind !== 'rich') {
    const some = { [heroExp]: 20_000, [insight]: 3000, [runePoints]: 120, [energy]: mostEnergy };
    return { [exp]: 40, [gold]: 128_000, [ingots]: 888, ...some };
  }
  const plenty = [...currencies.values()].map((type) => [type, 9_999_999]);
  return { ...Object.fromEntries(plenty), [exp]: 0, [runePoints]: 2600 };
}

const states = new PlayerState<{ values: Values; vip: number }>((player) => ({
  values: { ...firstValues(player), [level]: roleOf(player).nLevel },
  vip: ownOf({ new: 0, rich: highestVip }, player.kind) ?? 1,
}));

export function wealthOf(player: Player, type: number): number {
  return states.of(player).values[type] ?? 0;
}

export function vipOf(player: Player): number {
  return states.of(player).vip;
}

/** The experience that fills the role's level. */
export function expToRise(player: Player): number {
  return Number(levels.get(wealthOf(player, level))?.升级所需经验);
}

/** Changes one of the role's values and tells the client; experience raises the level. */
export function changeValue(player: Player, type: number, changed: number): void {
  setValue(player, type, wealthOf(player, type) + changed, changed);
  if (type === exp) rise(player);
  if (type !== level) return;
  roleOf(player).nLevel = wealthOf(player, level);
  reached(player, 'level', wealthOf(player, level));
}

export function changeVip(player: Player, dwVipLevel: number): void {
  states.of(player).vip = dwVipLevel;
  player.send('2.3', 'stVipLevelYB', { dwVipLevel });
}

function setValue(player: Player, type: number, finalValue: number, changed: number): void {
  states.of(player).values[type] = finalValue;
  player.send('2.2', 'stCretValueChange', { type, changed, finalValue });
}

/** Spends full experience on levels; on the highest one it is kept. */
function rise(player: Player): void {
  while (wealthOf(player, exp) >= expToRise(player) && levels.has(wealthOf(player, level) + 1)) {
    setValue(player, exp, wealthOf(player, exp) - expToRise(player), 0);
    changeValue(player, level, 1);
  }
}
