/*
 * Runs the stages of the gem dungeon and pays for the stars won there. A challenge checks the
 * order of the stages and the daily limit, computes the whole fight at once, and leaves it to
 * sendFight to call conquer when the fight is won. The bits that conquer stores for each stage are
 * the source of all star counts, on which the daily, star and chapter rewards depend. Every
 * request comes through handle, where opttype 0 fights and the others take a reward.
 */
import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { stageOfGem } from '#tools/tables/computed/gemDungeon';
import { enemiesOf } from '../battle/instances';
import { fight } from '../battle/makeRecord';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { sendFight, unlessFighting } from '../players/fights';
import { barracks, templates } from '../players/heroes';
import { unitsOf } from '../players/lineUps';
import { hasOpened } from '../players/openings';
import { partyOf } from '../players/parties';
import { type Goods, giveAndShow } from '../players/rewards';
import { cameToday, sendUntaken } from '../players/untaken';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

type Request = netData.pbGemInsQueryOpt;
type Row = gameTables.mydb_gemFB_tbl;

const results = {
  done: 0,
  taken: 1,
  before: 3,
  perfect: 4,
  noTimes: 5,
  stillFighting: 6,
  noTeam: 7,
  unknown: 8,
  takenBefore: 9,
  fewStars: 10,
  notPerfect: 11,
};

const answer = '13.16';

/** The constant that says how many stages can be won for the first time in a day. */
const firstVictories = 5;

/**
 * Stored in the same number as the stars, far above their three bits.
 */
const rewarded = 2 ** 31;

/** The adventure has its instances from this number on. */
const adventure = 1000;

const stages = rowsOf('mydb_gemFB_tbl');
const steps = rowsOf('mydb_gemFBstar_tbl');
const chapters = rowsOf('mydb_gemFBchapter_tbl');

const caves = new PlayerState(() => ({
  /** What has been reached in each stage: a bit for each star. */
  stages: new Map<number, number>(),
  steps: new Set<number>(),
  chapters: new Set<number>(),
}));

/**
 * Starts anew each day, unlike the stars and the rewards of steps and chapters.
 */
const days = new PeriodState(daily, () => ({ taken: false, victories: 0 }));

/**
 * Counts only the three star bits, so the rewarded bit adds nothing: 5 gives two stars, and a
 * stage that was never won gives none.
 */
const starsIn = (done = 0) => [1, 2, 4].filter((bit) => done & bit).length;

const starsOf = (player: Player) =>
  [...caves.of(player).stages.values()].reduce((sum, done) => sum + starsIn(done), 0);

/** The camps in the order in which conditions number them; jobs follow. */
const campOrder = [1, 0, 2, 3, 4, 5];

/** Whether the team of the adventure meets a condition of the stage. */
function meets(player: Player, row: Row, condition: 1 | 2): boolean {
  const kind = Number(row[`条件${condition}`]);
  const wanted = Number(row[`条件${condition}参数`]);
  const { heroes } = barracks.of(player);
  const count = unitsOf(player, CardFormatType.HUNT).filter(([, id]) => {
    const hero = templates.get(heroes.get(id)!.cardid)!;
    // Kinds 0 to 5 stand for camps by way of campOrder, and later ones for jobs from 0 on: kind 0
    // is camp 1, and kind 7 is job 1.
    return kind < campOrder.length
      ? Number(hero.阵营) === campOrder[kind]
      : Number(hero.职业) === kind - campOrder.length;
  }).length;
  // The row picks the comparison by its place here: 0 exactly, 1 at most, 2 at least. Another
  // number leaves the condition unmet.
  const compared = [count === wanted, count <= wanted, count >= wanted];
  return compared[Number(row[`条件${condition}判断`])] ?? false;
}

function challenge(player: Player, index: number): void {
  const row = stages.get(index) ?? refuse(results.unknown);
  const { stages: done } = caves.of(player);
  // The first stage is open to all, and each later one needs a victory in the stage before it.
  if (index > 1 && !done.has(index - 1)) refuse(results.before);
  if (starsIn(done.get(index)) === 3) refuse(results.perfect);
  const day = days.of(player);
  // The limit holds only for stages that were never won, so a player can go back for missing stars
  // at any time.
  if (!done.has(index) && day.victories >= constantOf(firstVictories)) refuse(results.noTimes);
  if (unitsOf(player, CardFormatType.HUNT).length === 0) refuse(results.noTeam);
  // The conditions look at the team and not at the fight, so they are settled before it. With both
  // met this is 6, and the victory adds 1 to make 7.
  const met = Number(meets(player, row, 1)) * 2 + Number(meets(player, row, 2)) * 4;
  const record = fight({
    instance: Number(row.副本id),
    left: partyOf(player),
    right: { name: row.关卡名称, ...enemiesOf(adventure + stageOfGem(index)) },
    seed: seconds(),
  }).record;
  player.result(answer, results.done, { parm1: 0 });
  // The stars are worked out already but count only if the fight is won.
  sendFight(player, record, (won) => (won ? conquer(player, index, 1 + met) : ''));
}

