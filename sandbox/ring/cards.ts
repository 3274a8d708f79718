import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { drawLot } from '../players/draws';
import { type Goods, giveAndShow, goodsOf, inIngots, pay } from '../players/rewards';
import { refuse } from '../Refusal';
import { constantOf, rowsOf } from '../tables';

const refusals = { poor: 1, unknown: 2, turned: 3, otherSeries: 4 };

/** One of each kind lies under the cards. */
const kinds = [1, 2, 3];
const prizes = [...rowsOf('mydb_kflt_jiangpinku_tbl').values()];

/** What each card costs after the first one. */
const price: Goods = inIngots(constantOf(181));

const rolls = new PlayerState(() => ({ series: 0, state: 0, goods: [] as Goods[] }));

/** The free card is still to be chosen. */
export function mayChoose(player: Player): boolean {
  const { goods, state } = rolls.of(player);
  return goods.length > 0 && state === 0;
}

/** Lays out new cards. Whoever has left the last ones untouched gets the free one of them. */
export function dealCards(player: Player, series: number): void {
  if (mayChoose(player)) turnCard(player, 0, rolls.of(player).series);
  const left = [...kinds];
  const goods = kinds.map(() => {
    const kind = drawLot(left, () => 1);
    left.splice(left.indexOf(kind), 1);
    const rows = prizes.filter((row) => Number(row.奖品类型) === kind);
    return drawLot(rows, () => 1).奖品;
  });
  rolls.set(player, { series, state: 0, goods });
  sendCards(player);
}

export function sendCards(player: Player): void {
  const { series, state, goods } = rolls.of(player);
  player.send('31.13', 'pbLeiTaiRandomPrize', {
    fightid: series,
    state,
    prizeitems: goods.flatMap(goodsOf),
  });
}

export function turnCard(player: Player, card: number, series: number): void {
  const roll = rolls.of(player);
  const goods = roll.goods[card];
  if (series !== roll.series) refuse(refusals.otherSeries);
  if (!goods) refuse(refusals.unknown);
  if (roll.state & (1 << card)) refuse(refusals.turned);
  if (roll.state !== 0) pay(player, price, refusals.poor);
  roll.state |= 1 << card;
  giveAndShow(player, goods);
}
