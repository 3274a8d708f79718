import { Feature } from '../Feature';
import type { Player } from '../Player';
import { placeOf } from '../players/ladderPlaces';
import { hasOpened } from '../players/openings';
import { coinsOf, give, goodsOf, pay, timesOf } from '../players/rewards';
import { hasSkin } from '../players/skins';
import { vipOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { Limit } from '../time/Limit';
import { daily, forever, monthly, weekly } from '../time/periods';

/** Results of purchases. */
const unknown = 1;
const noneLeft = 2;
const tooPoor = 3;
const tooMany = 5;
const locked = 6;
const lowVip = 9;
const tooFewItems = 10;
const lowRank = 11;

/** What is missing of some currencies has a result of its own. */
const lacking: { readonly [coin: string]: number | undefined } = { 1: 8, 2: 7 };

/** The worst places on the ladder that may buy what bears its marks. */
const ladderPlaces = [250, 100, 10];

/** Results of resets. */
const neverReset = 1;
const resetTooDear = 2;
const nothingToReset = 4;

const items = rowsOf('mydb_item_base_tbl_utf8');
const rows = rowsOf('mydb_ShopMall_tbl');

/** By the kinds of the table. */
const limits = [forever, daily, weekly, monthly].map((period) => new Limit(period));

type Row = gameTables.mydb_ShopMall_tbl;

const isLimited = (row: Row) => Number(row.限购次数) > 0;
const limitOf = (row: Row) => limits[Number(row.重置类型)] ?? limits[0]!;

/** How much of its limit is gone: all of it for a skin that the player has. */
function usedOf(player: Player, id: number): number {
  const row = rows.get(id)!;
  const skin = Number(items.get(Number(row.物品))!.激活时装);
  return hasSkin(player, skin) ? Number(row.限购次数) : limitOf(row).used(player, id);
}

function sendBought(player: Player): void {
  const all = [...rows.keys()].map((id) => ({ nGoodsID: id, nGottedNum: usedOf(player, id) }));
  const info = all.filter(({ nGottedNum }) => nGottedNum > 0);
  player.send('4.20', 'stShoppingHistoryInfo', { info });
}

function buy(player: Player, { dwGoodsID: id, nCount }: netData.stMallBuyItem): void {
  const row = rows.get(id) ?? refuse(unknown);
  const most = Number(row.单次购买最大数量) || Number.POSITIVE_INFINITY;
  const allowed = Number(row.限购次数) || Number.POSITIVE_INFINITY;
  if (nCount < 1 || nCount > most) refuse(tooMany);
  if (!isOpen(player, row)) refuse(locked);
  if (vipOf(player) < Number(row.vip特权商品)) refuse(lowVip);
  if (!isHighEnough(player, row)) refuse(lowRank);
  const limit = limitOf(row);
  if (usedOf(player, id) + nCount > allowed) refuse(noneLeft);
  payFor(player, row, nCount);
  limit.use(player, allowed, noneLeft, { what: id, times: nCount });
  give(player, timesOf(`${row.物品}_${row.单次购买获得物品数量}`, nCount));
  player.result('4.18', 0, { parm1: id, parm2: limit.used(player, id) });
}

function isOpen(player: Player, { 功能id: id }: Row): boolean {
  return !Number(id) || hasOpened(player, Number(id));
}

function isHighEnough(player: Player, { 天梯场次限定: mark }: Row): boolean {
  const worst = ladderPlaces[Number(mark)];
  const place = placeOf(player);
  return worst === undefined || (place >= 0 && place < worst);
}

function payFor(player: Player, row: Row, times: number): void {
  const { 兑换所需道具及数量: items = '', 货币类型: coin = '' } = row;
  if (goodsOf(items).length > 0) pay(player, timesOf(items, times), tooFewItems);
  else pay(player, timesOf(coinsOf(`${coin}_${row.物品价格}`), times), lacking[coin] ?? tooPoor);
}

/** The first goods of a shop say whether it can be reset, and for how much. */
function reset(player: Player, { shoptype }: netData.pbResetMallLimit): void {
  const own = [...rows].filter(([, row]) => Number(row['商店类型|btShopType']) === shoptype);
  const [, first] = own[0] ?? refuse(neverReset);
  if (first.是否可手动重置 === '0') refuse(neverReset);
  const bought = own.filter(([id, row]) => isLimited(row) && limitOf(row).used(player, id) > 0);
  if (bought.length === 0) refuse(nothingToReset);
  pay(player, coinsOf(first.手动重置消耗), resetTooDear);
  for (const [id, row] of bought) limitOf(row).forget(player, id);
  player.result('4.17', 0, { parm1: shoptype, erritems: bought.map(([id]) => id) });
}

/** The main shop. */
export default new Feature()
  .onReady(sendBought)
  .onNext(daily, ({ online }) => online.forEach(sendBought))
  .on('4.19', 'stMallBuyItem', buy, '4.18')
  .on('4.17', 'pbResetMallLimit', reset);
