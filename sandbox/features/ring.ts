/*
 * Runs a ranked contest in seasons, in which players, residents and robots hold series of battles
 * for points. Requests under 31.3 are spread over `answers` by their `querytype`; `targetsOf`
 * offers opponents, `fight` accepts only a rank from the latest offer, and `holdSeries` moves the
 * points. The cycle `attacks` calls `holdSeries` as well, so the list also moves without requests.
 * Daily counts of fights, boxes and thumbs-ups are kept apart from the points. The ends of a day
 * and of a season pay out what is still due.
 */
import { Dice } from '../battle/Dice';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rewardPlace } from '../players/letters';
import { findPlayer, glanceOf, idOf, profileOf } from '../players/people';
import { Resident } from '../players/Resident';
import { type Goods, give, giveAndShow, pay, sumOf } from '../players/rewards';
import { sendUntaken } from '../players/untaken';
import { worldLevel } from '../players/worldLevel';
import type { Draft } from '../protocol/Draft';
import { refuse, telling } from '../Refusal';
import { dealCards, mayChoose, sendCards, turnCard } from '../ring/cards';
import {
  addPoints,
  beginSeason,
  type Contender,
  countSeries,
  isOpenTo,
  isRobot,
  pointsOf,
  ranked,
  rankOf,
} from '../ring/contenders';
import { keepSeries, recordsOf } from '../ring/records';
import { isMatchDay, isSeason, season } from '../ring/season';
import { canAttack, fightSeries } from '../ring/series';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { Limit } from '../time/Limit';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

type Request = netData.pbQueryLeiTai;
type Answer = (player: Player, request: Request) => void;
type Target = Draft<netData.pbLeiTaiFightTargets>;

const locked = 1;
/**
 * These numbers travel as `thecode` in the answer to the request that was refused, so the same
 * number means different things in different groups.
 */
const challenge = { closed: 1, gone: 3, nobodyAttacks: 4, poor: 5, locked: 6 };
const boxes = { tooFewFights: 1, taken: 2, unknown: 3 };
const thumbs = { unknown: 1, notAmongBest: 2, tooMany: 3 };
const notFound = 1;

const ticket: Goods = `${constantOf(22)}_1`;
const freeFights = constantOf(176);
const thumbsADay = constantOf(182);
const prestige: Goods = `701012_${constantOf(183)}`;
const boxRows = rowsOf('mydb_kflt_baoxiang_tbl');
/**
 * An array, because `endSeason` takes the first band that fits; this relies on rows that rise by
 * their key.
 */
const bands = [...rowsOf('mydb_kflt_jiangli_tbl')];

/** Opponents stand at most so far away in the list; the circles give one, one and so on. */
const circles = [3, 6, 10, 16, 24, 40];
const longestList = 50;
/**
 * Limits both who can be praised and whose thumbs-ups are shown in the list.
 */
const bestPlaces = 3;

/** Points that the winner gains: the more, the higher the other stands. */
const [fewest, usual, most] = [10, 20, 35];

const fightsToday = new Limit(daily);
const thumbsToday = new Limit(daily);
/**
 * `taken` has one bit per box and starts again at 0 with the day.
 */
const boxesToday = new PeriodState(daily, () => ({ taken: 0 }));
/**
 * No period here: the count goes on across days, unlike the thumbs-ups that a player may give.
 */
const thumbsOf = new PlayerState(() => ({ count: 0 }));
/**
 * -1 stands for a player who has had no rank yet.
 */
const bestRanks = new PlayerState(() => ({ rank: -1 }));

/** Whom the player can challenge, by the ranks that he has been told. */
const offers = new PlayerState(() => ({ times: 0, byRank: new Map<number, Contender>() }));

/** Residents fight one another, and try the players. */
const attacks = new Cycle([3 * 3600]);
const duelsOfResidents = 4;

// ---- how the player stands ----

function sendCounts(player: Player): void {
  player.send('31.16', 'pbLeiTaiDayTimeSync', {
    fighttime: fightsToday.used(player),
    dayboxstate: boxesToday.of(player).taken,
    daythumtime: thumbsToday.used(player),
  });
}

