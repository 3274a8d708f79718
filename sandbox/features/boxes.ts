import { Feature } from '../Feature';
import { countOf, takeItems } from '../players/bags';
import { did } from '../players/deeds';
import { giveAndShow, goodsOf, pay, sumOf, timesOf } from '../players/rewards';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';

const draws = [...rowsOf('mydb_lotterycontrol_tbl').values()];
const choices = rowsOf('mydb_OptionsBox_tbl');

const unknown = 1;
const tooFew = 2;

/** The result of a draw for which the keys are missing. */
const noKeys = 10;

/** One in so many boxes has something very good in it. */
const greatOdds = 8;

function drawFrom(row: (typeof draws)[number]): string {
  const goods = Math.random() * greatOdds < 1 ? row.宝箱极品奖励预览! : row.宝箱稀有奖励预览!;
  const all = goods.split('|');
  return all[Math.floor(Math.random() * all.length)]!;
}

/** Boxes that are opened with a key, and boxes from which the player chooses. */
export default new Feature()
  .on(
    '3.62',
    'pbQueryChouka',
    (player, { choukatype, counttype }) => {
      const row = draws.find((one) => Number(one.召唤类型) === choukatype) ?? refuse(unknown);
      const box = Number(row.对应宝箱id);
      const most = Math.min(Number(row.最大批量次数), countOf(player, box));
      if (counttype < 1 || counttype > most) refuse(unknown);
      pay(player, timesOf(row.道具消耗!, counttype), noKeys);
      takeItems(player, box, counttype);
      did(player, 'itemsUsed', counttype);
      giveAndShow(player, sumOf(...Array.from({ length: counttype }, () => drawFrom(row))));
    },
    '3.63',
  )
  .on('3.39', 'stGetGiftByIndex', (player, { dwBaseID, items }) => {
    const all = goodsOf(choices.get(dwBaseID)?.道具奖励 ?? refuse(unknown));
    const count = items.reduce((sum, { itemcount }) => sum + itemcount, 0);
    if (items.some(({ itemid, itemcount }) => !all[itemid] || itemcount < 1)) refuse(unknown);
    if (count === 0 || countOf(player, dwBaseID) < count) refuse(tooFew);
    takeItems(player, dwBaseID, count);
    did(player, 'itemsUsed', count);
    const taken = items.map(({ itemid, itemcount }) => {
      const { itemid: item, itemcount: each } = all[itemid]!;
      return `${item}_${each * itemcount}`;
    });
    giveAndShow(player, sumOf(...taken));
  });
