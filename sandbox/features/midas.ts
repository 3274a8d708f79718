import { openRuns } from '../events/calendar';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { did } from '../players/deeds';
import { goldIn } from '../players/hunts';
import { coinsOf, giveAndShow, inGold, pay } from '../players/rewards';
import { roleValues } from '../players/roleValues';
import { vipOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { PeriodState } from '../time/PeriodState';
import { day } from '../time/zone';

/** Results of requests. */
const success = 1;
const noTimes = 2;
const noMoney = 3;

/** The kind of events that count uses, and allow more of them. */
const pointGold = 16;

const options = [...rowsOf('mydb_dianjin_tbl').values()];
const vips = rowsOf('mydb_vipconfig_tbl');

/** The refreshes come so many seconds before midnight, and at midnight. */
const [first, second] = [constantOf(48), constantOf(47)];
const stretches = new Cycle([day - first, first - second, second]);

const uses = new PeriodState(stretches, () => new Map<number, number>());

const typeOf = (row: (typeof options)[number]) => Number(row.类型);

function sendUses(player: Player): void {
  const used = uses.of(player);
  const data = options.map(typeOf).map((type) => ({ type, times: used.get(type) ?? 0 }));
  player.send('28.42', 'MidasDatas', { data, timesec: seconds() });
}

/** As much as the adventure brings in the option's time, and more by the VIP level. */
function goldOf(player: Player, minutes: number): number {
  const bonus = Number(vips.get(vipOf(player))?.点金额外加成);
  return Math.floor((goldIn(player, minutes) * (10_000 + bonus)) / 10_000);
}

const eventRuns = (player: Player) => openRuns(player, { kind: pointGold }).length > 0;

/** Each use costs as much as the next step of the ladder, the last ones as much as its end. */
function touch(player: Player, type: number): void {
  const row = options.find((one) => typeOf(one) === type) ?? refuse(noTimes);
  const used = uses.of(player).get(type) ?? 0;
  const extra = eventRuns(player) ? Number(row.活动额外次数) : 0;
  const left = Number(row.购买次数) + extra - used;
  if (left <= 0) refuse(noTimes);
  const prices = row.消耗资源.split('|');
  const price = prices[Math.max(0, prices.length - left)]!;
  if (price !== '0') pay(player, coinsOf(price), noMoney);
  uses.of(player).set(type, used + 1);
  sendUses(player);
  player.result('28.41', success);
  giveAndShow(player, inGold(goldOf(player, Number(row.挂机时间))));
  did(player, 'goldTouches');
}

roleValues.push((player) => ({ oamidasisopen: eventRuns(player) }));

/** Gold at once, as much as the adventure brings in some hours. */
export default new Feature()
  .onReady(sendUses)
  .onNext(stretches, ({ online }) => online.forEach(sendUses))
  .on('28.41', 'stMidasTouch', (player, { index }) => touch(player, index));
