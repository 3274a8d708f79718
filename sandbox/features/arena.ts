/*
 * Runs the arena, in which players fight rivals for points and places. Message 16.6 carries a
 * number that picks one of `answers`; a number beyond the list gets no answer, and refusals go out
 * under the code of the answer that was expected. A challenge is worked out at once, but `settle`
 * counts it and gives the prize when the fight ends. Standings hold points, fights and opened
 * boxes for a season, and the cycles at the end pay out by them before a new season clears them.
 * Free fights and bows are counted by the day.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import {
  attack,
  countFight,
  fightRival,
  findOthers,
  findRival,
  instance,
  isOpenTo,
  lineUp,
  logsOf,
  type Rival,
  rivalsOf,
  robotLosses,
} from '../players/arenaFights';
import { giveBorder } from '../players/borders';
import { did } from '../players/deeds';
import { endLostFight, fights, sendFight, tellEnd, unlessFighting } from '../players/fights';
import { giveTitles } from '../players/giveTitles';
import { rewardPlace } from '../players/letters';
import { fighting, unitsOf } from '../players/lineUps';
import { everybody, findPlayer, idOf, personOf, powerOf, profileOf } from '../players/people';
import { type Goods, give, goodsOf, pay, sumOf } from '../players/rewards';
import { beginSeason, placeOf, ranked, standings } from '../players/standings';
import { sendUntaken } from '../players/untaken';
import type { Draft } from '../protocol/Draft';
import { refuse, telling } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { Limit } from '../time/Limit';
import { PeriodState } from '../time/PeriodState';
import { daily, weekly } from '../time/periods';
import { day } from '../time/zone';

type Request = netData.stQueryRaceInfo;
type Answer = (player: Player, request: Request) => void;

const notOpen = 1;

/** Results of a challenge, of a box and of a bow. */
const challenge = {
  locked: 2,
  unknown: 3,
  poor: 5,
  tooFast: 8,
  stillFighting: 10,
  nobodyFights: 16,
};
const boxes = { unknown: 1, tooFewFights: 2, taken: 4, earlier: 5 };
/**
 * Shared by `bow` alone; the codes of a challenge and of a box have other meanings for the same
 * numbers.
 */
const bowing = { tooMany: 2, unknown: 3, self: 4, twice: 5 };

const freeFights = constantOf(21);
/**
 * Goods are written as the number of an item and how many of it, so this is one ticket.
 */
const ticket: Goods = `${constantOf(22)}_1`;
const boxRows = rowsOf('mydb_jingjichangzhoujiangli_tbl');
/**
 * Pairs of the last place of a band and its row. `bandOf` takes the first that fits, so they have
 * to stand in rising order.
 */
const bands = [...rowsOf('mydb_jingjichangjiangli_tbl')];

/** The title of the first places, which lasts a week. */
const risingStar = { title: 5, lastPlace: 100, lasts: 7 * day };

/** The border of the best of a season. */
const best = { border: 2, lastPlace: 10 };

const longestList = 50;
const bowsADay = 3;
const giftForBow: Goods = '701001_1000';

const freeUsed = new Limit(daily);
/**
 * Starts at 0, long ago, so the first challenge is not too fast.
 */
const lastChallenge = new PlayerState(() => 0);
/**
 * The ids of those to whom a player has bowed today; its size is also the number of his bows.
 */
const bows = new PeriodState(daily, () => new Set<number>());
/**
 * How many bows a player has received. Unlike the set above it does not start anew each day.
 */
const bowedTo = new PlayerState(() => 0);

/** So long after a fight somebody answers it. */
const rivalsThink = 240_000;

/** Now and again somebody attacks everybody who takes part. */
const attacks = new Cycle([4 * 3600]);

function sendRecord(player: Player): void {
  const { points, fights, box } = standings.of(player);
  player.send('16.7', 'stQueryRaceInfoRet', {
    rankindex: placeOf(player),
    racepoint: points,
    weekprizeindex: box,
    lefttime: Math.round(weekly.ends - seconds()),
    targets: rivalsOf(player),
    fighttime: fights,
    dayfreetime: freeUsed.used(player),
  });
}

/** For what the client has not asked for: who is not in the arena yet need not know. */
function tellRecord(player: Player): void {
  if (isOpenTo(player)) sendRecord(player);
}

// ---- a challenge ----