function sendStanding(player: Player): void {
  if (!isOpenTo(player)) refuse(locked);
  // `season.ends` closes the present stretch, be it a season or a pause. The same remainder is
  // therefore told as `endtime` during a season and as `starttime` between two.
  const left = Math.ceil(season.ends - seconds());
  sendCounts(player);
  player.send('31.4', 'pbLeiTaiUI', {
    open: isMatchDay(),
    myrank: rankOf(player),
    mypoint: pointsOf(player.server, player),
    endtime: isSeason() ? left : 0,
    starttime: isSeason() ? 0 : left,
    targets: targetsOf(player),
  });
}

function sendRecords(player: Player): void {
  player.send('31.11', 'pbUpdateLeiTaiRec', { newrec: recordsOf(player) });
}

/** Some stand near the player, some further off; whoever has no place yet begins at the end. */
function targetsOf(player: Player): Target[] {
  const offer = offers.of(player);
  const all = ranked(player.server);
  const own = all.indexOf(player);
  const middle = own < 0 ? all.length : own;
  // Counting `times` up changes the seed, so another call can bring other opponents: the player
  // with id 1000 draws with 1000 first and then with 1001.
  const dice = new Dice(idOf(player) + offer.times++);
  const near = all.map((_, index) => index).filter((index) => index !== own);
  // Nearest first. At equal distance the sort keeps the order of the list: for a player at index
  // 10 it begins with 9, 11, 8, 12.
  near.sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle));
  const chosen = new Set<number>();
  for (const circle of circles) {
    // A circle contains the smaller ones, so those already chosen are left out. The first draw is
    // among the 3 nearest, the second among the 5 that remain of the nearest 6.
    const free = near.slice(0, circle).filter((index) => !chosen.has(index));
    for (const index of dice.pick(free, 1)) chosen.add(index);
  }
  const places = [...chosen].sort((a, b) => a - b);
  // Replaces the former offer, so a rank from an older list may no longer be found. The keys begin
  // at 1, while the places in `all` begin at 0.
  offer.byRank = new Map(places.map((index) => [index + 1, all[index]!]));
  return [...offer.byRank].map(([rank, one]) => targetOf(player.server, one, rank));
}

function targetOf(server: Sandbox, one: Contender, rank: number): Target {
  const point = pointsOf(server, one);
  // A robot is its own id and is sent as such; a player or resident needs a glance.
  return isRobot(one) ? { botid: one, rank, point } : { target: glanceOf(one), rank, point };
}

// ---- a challenge ----

function fight(player: Player, { parm1: rank }: Request): void {
  if (!isOpenTo(player)) refuse(challenge.locked);
  if (!isMatchDay()) refuse(challenge.closed);
  // The contender is the one who was shown at this rank, even if somebody else has moved there
  // since.
  const other = offers.of(player).byRank.get(rank) ?? refuse(challenge.gone);
  if (!canAttack(player)) refuse(challenge.nobodyAttacks);
  // Comes before the fight is counted, so a player who can't pay loses nothing. The count below
  // has no limit, as fights beyond the free ones are paid for.
  if (fightsToday.used(player) >= freeFights) pay(player, ticket, challenge.poor);
  fightsToday.use(player, Infinity, challenge.poor);
  const { server } = player;
  // Has to be read before `holdSeries`, which changes the points of both.
  const before = { own: pointsOf(server, player), other: pointsOf(server, other) };
  // From 1 to 2^30. The number is the seed of the series, ties the battles to the summary below,
  // and names the series to `dealCards`.
  const id = 1 + Math.floor(Math.random() * 2 ** 30);
  const series = holdSeries(player, other, id);
  // The battles go out before the summary that refers to them by `resultid`.
  for (const fresult of series.battles) {
    player.send('31.8', 'pbLeiTaiFightResult', { resultid: id, fresult });
  }
  player.send('31.7', 'pbLeiTaiQueryFightRet', {
    resultid: id,
    myrank: rankOf(player),
    mypointold: before.own,
    mypointnew: pointsOf(server, player),
    targetpointold: before.other,
    targetpointnew: pointsOf(server, other),
    targetbotid: isRobot(other) ? other : 0,
    simpletarget: isRobot(other) ? undefined : glanceOf(other),
    myfinalwin: series.won,
  });
  dealCards(player, id);
  sendCounts(player);
  // Ranks may have moved, so the client gets a new offer, and the old one ends.
  player.send('31.6', 'pbLeiTaiRefreshRet', { targets: targetsOf(player) });
}

