import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { Price } from '../price/Price';
import { CoinType } from '../shop/CoinType';

/** A way to donate: what it costs, and what the member and the clan get. */
export interface Gift {
  kind: number;
  price: Price;
  contribution: number;
  funds: number;
}

/** The ways in a row of the clan's level: "kind-cost|contribution|funds", with ";" between them. */
export function giftsIn(cell: string): Gift[] {
  const ways = cell.split(';').filter((text) => text.includes('-'));
  return ways.map((text) => {
    const [kind = '', values] = text.split('-');
    const [cost = 0, contribution = 0, funds = 0] = StrTools.splitAsInt(values, '|');
    const coin = Number(kind) === CoinType.GOLD ? CoinType.GOLD : CoinType.YB;
    return { kind: Number(kind), price: Price.coin(coin, cost), contribution, funds };
  });
}
