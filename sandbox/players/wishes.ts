import { SummonType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/summon/SummonType';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { did } from './deeds';
import { drawLot, tellDrawn } from './draws';
import { barracks } from './heroes';
import { coinsOf, give, pay } from './rewards';
import { vipOf } from './wealth';

/** Results of a summon. */
const results = { fewVip: 8, fewItems: 10, heroesFull: 12 };

/** The last camp of the wishes is for two. */
const lastWish = 4;

/** Points that a wish brings for the star summons. */
const points = '701015_25';

const costs = [...rowsOf('mydb_lotterycontrol_tbl').values()];
const prizes = [...rowsOf('mydb_xzjiangliyulan_tbl').values()];
type Prize = (typeof prizes)[number];

const wish = (camp: number) => (prize: Prize) => Math.min(Number(prize.阵营), lastWish) === camp;

const bound = (camp: number) => (prize: Prize) => Number(prize.阵营) === camp && prize.星级 === '5';

function draw(player: Player, kind: number, isMeant: (prize: Prize) => boolean): void {
  const row = costs.find((one) => Number(one.召唤类型) === kind)!;
  const { heroes, places } = barracks.of(player);
  if (vipOf(player) < Number(row.vip限制)) refuse(results.fewVip);
  if (heroes.size >= places) refuse(results.heroesFull);
  pay(player, row.道具消耗 === '0' ? coinsOf(row.资源消耗) : row.道具消耗, results.fewItems);
  const { 道具ID: id, 道具数量: count } = drawLot(prizes.filter(isMeant), (one) =>
    Number(one.概率),
  );
  const goods = `${id}_${count}`;
  did(player, 'summons');
  tellDrawn(player, kind, [goods]);
  give(player, kind < SummonType.BOUND_FIRE ? `${goods}|${points}` : goods);
}

/** Wishes for heroes of one camp, by the kinds of the request. */
export const wishes = new Map([
  ...[0, 1, 2, 3, lastWish].map((camp) => wishOf(SummonType.WISH_FIRE + camp, wish(camp))),
  ...[0, 1, 2, 3, 4, 5].map((camp) => wishOf(SummonType.BOUND_FIRE + camp, bound(camp))),
]);

function wishOf(kind: number, isMeant: (prize: Prize) => boolean) {
  return [kind, (player: Player) => draw(player, kind, isMeant)] as const;
}