/** Lets two fight, moves their points, and tells those of them who are in the game. */
function holdSeries(attacker: Player, defender: Contender, seed: number) {
  const { server } = attacker;
  const series = fightSeries(attacker, defender, seed);
  const [winner, loser] = series.won ? [attacker, defender] : [defender, attacker];
  // 25 points of difference are worth one point: with 1000 against 1250 the winner gains 20 + 10 =
  // 30. From 375 points up it stays at 35, and a winner who stood 250 or more higher gets 10.
  const higher = (pointsOf(server, loser) - pointsOf(server, winner)) / 25;
  const gained = Math.round(Math.min(Math.max(usual + higher, fewest), most));
  addPoints(server, winner, gained);
  // The loser gives up half of it, rounded: 15 for a gain of 30, 18 for a gain of 35. The sum of
  // the points therefore grows with a series.
  addPoints(server, loser, -Math.round(gained / 2));
  countSeries(attacker);
  keepSeries(server, [attacker, defender], series);
  // After the points have moved, so that the new ranks are the ones told.
  for (const one of [attacker, defender]) if (!isRobot(one)) tellSeries(one);
  return series;
}

function tellSeries(player: Player): void {
  const rank = rankOf(player);
  const best = bestRanks.of(player);
  // A smaller rank is better, and 0 or less doesn't count as a place.
  if (rank > 0 && (best.rank < 0 || rank < best.rank)) best.rank = rank;
  // Residents keep their best rank for the records but have no client to tell.
  if (player instanceof Resident) return;
  sendRecords(player);
  player.send('31.12', 'pbLeiTaiNewRecNotice');
}

/** On days of fights the list moves on by itself, as soon as a player stands in it. */
function moveOn(server: Sandbox): void {
  // Without a player in the list nothing moves, and neither does it on days without fights.
  const players = server.players.filter((one) => rankOf(one) > 0);
  if (!isMatchDay() || players.length === 0) return;
  const dice = new Dice(attacks.number);
  // Taken once before the duels. Points that move during this round don't change who meets whom.
  const residents = ranked(server).filter((one) => one instanceof Resident);
  for (const attacker of dice.pick(residents, duelsOfResidents)) {
    // A resident attacks the one just above; the first has nobody above and attacks the second.
    const place = residents.indexOf(attacker);
    holdSeries(attacker, residents[place === 0 ? 1 : place - 1]!, attacks.number);
  }
  for (const player of players) {
    // The rank serves as an index among the residents: 5 picks the sixth. Someone ranked below
    // their number is met by the last of them.
    const place = Math.min(rankOf(player), residents.length - 1);
    holdSeries(residents[place]!, player, attacks.number);
  }
}

// ---- boxes, ranks and thumbs-ups ----

function takeBox(player: Player, { parm1: id }: Request): void {
  const { 奖励: goods, 次数: needed } = boxRows.get(id) ?? refuse(boxes.unknown);
  const today = boxesToday.of(player);
  // Box 2 has the bit 4. A box that was opened is refused as taken before the fights are looked
  // at.
  if (today.taken & (1 << id)) refuse(boxes.taken);
  if (fightsToday.used(player) < Number(needed)) refuse(boxes.tooFewFights);
  today.taken |= 1 << id;
  giveAndShow(player, goods);
  player.send('31.18', 'pbLeiTaiDayBoxRet');
  sendCounts(player);
}

/**
 * What the player has earned by fights but not opened; it is handed to `sendUntaken` for the end
 * of the day.
 */
function closedBoxes(player: Player): Goods {
  const { taken } = boxesToday.of(player);
  const fights = fightsToday.used(player);
  // With 5 fights and `taken` at 2, box 1 is left out as opened, and box 2 counts if it needs 5
  // fights or fewer.
  const earned = [...boxRows].filter(
    ([id, row]) => !(taken & (1 << id)) && Number(row.次数) <= fights,
  );
  return sumOf(...earned.map(([, row]) => row.奖励));
}

