/*
 * Wakes relics task by task and raises them in four ways: level, skill, refinement and emblems; a
 * fifth way takes it all back. Request 3.50 goes to `wake`, and 3.52 goes to `raise`, which picks
 * the handler by `gradetype`. The handlers share the records in `relics` and first ask
 * `awakeRelic` for one that is fully awake. Prices are paid before a record changes, so a refusal
 * leaves it as it was. `spentOn` reads the same tables backwards to work out what a recast
 * returns.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { endAchievement } from '../players/achievements';
import {
  awake,
  emblemRow,
  isAwake,
  type LevelRows,
  levelRow,
  newRelic,
  type Relic,
  refineRow,
  relicRows,
  relics,
  skillRow,
} from '../players/relics';
import {
  canPay,
  coinsOf,
  type Goods,
  give,
  giveAndShow,
  goodsOf,
  pay,
  sumOf,
  timesOf,
} from '../players/rewards';
import { refuse, telling } from '../Refusal';

/** Tables name the columns differently, and some lack a few. */
type Step = Partial<
  gameTables.mydb_shenqishengji_tbl &
    gameTables.mydb_shenqijineng_tbl &
    gameTables.mydb_shenqijinglian_tbl
>;

/** Results of the requests; each way of raising a relic has its own. */
const waking = { noRelic: 1, sleepsBefore: 2, noTask: 3, unfinished: 4, done: 6 };
/**
 * `levels`, `skills` and `refining` need the same keys, as `payStep` takes any of them; the
 * numbers differ, so lack of money is 3 for a level but 5 for a skill.
 */
const levels = { sleeps: 1, highest: 2, money: 3, items: 4, locked: 8, tooLow: 10 };
const skills = { sleeps: 1, highest: 3, tooLow: 4, money: 5, items: 6, locked: 8 };
const refining = { sleeps: 1, highest: 3, money: 5, items: 6, tooLow: 7, locked: 8 };
const recasting = { sleeps: 1, notRaised: 2 };
const unexpected = 10;

const expPerStep = 10;
const mostEmblems = 99;

/**
 * One request ends one task. Apart from the first, a relic can't begin before the one with the
 * index below it is awake.
 */
function wake(player: Player, { index, taskindex }: netData.pbQueryActGodWeapon): void {
  const row = relicRows.get(index) ?? refuse(waking.noRelic);
  if (index > 1 && !isAwake(player, index - 1)) refuse(waking.sleepsBefore);
  const achievement = row.激活任务.split('|')[taskindex] ?? refuse(waking.noTask);
  // Starts with no task done. The record is stored further down, after the achievement has been
  // accepted.
  const record = relics.of(player).get(index) ?? newRelic(index, 0);
  // Task 0 stands for 1, task 1 for 2, task 2 for 4; the relic is awake when `task` equals
  // `awake`.
  const bit = 1 << taskindex;
  if (record.task & bit) refuse(waking.done);
  const refusals = {
    unknown: waking.noTask,
    takenBefore: waking.done,
    unfinished: waking.unfinished,
  };
  const reward = endAchievement(player, Number(achievement), refusals);
  record.task |= bit;
  relics.of(player).set(index, record);
  giveAndShow(player, reward);
  player.send('3.51', 'pbQueryActGodWeaponRet', { index, task: record.task });
}

/** The items and the money of a row. */
function priceOf(row: Step): { items: Goods; money: Goods } {
  // The level table has its own column names, so whichever column is there counts. A row without
  // money costs items alone.
  const money = row.升级资源消耗 ?? row.消耗资源 ?? '';
  return { items: (row.升级物品消耗 ?? row.消耗道具)!, money: coinsOf(money) };
}

/** Takes the price of a step from this level on, or refuses it. */
function payStep(
  player: Player,
  { index, lev }: Relic,
  rows: LevelRows<Step>,
  level: number,
  results: typeof levels,
): void {
  const row = rows(index, level);
  // A step needs the row after it too: if the rows end at level 50, level 50 is the highest and
  // its own row can't be paid.
  if (!row || !rows(index, level + 1)) refuse(results.highest);
  if (!isAwake(player, Number(row.需求神器ID))) refuse(results.locked);
  if (Number(row.需要神器等级 ?? 0) > lev) refuse(results.tooLow);
  const { items, money } = priceOf(row);
  // The items are tried alone first, so that a failure in `pay` can be told as lack of money.
  // Items and money are then taken together, and not one without the other.
  if (!canPay(player, items)) refuse(results.items);
  pay(player, sumOf(items, money), results.money);
}

/**
 * A record exists from the first finished task on, so finding one is not enough; `task` has to be
 * complete.
 */
function awakeRelic(player: Player, index: number, refusal: number): Relic {
  const record = relics.of(player).get(index);
  return record?.task === awake ? record : refuse(refusal);
}

function raiseLevel(player: Player, { index }: netData.pbQueryGradeGodWeaponLev): void {
  const record = awakeRelic(player, index, levels.sleeps);
  payStep(player, record, levelRow, record.lev, levels);
  // With 50 points and 60 needed, this step reaches 60: the level rises and 0 points remain.
  // Points beyond the need are kept, and a request raises by one level at most.
  record.exp += expPerStep;
  const needed = Number(levelRow(index, record.lev)!.升级所需经验);
  if (record.exp >= needed) {
    record.exp -= needed;
    record.lev++;
  }
  const { exp, lev } = record;
  player.send('3.53', 'pbQueryGradeGodWeaponLevRet', { index, exp, lev });
}

