import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { achievements, endAchievement, sendAchievements } from '../players/achievements';
import { type Deed, deeds } from '../players/deedKinds';
import { deedListeners, did, doneOf } from '../players/deeds';
import { type Goods, giveAndShow, sumOf } from '../players/rewards';
import { sendUntaken } from '../players/untaken';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { daily, weekly } from '../time/periods';

type Row = gameTables.mydb_meirimubiao_tbl;

/** Results of requests for rewards. */
const unfinished = 2;
const takenBefore = 3;
const wrongType = 4;
const success = 6;
const noBox = 7;
const achieving = { unfinished, takenBefore, unknown: 8 };

/** Achievements that stand in the window of goals; others belong to features. */
const listed = '1';

const goals = rowsOf('mydb_meirimubiao_tbl');
const boxes = [...rowsOf('mydb_meirijiangli_tbl').values()];

/** What a player has done in a day or a week. */
interface Period {
  /** Number of the day or the week. */
  date: number;
  /** The counts of all deeds at its beginning, and at the last look. */
  before: Map<number, number>;
  latest: Map<number, number>;
  points: number;
  /** Goals whose rewards were taken, and how many boxes. */
  taken: number[];
  boxes: number;
}

const ofDay = 0;
const ofWeek = 1;

/** Boxes of the week follow those of the day among the bits. */
const firstBits = [0, 4];

const kinds = [daily, weekly];

const periods = new PlayerState<(Period | undefined)[]>(() => []);

/**
 * The present period, which begins with the first look at it. Every deed brings a look, right after
 * it was counted: so what was counted at the last look lies before the period.
 */
function periodOf(player: Player, type: number): Period {
  const known = periods.of(player);
  const date = kinds[type]!.number;
  const latest = new Map(Object.values(deeds).map((deed) => [deed, doneOf(player, deed)]));
  const last = known[type];
  if (last?.date === date) return Object.assign(last, { latest });
  const before = last?.latest ?? new Map();
  const next = { date, before, latest, points: 0, taken: [], boxes: 0 };
  known[type] = next;
  return next;
}

function progressOf(player: Player, row: Row): number {
  const deed = Number(row.目标类型);
  const { before } = periodOf(player, Number(row.任务类型));
  return doneOf(player, deed) - (before.get(deed) ?? 0);
}

const isDone = (progress: number, row: Row) => progress >= Number(row.完成次数);

function sendGoals(player: Player): void {
  const infos = [ofDay, ofWeek].map((tasktype) => {
    const { points, taken: log, boxes: opened } = periodOf(player, tasktype);
    const rows = [...goals.values()].filter((row) => Number(row.任务类型) === tasktype);
    return {
      point: points,
      prize: (2 ** opened - 1) << firstBits[tasktype]!,
      infos: rows.map((row) => ({ nIndex: Number(row.目标类型), nVal: progressOf(player, row) })),
      log,
      tasktype,
    };
  });
  player.send('9.12', 'stSyncDayTargetDataFull', { infos });
}

function takeGoal(player: Player, index: number): void {
  const row = goals.get(index) ?? refuse(wrongType);
  const period = periodOf(player, Number(row.任务类型));
  if (period.taken.includes(index)) refuse(takenBefore);
  if (!isDone(progressOf(player, row), row)) refuse(unfinished);
  period.taken.push(index);
  period.points += Number(row.活跃度);
  player.result('9.11', success);
  sendGoals(player);
  giveAndShow(player, row.奖励);
}

function takeBox(player: Player, type: number): void {
  if (!kinds[type]) refuse(wrongType);
  const period = periodOf(player, type);
  const box = boxes.filter((row) => Number(row.任务类型) === type)[period.boxes];
  if (!box || period.points < Number(box.活跃值)) refuse(noBox);
  period.boxes++;
  player.result('9.11', success);
  sendGoals(player);
  giveAndShow(player, box.奖励道具);
}

/** What was reached in a period that ends, with the boxes that it would have filled. */
function untakenOf(player: Player, type: number): Goods {
  const { taken, points, boxes: opened } = periodOf(player, type);
  const done = [...goals].flatMap(([index, row]) => {
    const isOwn = Number(row.任务类型) === type && !taken.includes(index);
    return isOwn && isDone(progressOf(player, row), row) ? [row] : [];
  });
  const filled = done.reduce((sum, row) => sum + Number(row.活跃度), points);
  const open = boxes
    .filter((row) => Number(row.任务类型) === type)
    .slice(opened)
    .filter((row) => Number(row.活跃值) <= filled);
  return sumOf(...done.map((row) => row.奖励), ...open.map((row) => row.奖励道具));
}

function takeAchievement(player: Player, index: number): void {
  if (achievements.get(index)?.任务类型 !== listed) refuse(achieving.unknown);
  const reward = endAchievement(player, index, achieving);
  player.result('9.11', success);
  giveAndShow(player, reward);
}

deedListeners.push((player, deed: Deed) => {
  sendGoals(player);
  sendAchievements(player, (row) => Number(row.目标类型) === deeds[deed]);
});

/** Whoever is there when a day begins need not log in again. */
function greet(player: Player): void {
  const { before } = periodOf(player, ofDay);
  const firstToday = doneOf(player, deeds.logins) === (before.get(deeds.logins) ?? 0);
  if (firstToday) did(player, 'logins');
  sendGoals(player);
  sendAchievements(player);
}

/** Goals of the day and the week, and achievements. */
export default new Feature()
  .onReady(greet)
  .onEnd(
    daily,
    sendUntaken('每日目标', (player) => untakenOf(player, ofDay)),
  )
  .onEnd(
    weekly,
    sendUntaken('每周目标', (player) => untakenOf(player, ofWeek)),
  )
  .onNext(daily, ({ online }) => online.forEach(greet))
  .on('9.11', 'stSubmitAchievement', (player, { theindex }) => takeGoal(player, theindex))
  .on(
    '9.13',
    'stQueryLimitBehaviorPrize',
    (player, { tasktype }) => takeBox(player, tasktype),
    '9.11',
  )
  .on(
    '9.44',
    'stGetAchievementPrize',
    (player, { nIndex }) => takeAchievement(player, nIndex),
    '9.11',
  );