function sendRanks(player: Player): void {
  const { server } = player;
  const best = ranked(server).slice(0, longestList);
  player.send('31.17', 'pbLeiTaiQueryRankListRet', {
    infos: best.map((one, rank) => {
      // In this message `rank` begins at 0, while the targets carry ranks from 1.
      const point = pointsOf(server, one);
      if (isRobot(one)) return { rank, botid: one, point };
      const thumnum = rank < bestPlaces ? thumbsOf.of(one).count : 0;
      return { rank, sinfo: glanceOf(one), thumnum, point };
    }),
    histroyrank: bestRanks.of(player).rank,
  });
}

function praise(player: Player, { targetonlyid }: Request): void {
  const { server } = player;
  const other = findPlayer(server, targetonlyid) ?? refuse(thumbs.unknown);
  if (!ranked(server).slice(0, bestPlaces).includes(other)) refuse(thumbs.notAmongBest);
  // Refuses when the day's thumbs-ups are used up, and so stands before the count and the gift.
  thumbsToday.use(player, thumbsADay, thumbs.tooMany);
  const thumtime = ++thumbsOf.of(other).count;
  give(player, prestige);
  player.send('31.19', 'pbLeiTaiThumRet', { targetonlyid, thumtime });
  sendCounts(player);
}

/** What the places have earned. */
function endSeason(server: Sandbox): void {
  for (const [index, player] of ranked(server).entries()) {
    // The key of a band is its last place: with bands at 1, 3 and 10, index 3 is place 4 and falls
    // into the band of 10. Places beyond the last band get nothing.
    const goods = bands.find(([last]) => index < last)?.[1].赛季奖励;
    if (!goods || isRobot(player)) continue;
    // Hides the imported `season` within the loop; here it is just the wording of the letter.
    const season = { title: '跨服擂台赛季奖励', contest: '本赛季的跨服擂台' };
    rewardPlace(player, { ...season, place: index + 1, goods });
  }
}

/** By what is asked for. */
const answers: readonly Answer[] = [
  telling(sendStanding, (player, thecode) => player.send('31.4', 'pbLeiTaiUI', { thecode })),
  (player) => player.send('31.6', 'pbLeiTaiRefreshRet', { targets: targetsOf(player) }),
  telling(fight, (player, thecode) => player.send('31.7', 'pbLeiTaiQueryFightRet', { thecode })),
  telling(praise, (player, thecode) => player.send('31.19', 'pbLeiTaiThumRet', { thecode })),
  sendRanks,
  telling(
    (player, { parm1: card, parm2: series }) => {
      // Refuses by itself if the card can't be turned; then neither the plain answer nor the cards
      // go out, but `thecode`.
      turnCard(player, card, series);
      player.send('31.14', 'pbLeiTaiRandomPrizeRet');
      sendCards(player);
    },
    (player, thecode) => player.send('31.14', 'pbLeiTaiRandomPrizeRet', { thecode }),
  ),
  telling(takeBox, (player, thecode) => player.send('31.18', 'pbLeiTaiDayBoxRet', { thecode })),
];

/** The ring: three teams against three, on three days of the week. */
export default new Feature()
  .onReady((player) => {
    player.send('31.5', 'pbSyncWorldLev', { lev: worldLevel(player.server) });
    // `sendStanding` would refuse a player for whom the ring is still locked, so such a player
    // gets the counts alone.
    if (isOpenTo(player)) sendStanding(player);
    else sendCounts(player);
    sendRecords(player);
    if (mayChoose(player)) sendCards(player);
  })
  .onNext(season, (server) => {
    // The cycle has already moved on when this runs: `isSeason()` tells what has just begun, and
    // no season means that one has ended.
    if (isSeason()) beginSeason(server);
    else endSeason(server);
  })
  .onEnd(daily, sendUntaken('跨服擂台', closedBoxes))
  .onNext(daily, ({ online }) => online.filter(isOpenTo).forEach(sendStanding))
  .onNext(attacks, moveOn)
  .on('31.3', 'pbQueryLeiTai', (player, request) => answers[request.querytype]?.(player, request))
  .on('31.10', 'pbQueryCrossSvrDisplay', (player, { onlyid }) => {
    // An unknown id is answered too, with `notFound` and without a display.
    const other = findPlayer(player.server, onlyid);
    player.send('31.9', 'pbCrossDisplayInfo', {
      thecode: other ? 0 : notFound,
      display: other && profileOf(other),
    });
  });
