import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { giveAndShow } from '../players/rewards';
import { sales } from '../players/sales';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { daily } from '../time/periods';

/** Results of claims. */
const success = 1;
const notActive = 2;
const takenBefore = 3;

/** Kinds of paid goods. */
const types = [3, 2];

const rows = [...rowsOf('mydb_yueka_tbl').values()];

/** The purchases of a card, and what is left of the last one. */
const cards = new PlayerState(
  () => new Map(types.map((type) => [type, { times: 0, left: 0, takenOn: -1 }])),
);

/** What a purchase of the card gives; later ones are like the last that has a row. */
function rowOf(type: number, times: number) {
  const own = rows.filter((row) => Number(row.类型) === type);
  return own.findLast((row) => Number(row.累计激活次数) <= times)!;
}

function sendCards(player: Player): void {
  const info = [...cards.of(player)].map(([monthcardtype, { times, left, takenOn }]) => ({
    monthcardtype,
    times,
    left,
    todayget: Number(takenOn === daily.number),
  }));
  player.send('13.21', 'pbMonthCardInfos', { info });
}

function take(player: Player, type: number): void {
  const card = cards.of(player).get(type) ?? refuse(notActive);
  if (card.takenOn === daily.number) refuse(takenBefore);
  if (card.left === 0) refuse(notActive);
  card.left--;
  card.takenOn = daily.number;
  sendCards(player);
  player.result('13.20', success);
  giveAndShow(player, rowOf(type, card.times).实际领取元宝数量);
}

for (const kind of types) {
  sales.give({ kind }, (player) => {
    const card = cards.of(player).get(kind)!;
    // The last gift of the old card would take the day of the new one.
    if (card.left > 0 || card.takenOn === daily.number) refuse(takenBefore);
    card.times++;
    card.left = Number(rowOf(kind, card.times).持续天数);
    sendCards(player);
  });
}

/** Two cards that are bought, and give ingots on each of many days. */
export default new Feature()
  .onReady(sendCards)
  .onNext(daily, ({ online }) => online.forEach(sendCards))
  .on('13.20', 'pbGetMonthCardPrize', (player, { type }) => take(player, type));
