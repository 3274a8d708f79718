/*
 * Opens boxes for goods in two ways. A draw request goes first to the handler registered in draws
 * for its kind, and only without one to openBoxes, which takes keys and boxes and picks the goods
 * by chance. In the other way the player names the goods, and choose checks the selection against
 * the table before it takes the boxes. Both count the opened boxes as used items.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { countOf, takeItems } from '../players/bags';
import { did } from '../players/deeds';
import { draws, tellDrawn } from '../players/draws';
import { give, giveAndShow, goodsOf, pay, sumOf, timesOf } from '../players/rewards';
import { refuse, telling } from '../Refusal';
import { rowsOf } from '../tables';

const boxes = [...rowsOf('mydb_lotterycontrol_tbl').values()].filter(
  (row) => row.对应宝箱id !== '0',
);
const choices = rowsOf('mydb_OptionsBox_tbl');

/** Results of a draw: something is wrong, the keys are missing, or there is no such kind. */
const failed = 1;
const noKeys = 10;
const unknownKind = 11;

/** Results of a choice. */
const chosen = 0;
const tooFew = 2;
const unknown = 3;

/** One in so many boxes has something very good in it. */
const greatOdds = 8;

/**
 * One draw in eight comes from the very good list, the others from the rare one. Within a list
 * each entry is equally likely, so goods that are listed twice come twice as often.
 */
function drawFrom(row: (typeof boxes)[number]): string {
  const goods = Math.random() * greatOdds < 1 ? row.宝箱极品奖励预览 : row.宝箱稀有奖励预览;
  const all = goods.split('|');
  return all[Math.floor(Math.random() * all.length)]!;
}

function openBoxes(player: Player, kind: number, count: number): void {
  const row = boxes.find((one) => Number(one.召唤类型) === kind) ?? refuse(unknownKind);
  const box = Number(row.对应宝箱id);
  // Both the batch limit of the row and the boxes in the bag bound a request: with a limit of 10
  // and 4 boxes, a count of 5 is refused.
  const most = Math.min(Number(row.最大批量次数), countOf(player, box));
  if (count < 1 || count > most) refuse(failed);
  // Keys are paid before the boxes are taken, so a refused payment leaves the boxes in the bag.
  pay(player, timesOf(row.道具消耗, count), noKeys);
  takeItems(player, box, count);
  did(player, 'itemsUsed', count);
  const drawn = sumOf(...Array.from({ length: count }, () => drawFrom(row)));
  give(player, drawn);
  tellDrawn(player, kind, [drawn]);
}

/**
 * In the request, itemid is a position in the goods list of the box and itemcount the number of
 * boxes spent on it. If the entry at position 1 gives 5 pieces, 3 boxes spent on it give 15.
 */
function choose(player: Player, { dwBaseID, items }: netData.stGetGiftByIndex): void {
  const all = goodsOf(choices.get(dwBaseID)?.道具奖励 ?? refuse(unknown));
  const count = items.reduce((sum, { itemcount }) => sum + itemcount, 0);
  // Every count must be at least 1 before the sum is relied on; a negative one could otherwise
  // hide how many boxes the others need.
  if (items.some(({ itemid, itemcount }) => !all[itemid] || itemcount < 1)) refuse(unknown);
  if (count === 0 || countOf(player, dwBaseID) < count) refuse(tooFew);
  takeItems(player, dwBaseID, count);
  did(player, 'itemsUsed', count);
  const taken = items.map(({ itemid, itemcount }) => {
    const { itemid: item, itemcount: each } = all[itemid]!;
    return `${item}_${each * itemcount}`;
  });
  giveAndShow(player, sumOf(...taken));
  tellChoice(player, chosen);
}

const tellChoice = (player: Player, code: number) =>
  player.send('3.39', 'stGetGiftByIndex', { code });

/** Boxes that are opened with a key, and boxes from which the player chooses. */
export default new Feature()
  .on(
    '3.62',
    'pbQueryChouka',
    (player, { choukatype, counttype }) => {
      const draw = draws.get(choukatype);
      if (draw) draw(player, counttype);
      else openBoxes(player, choukatype, counttype);
    },
    '3.63',
  )
  .on('3.39', 'stGetGiftByIndex', telling(choose, tellChoice));
