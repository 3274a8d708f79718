/*
 * Lets players fight drawn rivals for points and tiers, in seasons of two halves, and rewards them
 * for it. A request is led to its handler by `eType`: `match` draws a rival and keeps him in
 * `rivals`, and `challenge` spends a match on him and counts the fight into the standing of the
 * season. The daily limits `used` and `bought` together decide how many matches are left. When the
 * cycle `seasons` turns, rewards go out by letter, the best get titles after a second half, and
 * first rewards that were not claimed are sent after the player.
 */
import { ChatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/ChatType';
import { KROperType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/crossServer/kingsRoad/KROperType';
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { clans, onlineOf } from '../players/clans';
import { did } from '../players/deeds';
import { giveTitles } from '../players/giveTitles';
import { sendLetter } from '../players/letters';
import { unitsOf } from '../players/lineUps';
import { findPlayer, idOf, personOf, powerOf, profileOf } from '../players/people';
import { briefingOf, findBattle } from '../players/Records';
import { hears } from '../players/relations';
import { coinsOf, type Goods, give, giveAndShow, goodsOf, pay, sumOf } from '../players/rewards';
import { sendUntaken } from '../players/untaken';
import { changeValue, vipOf } from '../players/wealth';
import type { Draft } from '../protocol/Draft';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import {
  drawRival,
  fightRival,
  fightsOfMasters,
  lineUp,
  ownFights,
  type Rival,
} from '../tiers/matches';
import { tierAt, tiers } from '../tiers/progress';
import {
  countFight,
  isMember,
  placeIn,
  rankedIn,
  type Standing,
  seasonNow,
  seasons,
  standingIn,
  standingOf,
} from '../tiers/standings';
import { clock } from '../time/Clock';
import { Limit } from '../time/Limit';
import { daily } from '../time/periods';

type Request = netData.stReturnDuanweiUIData;
type Answer = (player: Player, request: Request) => void;

/** The code under which the client hears of results, and those that it knows. */
const resultCode = '31.72';
/**
 * Only `bought` reports a success; the others are reasons to refuse.
 */
const results = {
  locked: 1,
  notNow: 2,
  noMatches: 5,
  noPurchases: 7,
  poor: 8,
  bought: 9,
  vipTooLow: 10,
  noReward: 11,
  noRival: 14,
  noLineUp: 15,
};

/** The currency that matches bring. */
const tierPoints = 31;

const freeMatches = constantOf(276);
/**
 * One row for each purchase of a day, found by its number, so the length of the table is also the
 * daily limit.
 */
const prices = rowsOf('mydb_duanweixiaohao_tbl');

/**
 * Goods as text, with id and amount joined by `_` and entries parted by `|`: a win brings 30 of
 * 701026 and 2000 of 701013.
 */
const prizeForWin = '701026_30|701013_2000';
const prizeForDefeat = '701026_10|701013_800';

/** The last hour of a season belongs to the counting. */
const counting = 3600;

const longestList = 50;
/** For the first places of a season. */
const titles = rowsOf('mydb_quanju_tbl').get(315)!['说明|des'].split('|').map(Number);

const channels: readonly number[] = [ChatType.GUILD, ChatType.WORLD, ChatType.CS];
const shareEvery = constantOf(324);

/**
 * Both limits count by the day. With 2 matches bought, a player may fight `freeMatches` + 2 times
 * that day.
 */
const used = new Limit(daily);
const bought = new Limit(daily);
/**
 * Holds the rival from `match` until `challenge` uses him up; null means that none is drawn.
 */
const rivals = new PlayerState<Rival | null>(() => null);
const lastShare = new PlayerState(() => 0);

function sendStanding(player: Player): void {
  const { tier, points, buffer, series, claimed, fights } = standingOf(player);
  const season = seasonNow();
  const last = standingIn(player, season - 1);
  // The cycle counts halves, and a season is a round of two. Round 3 consists of halves 6 and 7,
  // so it begins with half 6 and ends when half 8 begins.
  const first = 2 * seasons.round;
  player.send('31.72', 'stReturnDuanweiMainUIData', {
    seasonIndex: season,
    ullOnlyId: idOf(player),
    seasonBeginTime: seasons.beginOf(first),
    seasonEndTime: seasons.beginOf(first + 2),
    dwVal: points,
    dwTmpVal: buffer,
    dwIndex: tier,
    nMatchVal: used.used(player),
    nBuyVal: bought.used(player),
    nMyRank: placeIn(player, season),
    firstPrize: claimed,
    nOldMaxId: last?.fights ? last.bestTier : 0,
    nHalfVal: seasons.phase,
    nGradePlayNum: series.fights,
    nGradeWins: series.wins,
    bHadplay: fights > 0,
  });
}

function greet(player: Player): void {
  // The client does not get these points with the role.
  changeValue(player, tierPoints, 0);
  tellStanding(player);
}

/** For what the client has not asked for: who cannot take part yet need not know. */
function tellStanding(player: Player): void {
  if (isMember(player)) sendStanding(player);
}

// ---- matches ----

function match(player: Player): void {
  if (!isMember(player)) refuse(results.locked);
  // The round ends where half 2 * round + 2 begins. With 3599 seconds left no rival is given any
  // more; with exactly 3600 there still is one.
  if (seasons.beginOf(2 * seasons.round + 2) - clock.now < counting) refuse(results.notNow);
  if (unitsOf(player, lineUp).length === 0) refuse(results.noLineUp);
  // Only looked at here. The match is spent in `challenge`, so seeing a rival costs nothing.
  if (used.used(player) >= freeMatches + bought.used(player)) refuse(results.noMatches);
  // Whoever has lost sight of an opponent meets the same again.
  const rival = rivals.of(player) ?? drawRival(player) ?? refuse(results.noRival);
  rivals.set(player, rival);
  // For a rival without a player behind him `dstInfo` stays empty, and the client has the robot's
  // id and the tier to go by.
  player.send('31.73', 'stReturnDuanweiDstPlayer', {
    ullOnlyId: idOf(player),
    dstInfo: rival.player && profileOf(rival.player),
    dstRobotId: rival.robot,
    dstDwId: rival.tier,
    IsQueryMatch: true,
  });
}

function challenge(player: Player): void {
  const rival = rivals.of(player) ?? refuse(results.noRival);
  // Asked again, since the line-up may have been emptied after the rival was drawn.
  if (unitsOf(player, lineUp).length === 0) refuse(results.noLineUp);
  // Refuses when no match is left, and does so before the rival is cleared, so he is still there
  // after more matches are bought. From here on the match is spent, whether it is won or lost.
  used.use(player, freeMatches + bought.used(player), results.noMatches);
  rivals.set(player, null);
  const { record, damage } = fightRival(player, rival);
  const standing = standingOf(player);
  // `countFight` changes the standing in place, so the old values must be copied first for the
  // message. A shallow copy is enough, as only tier, points and buffer are read from it.
  const before = { ...standing };
  countFight(standing, record.win, damage, rival.side);
  const prize = record.win ? prizeForWin : prizeForDefeat;
  give(player, prize);
  if (record.win) did(player, 'tierWins');
  player.send('31.74', 'stReturnDuanweiBattleResult', {
    ullOnlyId: idOf(player),
    fightresult: record,
    prizes: goodsOf(prize),
    oldId: before.tier,
    newId: standing.tier,
    oldVal: before.points,
    newVal: standing.points,
    oldTmpVal: before.buffer,
    newTmpVal: standing.buffer,
    seasonIndex: seasonNow(),
    maxId: standing.bestTier,
  });
  sendStanding(player);
}

function buyMatch(player: Player): void {
  // The number of this purchase within the day: after 2 it is 3, and row 3 holds its price and the
  // vip level it needs. Without such a row nothing more can be bought.
  const number = bought.used(player) + 1;
  const row = prices.get(number) ?? refuse(results.noPurchases);
  if (vipOf(player) < Number(row.需要vip等级)) refuse(results.vipTooLow);
  // Paid before the purchase is counted, so whoever is too poor does not lose one of the day's
  // purchases.
  pay(player, coinsOf(row.消耗资源), results.poor);
  bought.use(player, prices.size, results.noPurchases);
  player.result(resultCode, results.bought, { parm1: number });
}

/** The tiers that were reached, and whose first rewards wait. */
const unclaimed = ({ claimed, bestTier }: Standing) =>
  [...tiers].filter(
    ([id, { firstReward }]) => claimed < id && id <= bestTier && firstReward !== '0',
  );

/** The first reward of the next tier that has one. */
function claim(player: Player): void {
  const standing = standingOf(player);
  // Takes one tier per request, the first in the order of `tiers`. With `claimed` 3 and `bestTier`
  // 6, tiers 4 to 6 come into question; if tier 4 has no reward, 5 is paid and `claimed` goes from
  // 3 to 5.
  const [tier, row] = unclaimed(standing)[0] ?? refuse(results.noReward);
  // This mark is what keeps a reward from being given twice; lower tiers count as claimed with it.
  standing.claimed = tier;
  giveAndShow(player, row.firstReward);
  player.send('31.76', 'stGetDuanweiFirstPrize', {
    ullOnlyId: idOf(player),
    firstPrize: tier,
    prizes: goodsOf(row.firstReward),
  });
}

// ---- what was ----

function sendSeason(player: Player, { parm, tarUllonlyId }: Request): void {
  const other = findPlayer(player.server, tarUllonlyId);
  const season = Number(parm);
  // A season above 0 means that one, and otherwise the seasons are taken together. If the player
  // is not found, or has not fought, the answer still goes out, with an empty `info`.
  const info = other && (season > 0 ? resultOf(other, season) : resultOfAll(other));
  player.send('31.77', 'stReturnDuanweiRecord', {
    ullOnlyId: tarUllonlyId,
    seasonIndex: season,
    info,
  });
}

function resultOf(player: Player, season: number): Draft<netData.stDwrPlayInfoDetail> | undefined {
  const standing = standingIn(player, season);
  return standing?.fights ? messageOf(standing, season, placeIn(player, season)) : undefined;
}

/** What was best in all seasons, and how the player stands now. */
function resultOfAll(player: Player): Draft<netData.stDwrPlayInfoDetail> | undefined {
  const now = seasonNow();
  // Seasons count from 1, the array from 0: in season 3 this looks up 1, 2 and 3, the current one
  // included.
  const all = Array.from({ length: now }, (_, index) => standingIn(player, index + 1));
  const fought = all.filter((one) => one !== undefined).filter(({ fights }) => fights > 0);
  // Must stay before `most`, because `Math.max` of nothing is -Infinity.
  if (fought.length === 0) return undefined;
  const sum = (value: (one: Standing) => number) => fought.reduce((to, one) => to + value(one), 0);
  const most = (value: (one: Standing) => number) => Math.max(...fought.map(value));
  const strongest = fought.flatMap((one) => one.strongest ?? []);
  // The current standing comes first and the totals overwrite parts of it. Tier, points and the
  // running streak therefore remain those of now, while fights and wins are summed and the bests
  // are the highest of the seasons fought.
  const together = {
    ...standingOf(player),
    fights: sum(({ fights }) => fights),
    wins: sum(({ wins }) => wins),
    bestStreak: most((one) => one.bestStreak),
    bestTier: most((one) => one.bestTier),
    bestPoints: most((one) => one.bestPoints),
    mostDamage: most((one) => one.mostDamage),
    strongest: strongest.sort((a, b) => b.score! - a.score!)[0] ?? null,
  };
  // Season 0 marks the summary of several seasons; the rank is that of the current one.
  return messageOf(together, 0, placeIn(player, now));
}

function messageOf(
  standing: Standing,
  seasonIndex: number,
  nRank: number,
): Draft<netData.stDwrPlayInfoDetail> {
  // May be null, in which case the fields about the strongest opponent stay empty.
  const { strongest } = standing;
  return {
    PlayCount: standing.fights,
    winCount: standing.wins,
    winsCount: standing.streak,
    maxDwId: standing.bestTier,
    maxDwVal: standing.bestPoints,
    maxDamage: standing.mostDamage,
    maxWins: standing.bestStreak,
    dstLev: strongest?.level,
    dstHeadId: strongest?.head,
    dstScoreVal: strongest?.score,
    dstName: strongest?.name,
    dstHeadFrame: strongest?.border,
    seasonIndex,
    nRank,
    DwId: standing.tier,
    dwVal: standing.points,
  };
}

/**
 * Called with 0 or 1 while the table `answers` is built, and returns the handler for that list.
 */
const sendFights =
  (bMaster: 0 | 1): Answer =>
  (player) => {
    const fights = bMaster ? fightsOfMasters(player.server) : ownFights(player);
    player.send('31.78', 'stReturnDuanweiBattleLog', {
      bMaster,
      ullOnlyId: idOf(player),
      info: fights.slice(0, longestList),
    });
  };

function sendBriefing(player: Player, { parm }: Request): void {
  const battle = findBattle(player.server, parm);
  // No message goes out for a battle that is not found.
  if (!battle) return;
  player.send('31.79', 'stReturnDuanweiBattleBriefing', {
    ullOnlyId: idOf(player),
    briefinginfo: briefingOf(battle),
  });
}

function sendBest(player: Player, { parm }: Request): void {
  const season = Number(parm);
  // As many places as there are titles, the same ones that `giveTitlesFor` rewards.
  const best = rankedIn(player.server, season).slice(0, titles.length);
  player.send('31.80', 'stReturnDuanweiTopRank', {
    nSeasonIndex: season,
    ullOnlyId: idOf(player),
    infos: best.map((one) => {
      const { name, body } = personOf(one);
      // Relies on `rankedIn` listing only players who have a standing in that season. The tier is
      // that of the season asked for, whereas the power is reckoned now.
      const nDwId = standingIn(one, season)!.tier;
      return { szName: name, nBodyId: body, nDwId, scoreVal: powerOf(one, lineUp) };
    }),
  });
}

/** The client makes a line of the chat of it. */
function share(player: Player, { parm }: Request): void {
  const shareType = Number(parm);
  const clan = clans.of(player);
  // Unknown channels, a missing clan and sharing too soon are passed over in silence. This check
  // is also what permits `clan!` below.
  if (!channels.includes(shareType) || (shareType === ChatType.GUILD && !clan)) return;
  if (seconds() - lastShare.of(player) < shareEvery) return;
  lastShare.set(player, seconds());
  const { server } = player;
  const { id, name, level: lev, head, border } = personOf(player);
  // WORLD and CS reach the same listeners, those online on this server; only `shareType` in the
  // message tells them apart.
  const listeners = shareType === ChatType.GUILD ? onlineOf(server, clan!) : server.online;
  for (const one of listeners.filter((listener) => hears(listener, player))) {
    one.send('2.75', 'stDuanweiSeasonRecordShare', {
      tarUllonlyId: id,
      shareType,
      headId: head,
      lev,
      headframeid: border,
      szName: name,
    });
  }
}

// ---- the end of a season ----

/** The best of a season have their titles until the end of the next one. */
function giveTitlesFor(server: Sandbox, season: number): void {
  // By now the new season has begun, so the end of the current round is the end of the season
  // after the one rewarded.
  const end = seasons.beginOf(2 * seasons.round + 2);
  for (const [place, player] of rankedIn(server, season).slice(0, titles.length).entries()) {
    giveTitles(player, [titles[place]!], end);
  }
}

/** What a season leaves behind; its first half takes nothing away. */
function untakenOf(player: Player): Goods {
  // Runs at the end of a half, when `phase` is still that of the ending one; 1 is the second half,
  // with which the season closes.
  const standing = seasons.phase === 1 ? standingIn(player, seasonNow()) : undefined;
  return standing ? sumOf(...unclaimed(standing).map(([, { firstReward }]) => firstReward)) : '';
}

/** Each half is rewarded by the tier in which it ends. */
function rewardHalf(server: Sandbox): void {
  // Runs after the turn, so the half that ended is the other one. When season 5 begins, the phase
  // is 0: half 1 of season 4 has ended. At phase 1 it was half 0 of the current season.
  const ended = 1 - seasons.phase;
  const season = ended === 1 ? seasonNow() - 1 : seasonNow();
  if (ended === 1) giveTitlesFor(server, season);
  // Whoever has not fought in the season gets neither letter nor prize, though he may have a
  // standing.
  const members = server.players.filter((player) => standingIn(player, season)?.fights);
  for (const player of members) {
    const { tier } = standingIn(player, season)!;
    const { name, reward: goods } = tiers.get(tier)!;
    const text = `第${season}赛季${ended === 1 ? '下' : '上'}半程结束，你的段位是{c:c0522d ${name}}，奖励随信附上，请查收。`;
    sendLetter(player, { title: '跨服段位赛季奖励', text, goods });
    const prizes = [{ ullOnlyId: idOf(player), dwVal: tier }];
    player.send('31.75', 'stSendDuanweiSeasonPrize', { half: ended, prizes });
  }
  // After the rewards, so that the members online see the standing of the half that has begun.
  server.online.forEach(tellStanding);
}

/**
 * Ends the half of the season, `/tiers`, and with `season` the whole of it; `/tiers?points=190` puts
 * the player there, and `tier=1` says that he has filled that tier.
 */
function step({ query }: WebRequest, server: Sandbox): string {
  if (!query.has('points')) {
    // In half 6, the first of round 3, the plain call leads to half 7 and `season` to half 8.
    const next = query.has('season') ? 2 * seasons.round + 2 : seasons.number + 1;
    clock.move(seasons.beginOf(next) - clock.now);
    return `It is ${clock}.`;
  }
  const player = server.player(query.get('username') ?? '');
  const points = Number(query.get('points'));
  // A missing `tier` becomes 0 and is then derived from the points. It must be given for someone
  // at the very top of a tier, where points alone do not say which side he is on.
  const tier = Number(query.get('tier')) || tierAt(points);
  const standing = standingOf(player);
  // Being put into a lower tier does not take away the best one reached.
  const bestTier = Math.max(standing.bestTier, tier);
  // Without a fight there would be no season to look back at.
  Object.assign(standing, { points, tier, bestTier, fights: Math.max(standing.fights, 1) });
  sendStanding(player);
  return `Now in tier ${tier}.`;
}

/** By what is asked for. */
const answers: { readonly [operation: number]: Answer | undefined } = {
  [KROperType.SUM_INFO]: sendStanding,
  [KROperType.FIND_TARGET]: match,
  [KROperType.CHLG_TARGET]: challenge,
  [KROperType.BUY_CHLG_T]: buyMatch,
  [KROperType.GET_LEV_RWD]: claim,
  [KROperType.SEASON_RST]: sendSeason,
  [KROperType.MY_CHLG_RCD]: sendFights(0),
  [KROperType.MASTER_CHLG_RCD]: sendFights(1),
  [KROperType.CHLG_SUM_INFO]: sendBriefing,
  [KROperType.TOP_PLAYER]: sendBest,
  [KROperType.GET_SHARE_RST]: sendSeason,
  [KROperType.SHARE_SEASON_RST]: share,
};

/** The ladder of tiers: matches, promotion series, seasons of four weeks and what is left of them. */
export default new Feature()
  .onReady(greet)
  .onNext(daily, ({ online }) => online.forEach(tellStanding))
  .onEnd(seasons, sendUntaken('跨服段位', untakenOf))
  .onNext(seasons, rewardHalf)
  .onWeb('/tiers', step)
  .on(
    '31.71',
    'stReturnDuanweiUIData',
    (player, request) => answers[request.eType]?.(player, request),
    resultCode,
  );
