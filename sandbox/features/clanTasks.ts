import { Feature } from '../Feature';
import type { Player } from '../Player';
import { activityOf, beActive } from '../players/clanActivity';
import { tellMembers } from '../players/clanMessages';
import { clans } from '../players/clans';
import { deedListeners, doneOf } from '../players/deeds';
import { sendLetter } from '../players/letters';
import { sendScores } from '../players/lineUps';
import { sumOf } from '../players/rewards';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

const tasks = [...rowsOf('mydb_guildtask_tbl').values()].map((row) => ({
  kind: Number(row.目标类型),
  most: Number(row.完成次数),
  points: Number(row.奖励活跃点数),
}));

/** What had been done when the day began, and how much of today's has been counted. */
const days = new PeriodState(daily, (player) =>
  tasks.map(({ kind }) => ({ before: doneOf(player, kind), counted: 0 })),
);

function sendTasks(player: Player): void {
  const today = days.of(player);
  const { level, points } = activityOf(player);
  player.send('6.116', 'stSyncGuildTaskData', {
    log: tasks.map(({ kind }, index) => ({ itemid: kind, itemcount: today[index]!.counted })),
    val: { itemid: level, itemcount: points },
  });
}

/** Counts what members have done since the last time. */
function count(player: Player): void {
  const today = days.of(player);
  const clan = clans.of(player);
  if (!clan) return;
  let earned = 0;
  for (const [index, { kind, most, points }] of tasks.entries()) {
    const day = today[index]!;
    const done = Math.min(most, doneOf(player, kind) - day.before);
    earned += Math.max(0, done - day.counted) * points;
    day.counted = Math.max(done, day.counted);
  }
  if (earned === 0) return;
  const rewards = beActive(player, earned);
  const letter = { title: '家族活跃奖励', text: '你在家族中更加活跃了，请收下这份心意。' };
  if (rewards.length > 0) {
    sendLetter(player, { ...letter, goods: sumOf(...rewards) });
    sendScores(player);
  }
  sendTasks(player);
  tellMembers(player.server, clan);
}

deedListeners.push(count);

/** What members do for the activity of their clan. */
export default new Feature()
  .onReady(sendTasks, 'role')
  .onNext(daily, ({ online }) => online.forEach(sendTasks));
