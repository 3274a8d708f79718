/*
 * Adds eleven kinds of summons to the shared map of draws while the module loads; the exported
 * feature itself is empty. Kinds 13 to 17 are wishes and 18 to 23 are the bound ones, and both go
 * through one draw function that differs only in the filter for its prizes. It checks, takes
 * payment, draws, and then gives.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { did } from '../players/deeds';
import { drawLot, draws, tellDrawn } from '../players/draws';
import { barracks } from '../players/heroes';
import { coinsOf, give, pay } from '../players/rewards';
import { vipOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';

/** Results of a summon. */
const fewVip = 8;
const fewItems = 10;
const heroesFull = 12;

const firstWish = 13;
const firstBound = 18;

/** Camps of the wishes; the last one is for two. */
const lastWish = 4;

/** Points that a wish brings for the star summons. */
const points = '701025_25';

const costs = [...rowsOf('mydb_lotterycontrol_tbl').values()];
const prizes = [...rowsOf('mydb_xzjiangliyulan_tbl').values()];
type Prize = (typeof prizes)[number];

/**
 * Camps 4 and 5 both become 4 here, so the last wish draws from two camps.
 */
const wish = (camp: number) => (prize: Prize) => Math.min(Number(prize.阵营), lastWish) === camp;

/**
 * Camps are not merged here, and only prizes of five stars count.
 */
const bound = (camp: number) => (prize: Prize) => Number(prize.阵营) === camp && prize.星级 === '5';

function draw(player: Player, kind: number, isMeant: (prize: Prize) => boolean): void {
  const row = costs.find((one) => Number(one.召唤类型) === kind)!;
  const { heroes, places } = barracks.of(player);
  if (vipOf(player) < Number(row.vip限制)) refuse(fewVip);
  // One place must be free before anything is paid.
  if (heroes.size >= places) refuse(heroesFull);
  // A row whose 道具消耗 is '0' is paid in coins by its 资源消耗, any other in items.
  pay(player, row.道具消耗 === '0' ? coinsOf(row.资源消耗!) : row.道具消耗!, fewItems);
  const { 道具ID: id, 道具数量: count } = drawLot(prizes.filter(isMeant), (one) =>
    Number(one.概率),
  );
  const goods = `${id}_${count}`;
  did(player, 'summons');
  tellDrawn(player, kind, [goods]);
  // Only kinds below 18 bring points; they are given along with the prize but were not told as
  // drawn.
  give(player, kind < firstBound ? `${goods}|${points}` : goods);
}

for (let camp = 0; camp <= lastWish; camp++) {
  draws.set(firstWish + camp, (player) => draw(player, firstWish + camp, wish(camp)));
}
for (let camp = 0; camp < 6; camp++) {
  draws.set(firstBound + camp, (player) => draw(player, firstBound + camp, bound(camp)));
}

/** Wishes for heroes of one camp; their requests come with those of all summons. */
export default new Feature();