function raiseSkill(player: Player, { index }: netData.pbQueryGradeGodWeaponLev): void {
  const record = awakeRelic(player, index, skills.sleeps);
  payStep(player, record, skillRow, record.skilllev, skills);
  record.skilllev++;
  const { skilllev } = record;
  player.send('3.54', 'pbQueryGradeGodWeaponSkillLevRet', { index, skilllev });
}

function refine(player: Player, { index }: netData.pbQueryGradeGodWeaponLev): void {
  const record = awakeRelic(player, index, refining.sleeps);
  payStep(player, record, refineRow, record.jllev, refining);
  record.jllev++;
  player.send('3.57', 'pbGradeGodWeaponJLLevRet', { index, jllev: record.jllev });
}

/** All levels that are asked for, or none. */
function addEmblems(player: Player, { index, parm1 }: netData.pbQueryGradeGodWeaponLev): void {
  const record = awakeRelic(player, index, refining.sleeps);
  // Checked before the array is built, since the number comes from the request and sets its
  // length.
  if (parm1 < 1 || parm1 > mostEmblems) refuse(unexpected);
  // From level 4, three emblems use the rows 4, 5 and 6, and row 7 must exist as the level that is
  // reached.
  const steps = Array.from({ length: parm1 }, (_, step) => emblemRow(index, record.sylev + step));
  if (!emblemRow(index, record.sylev + parm1)) refuse(refining.highest);
  if (steps.some((row) => Number(row!.需要神器等级) > record.lev)) refuse(refining.tooLow);
  // The prices are summed and paid at once, so there is no halfway state in which some emblems are
  // paid.
  pay(player, sumOf(...steps.map((row) => row!.消耗道具)), refining.items);
  record.sylev += parm1;
  player.send('3.58', 'pbGradeGodWeaponSYRet', { index, sylev: record.sylev });
}

/** The relic stays awake, and all that was spent on it comes back but the money. */
function recast(player: Player, { index }: netData.pbQueryGradeGodWeaponLev): void {
  const record = awakeRelic(player, index, recasting.sleeps);
  const spent = spentOn(record);
  // An empty string means that nothing was spent, and a recast would change nothing.
  if (!spent) refuse(recasting.notRaised);
  relics.of(player).set(index, newRelic(index));
  give(player, spent);
  player.send('3.59', 'pbQueryGodWeaponRebornRet', { index, gotitems: goodsOf(spent) });
}

/**
 * Adds up the items of the steps taken so far; money is left out, as `itemsOf` keeps only the
 * items of a price. Levels and skills count from 1, refinement and emblems from 0, hence the
 * different starts.
 */
function spentOn({ index, lev, exp, skilllev, jllev, sylev }: Relic): Goods {
  const itemsOf = (rows: LevelRows<Step>, from: number, to: number) =>
    Array.from({ length: to - from }, (_, step) => priceOf(rows(index, from + step)!).items);
  const forLevels = itemsOf(levelRow, 1, lev + 1).map((items, step) => {
    // Finished levels count with the points they needed, the present one with the points gained so
    // far. At level 3 with 20 points, the rows 1 and 2 count in full and row 3 twice, as a step
    // brings 10 points.
    const gained = step + 1 < lev ? Number(levelRow(index, step + 1)!.升级所需经验) : exp;
    return timesOf(items, gained / expPerStep);
  });
  const others = [
    ...itemsOf(skillRow, 1, skilllev),
    ...itemsOf(refineRow, 0, jllev),
    ...itemsOf(emblemRow, 0, sylev),
  ];
  // A present level with 0 points adds items with a count of 0. They are dropped, so that a relic
  // that was not raised gives an empty string.
  return goodsOf(sumOf(...forLevels, ...others))
    .filter(({ itemcount }) => itemcount > 0)
    .map(({ itemid, itemcount }) => `${itemid}_${itemcount}`)
    .join('|');
}

/** By `gradetype`: what raises the relic, and the message that tells a refusal. */
const ways = [
  { raise: raiseLevel, code: '3.53', message: 'pbQueryGradeGodWeaponLevRet' },
  { raise: raiseSkill, code: '3.54', message: 'pbQueryGradeGodWeaponSkillLevRet' },
  { raise: refine, code: '3.57', message: 'pbGradeGodWeaponJLLevRet' },
  { raise: addEmblems, code: '3.58', message: 'pbGradeGodWeaponSYRet' },
  { raise: recast, code: '3.59', message: 'pbQueryGodWeaponRebornRet' },
] as const;

/**
 * The position in `ways` is the `gradetype`, so their order must stay. An unknown type is refused
 * outside `telling`, as there is no message of its own to answer with; other refusals go out under
 * the code of the chosen way.
 */
function raise(player: Player, request: netData.pbQueryGradeGodWeaponLev): void {
  const way = ways[request.gradetype] ?? refuse(unexpected);
  const { index } = request;
  const answer = telling(way.raise, (_, thecode) =>
    player.send(way.code, way.message, { thecode, index }),
  );
  answer(player, request);
}

/** Relics: how they wake, and how they become stronger. */
export default new Feature()
  .onReady((player) => {
    const infos = [...relics.of(player).values()];
    if (infos.length > 0) player.send('3.27', 'pbGodWeapons', { infos });
  }, 'heroes')
  .on(
    '3.50',
    'pbQueryActGodWeapon',
    telling(wake, (player, thecode) => player.send('3.51', 'pbQueryActGodWeaponRet', { thecode })),
  )
  .on('3.52', 'pbQueryGradeGodWeaponLev', raise);