function fight(player: Player, { onlyid, parm1 }: Request): void {
  // The checks that cost nothing come first, so that nobody pays for a challenge that cannot take
  // place.
  if (!isOpenTo(player)) refuse(challenge.locked);
  if (seconds() - lastChallenge.of(player) < 1) refuse(challenge.tooFast);
  const rival = findRival(player, onlyid, parm1) ?? refuse(challenge.unknown);
  if (unitsOf(player, fighting(player, lineUp)).length === 0) refuse(challenge.nobodyFights);
  // A ticket is asked for once the free fights of the day are used up, and `pay` refuses whoever
  // has none.
  if (freeUsed.used(player) >= freeFights) pay(player, ticket, challenge.poor);
  else freeUsed.use(player, freeFights, challenge.poor);
  // Set after the payment: a refused challenge does not hold up the next one.
  lastChallenge.set(player, seconds());
  const record = fightRival(player, rival);
  // Tells whom the player meets, before the fight itself is sent. A robot has no profile, so there
  // `targetinfo` stays undefined.
  player.send('16.12', 'stRaceQueryTargetRet', {
    targetinfo: rival.player && profileOf(rival.player),
    targetname: rival.side.name,
    targetonlyid: rival.side.player,
    botid: rival.robot,
  });
  // The fight has been worked out already; points and prizes wait until it ends. `settle` tells
  // the result in a message of its own, 16.9.
  sendFight(player, record, (won) => {
    settle(player, rival, record, won);
    return null;
  });
}

/**
 * Counts a fight that has ended, for both sides, and gives the prize. The order matters: place,
 * points and streak are read after `countFight` has changed them.
 */
function settle(player: Player, rival: Rival, record: netData.pbFightResult, won: boolean): void {
  const { gained, lost } = countFight(player, rival, record, won);
  // The new place decides on the prize; without a place the last band applies, so every fight is
  // rewarded by some row.
  const row = bandOf(placeOf(player)) ?? bands.at(-1)![1];
  const prize = won ? row.挑战成功奖励 : row.挑战失败奖励;
  const { points, streak, fights } = standings.of(player);
  const { side } = rival;
  give(player, prize);
  did(player, 'arenaFights');
  honour(player);
  // `rival.points` are those from before the fight: a rival with 1000 who loses 12 is told as 988.
  const result = {
    iswin: won,
    myfinalracepoint: points,
    mychangeracepoint: gained,
    targetname: side.name,
    targetlev: side.level,
    targetsex: side.sex,
    targetchangeracepoint: lost,
    targetfinalracepoint: rival.points - lost,
    items: goodsOf(prize),
    mycwincount: streak,
    headid: side.head,
    targetheadframe: side.border,
  };
  tellEnd(player, () => player.send('16.9', 'pbRaceFightResult2Game', result));
  // Whoever shows himself is tried in his turn.
  if (fights % 3 === 1) setTimeout(() => attack(player), rivalsThink).unref();
  // New rivals are found before the record is sent, since the record lists them.
  findOthers(player);
  sendRecord(player);
}

/** Every fight that ends among the first places renews their title. */
function honour(player: Player): void {
  const { title, lastPlace, lasts } = risingStar;
  const place = placeOf(player);
  // Somebody without a place has -1, which a look at the last place alone would let through.
  if (place > 0 && place <= lastPlace) giveTitles(player, [title], seconds() + lasts);
}

/** Whoever looks for rivals has lost sight of his last fight, and hears how it has ended. */
function endOpenFight(player: Player): void {
  // Open fights from elsewhere, such as one against a boss, are left alone.
  if (fights.of(player).open?.record.insid === instance) endLostFight(player);
}

/**
 * The row for a place. If bands ended at 1, 3 and 10, place 2 would belong to the one ending at 3,
 * and place 11 to none.
 */
function bandOf(place: number): gameTables.mydb_jingjichangjiangli_tbl | undefined {
  return place > 0 ? bands.find(([last]) => place <= last)?.[1] : undefined;
}

// ---- boxes, ranks and bows ----

function openBox(player: Player, { parm1: id }: Request): void {
  const { 奖励: goods = '', 次数: fights } = boxRows.get(id) ?? refuse(boxes.unknown);
  const standing = standings.of(player);
  // Boxes open one after the other, so a single number says it all: with `box` at 2, boxes 1 and 2
  // are taken and 3 is next.
  if (id <= standing.box) refuse(boxes.taken);
  if (standing.fights < Number(fights)) refuse(boxes.tooFewFights);
  // Reached by somebody with fights enough for this box who has left out one before it.
  if (id > standing.box + 1) refuse(boxes.earlier);
  standing.box = id;
  give(player, goods);
  player.send('16.17', 'stAnswerQueryWeek2Game', { items: goodsOf(goods) });
  sendRecord(player);
}

/**
 * What a player has earned but not opened. With eight fights, enough for two boxes, and one of
 * them open, it is the goods of the second. The standing must still be that of the ending season.
 */
