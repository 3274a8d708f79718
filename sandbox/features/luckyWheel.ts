/*
 * Runs two wheels for each player, on which prizes are drawn for a price while luck grows towards
 * boxes. A request is checked for its wheel, goes on to refresh, draw or takeBox, and ends with
 * the wheel's new state being sent; a refusal on the way ends it before that. Wheels belong to a
 * player, while the logs of winnings are shared by the server and go to everybody present after a
 * draw.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { drawLot } from '../players/draws';
import { personOf } from '../players/people';
import { residents } from '../players/residents';
import { type Goods, give, goodsOf, inIngots, pay } from '../players/rewards';
import { level, vipOf, wealthOf } from '../players/wealth';
import { refuse, telling } from '../Refusal';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';

/** Results of requests. */
const noWheel = 3;
const noMoney = 4;
const noItems = 6;
const noLuck = 7;
const takenAlready = 8;
const other = 10;

/** What can be asked for. */
const refreshing = 0;
const drawing = 1;

const types = [0, 1];
const many = 15;
const freeEvery = 8 * 3600;

/** What a draw adds to the currency of the wheels' shop, whatever it wins. */
const pointsOf = [10, 30];

const costs = [...rowsOf('mydb_zhuanpanwupin_tbl').values()];
const rates = [...rowsOf('mydb_zhuanpanjiangliyulan_tbl').values()];
const boxes = rowsOf('mydb_zhuanpanjifen_tbl');

interface Wheel {
  luck: number;
  /** Bits of the boxes that were taken. */
  taken: number;
  /** The second of the next free refresh. */
  free: number;
  /** The prizes in their places. */
  places: Goods[];
}

const wheels = new PlayerState((player) => types.map((type) => newWheel(player, type)));

function newWheel(player: Player, type: number): Wheel {
  return { luck: 0, taken: 0, free: 0, places: fillPlaces(player, type) };
}

/** The row for the player's level. */
function costOf(player: Player, type: number) {
  const own = costs.filter((row) => Number(row.类型) === type);
  // The rows of a wheel must stand in rising order of level, as the first that reaches the
  // player's level is taken. With rows for 50 and 100, level 60 gets the row for 100, and above
  // 100 the last row serves.
  return own.find((row) => Number(row.等级) >= wealthOf(player, level)) ?? own.at(-1)!;
}

/** Every place has goods of one kind, of which a refresh takes others. */
function fillPlaces(player: Player, type: number): Goods[] {
  // Semicolons part the places, and bars the goods that can fill one: 'a|b;c|d' makes two places
  // with two choices each. The weight is 1 for all choices, so none is favoured.
  const kinds = costOf(player, type).道具.split(';');
  return kinds.map((goods) => drawLot(goods.split('|'), () => 1));
}

interface Log {
  name: string;
  itemid: number;
  timelog: number;
}

const longest = 20;

/** What has been won on each wheel, the latest last; people of the town have drawn before. */
const logs = new ServerState((server): Log[][] =>
  types.map((type) =>
    residents
      .of(server)
      .slice(type * 8, type * 8 + 8)
      .map((player, index) => {
        const [prize] = goodsOf(drawPrize(player, type));
        const timelog = seconds() - 3600 * (8 - index);
        return { name: personOf(player).name, itemid: prize!.itemid, timelog };
      }),
  ),
);

function drawPrize(player: Player, type: number): Goods {
  const { places } = wheels.of(player)[type]!;
  const own = rates.filter((row) => Number(row.类型) === type);
  // Places have no chances of their own: the position of the drawn row among this wheel's rates is
  // the index of the place. So the rates need one row for each place, in the same order.
  return places[own.indexOf(drawLot(own, (row) => Number(row.概率)))]!;
}

const recordOf = ({ luck, taken, free, places }: Wheel, type: number) => ({
  luckpoint: luck,
  addfreetime: free > seconds() ? free : 0,
  zhanpantype: type,
  luckboxstate: taken,
  items: places
    .flatMap(goodsOf)
    .map(({ itemid, itemcount }) => ({ itemid, intemcount: itemcount })),
});