/** Stars that were won before stay; the first victory brings the reward of the stage. */
function conquer(player: Player, index: number, stars: number): string {
  const { stages: done } = caves.of(player);
  // Must be read before the new value is set, since it decides below whether this was the first
  // victory.
  const before = done.get(index);
  // Bitwise operators give a signed number, which would be negative with the highest bit set, and
  // the shift makes it positive again. Stars 3 before and 5 now give 7, stored as 2147483655.
  done.set(index, ((before ?? 0) | stars | rewarded) >>> 0);
  if (before === undefined) days.of(player).victories++;
  sendCaves(player);
  return before === undefined ? stages.get(index)!.首通奖励 : '';
}

function takeDaily(player: Player): number {
  const day = days.of(player);
  if (day.taken) refuse(results.takenBefore);
  // Marked as taken before the goods are given, so untakenOf no longer reports the reward.
  day.taken = true;
  giveAndShow(player, dailyRewardOf(player));
  // Like the other two ways to take a reward, it returns what the client gets as parm2.
  return 1;
}

function dailyRewardOf(player: Player): Goods {
  const all = [...steps];
  // Relies on the steps being in rising order of stars. With steps at 10, 20 and 30, a player with
  // 25 stars gets the reward of 20, and one with 5 gets that of the first.
  const reached = all.findLast(([stars]) => stars <= starsOf(player)) ?? all[0]!;
  return reached[1].每日奖励;
}

/**
 * What is left over at the end of a day: nothing unless the dungeon is open to the player, he came
 * that day, and he did not take the reward himself.
 */
function untakenOf(player: Player): Goods {
  const waits = hasOpened(player, FunID.GEM_INS) && cameToday(player) && !days.of(player).taken;
  return waits ? dailyRewardOf(player) : '';
}

/**
 * A step is named by the stars it asks for, which also serve as the mark that it was taken.
 */
function takeStars(player: Player, stars: number): number {
  const step = steps.get(stars) ?? refuse(results.unknown);
  const taken = caves.of(player).steps;
  if (taken.has(stars)) refuse(results.takenBefore);
  if (starsOf(player) < stars) refuse(results.fewStars);
  taken.add(stars);
  giveAndShow(player, step.阶段奖励);
  return stars;
}

function takeChapter(player: Player, chapter: number): number {
  const row = chapters.get(chapter) ?? refuse(results.unknown);
  const { chapters: taken, stages: done } = caves.of(player);
  if (taken.has(chapter)) refuse(results.takenBefore);
  const own = [...stages].filter(([, stage]) => Number(stage.章节) === chapter);
  // A stage that was never won counts as zero stars, so the whole chapter must be won with three
  // stars in each stage.
  if (own.some(([index]) => starsIn(done.get(index)) < 3)) refuse(results.notPerfect);
  taken.add(chapter);
  giveAndShow(player, row.完美奖励);
  return chapter;
}

/**
 * The place in the list is the opttype of the request. Nothing stands at 0, because handle has
 * already sent that one to the fight.
 */
const rewards = [null, takeDaily, takeStars, takeChapter];

const fightOnce = unlessFighting(challenge, results.stillFighting);

function handle(player: Player, { opttype, param1 }: Request): void {
  if (opttype === 0) {
    // The fight sends its own result, so it must not run on to the one for rewards below.
    fightOnce(player, param1);
    return;
  }
  const take = rewards[opttype] ?? refuse(results.unknown);
  const parm2 = take(player, param1);
  player.result(answer, results.taken, { parm1: opttype, parm2 });
}

function sendCaves(player: Player): void {
  // The chapters go out as one number with a bit for each, so chapters 1 and 3 make 2 + 8 = 10,
  // while the steps go out as a plain list.
  const { stages: done, steps: taken, chapters: perfect } = caves.of(player);
  const { taken: dailyTaken, victories } = days.of(player);
  player.send('13.17', 'pbGemInsInfo', {
    dailyprizegetlog: Number(dailyTaken),
    firstdoneusecount: victories,
    chapterprizegetlog: [...perfect].reduce((log, chapter) => log + 2 ** chapter, 0),
    leveldoneinfos: [...done].map(([insindex, doneinfo]) => ({ insindex, doneinfo })),
    starsprizegetlog: [...taken],
  });
}

/** The gem dungeon: three stars in each stage, one for the victory and one for each condition. */
export default new Feature()
  .onReady(sendCaves)
  .onEnd(daily, sendUntaken('宝石秘境', untakenOf))
  .onNext(daily, ({ online }) => online.forEach(sendCaves))
  .on('13.15', 'pbGemInsQueryOpt', handle, answer);