function closedBoxes(player: Player): Goods {
  const { box, fights } = standings.of(player);
  const earned = [...boxRows].filter(([id, row]) => box < id && Number(row.次数) <= fights);
  return sumOf(...earned.map(([, row]) => row.奖励));
}

function sendRanks(player: Player): void {
  const today = bows.of(player);
  player.send('16.10', 'stRaceRankList', {
    infos: ranked(player.server).slice(0, longestList).map(rowOf),
    onlyids: [...today],
    mytimes: bowedTo.of(player),
    worshiptime: today.size,
  });
}

/**
 * A line of the rank list. The power is that of the arena's own line-up, with which the player is
 * met there.
 */
function rowOf(player: Player): Draft<netData.stRaceListInfo> {
  const { id, name, sex, level: lev, head, body, border } = personOf(player);
  return {
    name,
    fightscore: powerOf(player, lineUp),
    lev,
    sex,
    racepoint: standings.of(player).points,
    worship: bowedTo.of(player),
    onlyid: id,
    headId: head,
    bodyId: body,
    headframe: border,
  };
}

/**
 * The order of the checks decides on the code: after three bows, a repeated one is still refused
 * as twice and not as too many.
 */
function bow(player: Player, { onlyid }: Request): void {
  const other = findPlayer(player.server, onlyid) ?? refuse(bowing.unknown);
  const today = bows.of(player);
  if (other === player) refuse(bowing.self);
  if (today.has(idOf(other))) refuse(bowing.twice);
  if (today.size >= bowsADay) refuse(bowing.tooMany);
  // Added before the answer is made, so `worshiptime` includes this bow.
  today.add(idOf(other));
  bowedTo.set(other, bowedTo.of(other) + 1);
  give(player, giftForBow);
  player.send('16.20', 'pbRaceWorshipRet', {
    prizeitems: goodsOf(giftForBow),
    targetonlyid: onlyid,
    worshiptime: today.size,
  });
}

// ---- rewards of the day and of the season ----

function rewardRanked(
  server: Sandbox,
  column: '每日奖励' | '赛季奖励',
  title: string,
  contest: string,
): void {
  // The list starts with the best, so index 0 is place 1.
  for (const [index, player] of ranked(server).entries()) {
    // Places after the last band, and bands with nothing in this column, get no letter.
    const goods = bandOf(index + 1)?.[column];
    if (goods) rewardPlace(player, { title, contest, place: index + 1, goods });
  }
}

/** By what is asked for. */
const answers: readonly Answer[] = [
  (player) => {
    // An open fight is settled first, so that the record sent below already has its points and
    // place.
    endOpenFight(player);
    findOthers(player);
    if (isOpenTo(player)) sendRecord(player);
    else player.send('16.7', 'stQueryRaceInfoRet', { thecode: notOpen });
  },
  sendRanks,
  telling(unlessFighting(fight, challenge.stillFighting), (player, thecode) =>
    player.send('16.12', 'stRaceQueryTargetRet', { thecode }),
  ),
  telling(openBox, (player, thecode) =>
    player.send('16.17', 'stAnswerQueryWeek2Game', { thecode }),
  ),
  (player) => {
    const infos = logsOf(player).slice(0, longestList);
    player.send('16.18', 'pbRaceFightSave', { infos });
  },
  telling(bow, (player, thecode) => player.send('16.20', 'pbRaceWorshipRet', { thecode })),
];

/** The arena: rivals, fights, places, boxes and bows. A season goes from Monday to Sunday. */
export default new Feature()
  .onReady(tellRecord)
  .onNext(attacks, (server) => {
    // Also those who are not online, as long as they have a place. The list is made before the
    // first attack, because attacks move places.
    const present = server.players.filter((one) => isOpenTo(one) && placeOf(one) > 0);
    present.forEach(attack);
  })
  .onNext(daily, (server) => {
    rewardRanked(server, '每日奖励', '竞技场排名奖励', '昨日的竞技场');
    server.online.forEach(tellRecord);
  })
  .onEnd(weekly, sendUntaken('竞技场', closedBoxes))
  .onNext(weekly, (server) => {
    // Rewards and borders go by the places of the old season, so they must come before
    // `beginSeason`, after which nobody has a place. The new state is told last.
    rewardRanked(server, '赛季奖励', '竞技场赛季奖励', '上个赛季的竞技场');
    for (const one of ranked(server).slice(0, best.lastPlace)) giveBorder(one, best.border);
    everybody(server).forEach(beginSeason);
    robotLosses.of(server).clear();
    server.online.forEach(tellRecord);
  })
  .on('16.6', 'stQueryRaceInfo', (player, request) =>
    answers[request.querytype]?.(player, request),
  );