function sendWheel(player: Player, type: number): void {
  const zhuanpans = recordOf(wheels.of(player)[type]!, type);
  player.send('2.43', 'pbSingleZhuanPanInfoSync', { zhuanpantype: type, zhuanpans });
}

function sendLogs(player: Player): void {
  const alllogs = logs.of(player.server).map((log, zhuanpantype) => ({ zhuanpantype, logs: log }));
  player.send('2.50', 'pbAllZHuanPanLog', { alllogs });
}

const answer = (player: Player, thecode: number, gotitems: netData.stBaseItemInfo[] = []) =>
  player.send('2.45', 'pbQueryZhuanPanRet', { thecode, gotitems });

function refresh(player: Player, type: number): void {
  const wheel = wheels.of(player)[type]!;
  // A new wheel has free at 0, so its first refresh costs nothing and starts a wait of 28,800
  // seconds. Paid refreshes in between leave that time as it is.
  if (wheel.free <= seconds()) wheel.free = seconds() + freeEvery;
  else pay(player, inIngots(Number(costOf(player, type).刷新消耗元宝)), noMoney);
  wheel.places = fillPlaces(player, type);
  answer(player, 0);
}

function draw(player: Player, type: number, single: boolean): void {
  const row = costOf(player, type);
  if (!single && vipOf(player) < Number(row.多抽vip限制)) refuse(other);
  // Payment comes before the drawing, so a player who can't pay is refused with luck, goods and
  // log untouched.
  pay(player, single ? row.单次消耗 : row.多次消耗, noItems);
  const prizes = Array.from({ length: single ? 1 : many }, () => drawPrize(player, type));
  wheels.of(player)[type]!.luck += prizes.length;
  answer(player, 0, prizes.flatMap(goodsOf));
  for (const prize of prizes) give(player, prize);
  give(player, `701031_${pointsOf[type]! * prizes.length}`);
  remember(player, type, prizes);
}

function remember(player: Player, type: number, prizes: readonly Goods[]): void {
  const log = logs.of(player.server)[type]!;
  const { name } = personOf(player);
  for (const { itemid } of prizes.flatMap(goodsOf)) {
    log.push({ name, itemid, timelog: seconds() });
  }
  // With fewer than twenty entries the count is negative, and splice then removes nothing. With 8
  // entries and 15 new ones it drops the 3 oldest.
  log.splice(0, log.length - longest);
  for (const one of player.server.players.filter(({ isPresent }) => isPresent)) sendLogs(one);
}

/** After the last box luck begins anew. */
function takeBox(player: Player, key: number): void {
  const row = boxes.get(key) ?? refuse(other);
  const type = Number(row.类型);
  const wheel = wheels.of(player)[type]!;
  const own = [...boxes.values()].filter((box) => Number(box.类型) === type);
  const bit = 1 << Number(row.索引);
  if (wheel.taken & bit) refuse(takenAlready);
  if (wheel.luck < Number(row.幸运值)) refuse(noLuck);
  wheel.taken |= bit;
  if (own.every((box) => wheel.taken & (1 << Number(box.索引)))) {
    // Luck beyond the dearest box is kept: if that one needs 1000 and the player has 1015, 15
    // remain. The bits are cleared as well, so that the boxes can be earned again.
    wheel.luck -= Math.max(...own.map((box) => Number(box.幸运值)));
    wheel.taken = 0;
  }
  give(player, row.道具);
  answer(player, 0, goodsOf(row.道具));
}

/** The lucky wheels. */
export default new Feature()
  .onReady((player) => {
    const zhuanpans = wheels.of(player).map(recordOf);
    player.send('2.42', 'pbAllZhuanPanInfo', { zhuanpans });
    sendLogs(player);
  })
  .on(
    '2.44',
    'pbQueryZhuanPan',
    telling((player, { querytype, zhuanpantype: type, issingle, parm1 }) => {
      // The code behind this takes the wheel by its index without a check, so an unknown type has
      // to stop here.
      if (!types.includes(type)) refuse(noWheel);
      if (querytype === refreshing) refresh(player, type);
      else if (querytype === drawing) draw(player, type, issingle);
      else takeBox(player, parm1);
      sendWheel(player, type);
    }, answer),
  );
