/*
 * Runs a contest for places that ends each week. Questions under 31.20 are sent through the
 * answers list by their querytype, while shares have a request of their own. Sending rivals to a
 * player also stores them in offers, and fight accepts nothing but a stored place whose holder is
 * still the same. The places themselves change through fightFor and attack; the code here checks,
 * charges, rewards and tells the players concerned. Timers start attacks, send new counts each
 * day, and give out the rewards of the week. Places count from 0, and -1 stands for none.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { clans, onlineOf } from '../players/clans';
import { deedListeners } from '../players/deeds';
import { giveTitles } from '../players/giveTitles';
import {
  attack,
  fightFor,
  firstThree,
  type Holder,
  holdersOf,
  isOnLadder,
  lineUp,
  placeOf,
  recordsOf,
  rivalPlaces,
  robotRow,
} from '../players/ladderPlaces';
import { rewardPlace } from '../players/letters';
import { fighting, unitsOf } from '../players/lineUps';
import {
  findPlayer,
  glanceOf,
  idOf,
  nameOf,
  personOf,
  powerOf,
  profileOf,
} from '../players/people';
import { Resident } from '../players/Resident';
import { hears } from '../players/relations';
import { type Goods, give, goodsOf, inIngots, pay, sumOf } from '../players/rewards';
import { placeOf as arenaPlaceOf } from '../players/standings';
import { wealthOf } from '../players/wealth';
import type { Draft } from '../protocol/Draft';
import { refuse, telling } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { Limit } from '../time/Limit';
import { daily, weekly } from '../time/periods';

type Request = netData.pbQueryTianti;
type Answer = (player: Player, request: Request) => void;

const notOpen = 1;

/** Results of a challenge, a purchase, a vote and a share. */
const challenge = { moved: 2, unknown: 3, noneLeft: 4, arenaTooLow: 6, nobodyFights: 9 };
const purchase = { noneLeft: 1, poor: 2 };
const voting = { noneLeft: 1, notAmongThem: 2 };
const sharing = { noClan: 1, away: 2, unknown: 3, tooSoon: 4, otherFault: 10 };

const worstArenaPlace = constantOf(202);
const freeFights = constantOf(204);
const mostBought = constantOf(205);
/**
 * The price of the next purchase, worked out in buy, starts at the first, grows by the second for
 * each one made that day, and never passes the third.
 */
const [firstPrice, priceStep, highestPrice] = [constantOf(206), constantOf(207), constantOf(208)];
const votesADay = constantOf(209);

const points = 12;
const prizes: { won: Goods; lost: Goods } = {
  won: '701014_30|701001_3000',
  lost: '701014_10|701001_1000',
};
/**
 * Kept as pairs of key and row, because reward compares a place with the key. The first key that
 * is large enough wins, so the order of the table matters.
 */
const bands = [...rowsOf('mydb_tiantijiangli_tbl')];
const titleRows = rowsOf('mydb_tiantititle_tbl');

const longestList = 50;
const longestReport = 20;
const pauseOfShares = 10;

/**
 * These three count by the day. The votes a hero has received, in votesFor, are a running total
 * that nothing here sets back.
 */
const fights = new Limit(daily);
const bought = new Limit(daily);
const votes = new Limit(daily);
const votesFor = new PlayerState(() => ({ count: 0 }));

/** The places that the player was offered since his last fight. */
const offers = new PlayerState(() => new Map<number, Holder>());
/**
 * The time of the last share in seconds. The 0 of somebody who never shared lies so far back that
 * his first share is not held up by the pause.
 */
const lastShare = new PlayerState(() => 0);

/** The best place ever had in the arena, 0 for none; "rich" accounts have been there before. */
const arenaPlaces = new PlayerState<number>(({ kind }) => (kind === 'rich' ? 12 : 0));

/** Now and again somebody attacks everybody who takes part. */
const attacks = new Cycle([4 * 3600]);

// ---- the screen ----

function sendScreen(player: Player): void {
  // More than a display: offerRivals stores the targets while the message is built, and without
  // that a later challenge would be refused.
  player.send('31.21', 'pbTiantiUI', {
    timeupdate: countsOf(player),
    myrank: placeOf(player),
    heros: heroesOf(player.server),
    simpleranks: holdersOf(player.server).slice(0, longestList).map(rowOf),
    leftsecs: Math.round(weekly.ends - seconds()),
    targets: offerRivals(player),
    topracerank: arenaPlaceOfAll(player),
  });
}

/**
 * fightmaxtime is the ceiling with all extra fights bought, not what is open now. With 5 free and
 * 5 for sale it is 10 from the start, while fight allows 5 plus those really bought.
 */
function countsOf(player: Player): Draft<netData.pbTiantiTimeUpdate> {
  return {
    votetime: votes.used(player),
    votemaxtime: votesADay,
    fighttime: fights.used(player),
    fightmaxtime: freeFights + mostBought,
    fightbuytime: bought.used(player),
    fightbuymaxtime: mostBought,
    point: wealthOf(player, points),
  };
}

function sendCounts(player: Player): void {
  player.send('31.22', 'pbTiantiTimeUpdate', countsOf(player));
}

/**
 * Notes the present arena place when it beats the stored one, then returns the best. With 12
 * stored, a 9 replaces it and a later 20 leaves the 9. Because 0 means none, it has to be tested
 * apart; as a plain number it would beat any real place.
 */
function arenaPlaceOfAll(player: Player): number {
  const now = arenaPlaceOf(player);
  const best = arenaPlaces.of(player);
  if (now > 0 && (best === 0 || now < best)) arenaPlaces.set(player, now);
  return arenaPlaces.of(player);
}

function heroesOf(server: Sandbox): Draft<netData.pbHeroInfo>[] {
  return firstThree(server).map(([therank, player]) => {
    return { therank, display: glanceOf(player), votes: votesFor.of(player).count };
  });
}

/** What robots are like stands in their table, which the client has too. */
function rowOf(holder: Holder, rank: number): Draft<netData.pbSimpleRankInfo> {
  // A holder that is a number is a robot and the id of its table row. When sendScreen maps over
  // the holders, the rank is the index in the list, so the first place is 0.
  if (typeof holder === 'number') return { rank, botid: holder, name: robotRow(holder).名字 };
  const { id, name, level: lev, sex, head, body, border } = personOf(holder);
  return {
    rank,
    onlyid: id,
    name,
    clanname: clans.of(holder)?.name ?? '',
    headid: head,
    sex,
    lev,
    fightscore: powerOf(holder, lineUp),
    bodyid: body,
    headframeid: border,
  };
}

// ---- rivals and challenges ----

function offerRivals(player: Player): Draft<netData.pbSimpleRankInfoEx>[] {
  const holders = holdersOf(player.server);
  return rivalPlaces(player).map((place) => {
    const holder = holders[place]!;
    // This adds to earlier offers instead of replacing them, so a rival from an older list can be
    // challenged until the next fight clears the map. A place offered again gets its present
    // holder.
    offers.of(player).set(place, holder);
    return { basemsg: rowOf(holder, place), cards: cardsOf(holder) };
  });
}

/**
 * The item fields carry heroes here: itemid is the card and itemcount its level. Robots send no
 * cards.
 */
function cardsOf(holder: Holder): netData.stBaseItemInfo[] {
  if (typeof holder === 'number') return [];
  const { formations, formationOnlyIds } = profileOf(holder);
  const team = formationOnlyIds![lineUp]!.onlyId!;
  const heroes = formations!.filter(({ cardonlyid }) => team.includes(cardonlyid!));
  return heroes.map(({ cardid = 0, cardlev = 0 }) => ({ itemid: cardid, itemcount: cardlev }));
}

/**
 * The checks come before fights.use, so a refused challenge uses up no fight and leaves the offers
 * as they were. The place must have been offered, its holder unchanged, the arena place good
 * enough and the line-up not empty.
 */
function fight(player: Player, { parm1: place }: Request): void {
  const { server } = player;
  const rival = offers.of(player).get(place) ?? refuse(challenge.unknown);
  // Other fights and attacks may have moved the holder since the offer. Without this test the
  // player would meet somebody he did not choose.
  if (holdersOf(server)[place] !== rival) refuse(challenge.moved);
  const arenaPlace = arenaPlaceOfAll(player);
  if (arenaPlace === 0 || arenaPlace > worstArenaPlace) refuse(challenge.arenaTooLow);
  if (unitsOf(player, fighting(player, lineUp)).length === 0) refuse(challenge.nobodyFights);
  // The limit grows with purchases: 5 free fights and 2 bought ones allow 7 that day.
  fights.use(player, freeFights + bought.used(player), challenge.noneLeft);
  // The fight may change the places, so the player needs a new list of rivals before he can
  // challenge again.
  offers.of(player).clear();
  const { moves, record } = fightFor(server, player, place);
  // The loser of a fight is paid as well, with a smaller prize.
  const prize = record.win ? prizes.won : prizes.lost;
  give(player, prize);
  player.send('31.23', 'pbQueryTianTiFightRet', {
    targetbotid: typeof rival === 'number' ? rival : 0,
    targetonlyid: typeof rival === 'number' ? 0 : idOf(rival),
    targetrank: place,
    myoldrank: moves.own.before,
    mynewrank: moves.own.after,
    targetoldrank: moves.rival.before,
    targetnewrank: moves.rival.after,
    prizeitem: goodsOf(prize),
    fightresult: record,
  });
  if (typeof rival !== 'number') tellAttacked(rival);
  // Whoever shows himself is tried in his turn.
  if (fights.used(player) % 3 === 0 && attack(player)) tellAttacked(player);
  // Sent after the possible attack on the player, so that its record is included.
  sendReports(player);
  sendCounts(player);
  // Places 0, 1 and 2 are the first three. Somebody without a place has -1, which is also below 3,
  // so the second test is needed to keep out those who did not move.
  if (moves.own.after < 3 && moves.own.after !== moves.own.before) tellFirstThree(player);
}

/**
 * Reads the place at the time of sending, so it has to be called after the places have changed.
 */
function tellAttacked(player: Player): void {
  player.send('31.29', 'pbTiantiNewRec', { newrank: placeOf(player) });
  sendReports(player);
}

/** Everybody hears of a new first one. */
function tellFirstThree(climber: Player): void {
  const { server } = climber;
  const heros = heroesOf(server);
  for (const one of server.online) {
    one.send('31.36', 'pbTiantiGodUpdate', { heros });
    // The chat notice is for a new holder of place 0. For places 1 and 2 just the list of heroes
    // is sent.
    if (placeOf(climber) > 0) continue;
    const onlyids = [idOf(climber)];
    one.send('2.28', 'stChatNotice', {
      nID: 22,
      szSrcName: [nameOf(climber)],
      onlyids,
      nParam: [1],
    });
  }
}

function sendReports(player: Player): void {
  const ofHeroes = firstThree(player.server).flatMap(([, hero]) => recordsOf(hero));
  // When two of the first three fought each other, both may hold the same record. The map keeps
  // one for each recordid, and the sort puts the highest id first.
  const each = new Map(ofHeroes.map((record) => [record.recordid, record]));
  const latest = [...each.values()].sort((a, b) => Number(b.recordid) - Number(a.recordid));
  player.send('31.25', 'pbUpdateTiantiRecs', {
    records: recordsOf(player).slice(0, longestReport),
    rmbrecords: latest.slice(0, longestReport),
  });
}

// ---- purchases, votes and shares ----

function buy(player: Player): void {
  const times = bought.used(player);
  // Tested before pay, although bought.use tests it again, so that nobody pays for a purchase
  // beyond the limit. The purchase is counted after pay, so one that the player cannot afford does
  // not count.
  if (times >= mostBought) refuse(purchase.noneLeft);
  // With 20, 10 and 50 the five purchases cost 20, 30, 40, 50 and 50; the last would be 20 + 10 *
  // 4 = 60.
  const price = Math.min(firstPrice + priceStep * times, highestPrice);
  pay(player, inIngots(price), purchase.poor);
  bought.use(player, mostBought, purchase.noneLeft);
  player.send('31.30', 'pbTianTiBuyTimeRet');
  sendCounts(player);
}

function vote(player: Player, { parm3 }: Request): void {
  const [, hero] =
    firstThree(player.server).find(([, one]) => idOf(one) === Number(parm3)) ??
    refuse(voting.notAmongThem);
  // Spent after the hero was found, so a vote for somebody outside the first three costs nothing.
  votes.use(player, votesADay, voting.noneLeft);
  const votetime = ++votesFor.of(hero).count;
  player.send('31.31', 'pbTianTiThumbRet', { targetonlyid: parm3, votetime });
  sendCounts(player);
}

/** By the kind of share: the clan, one player, the server, all servers. */
const readers: readonly ((player: Player, id: netData.Id) => readonly Player[])[] = [
  (player) => onlineOf(player.server, clans.of(player) ?? refuse(sharing.noClan)),
  (player, id) => {
    // An unknown id and a player who is away get the same answer.
    const reader = findPlayer(player.server, id);
    return reader?.isPresent ? [reader] : refuse(sharing.away);
  },
  ({ server }) => server.online,
  ({ server }) => server.online,
];

function share(player: Player, { fightid, onlyid, sharetype }: netData.pbTiantiShareRec): void {
  const rec = recordsOf(player).find(({ recordid }) => recordid === Number(fightid));
  if (!rec) refuse(sharing.unknown);
  // The pause is in seconds and holds for the player, whichever record or kind of share he
  // chooses.
  if (seconds() - lastShare.of(player) < pauseOfShares) refuse(sharing.tooSoon);
  // The readers are found before the time is stored, so a share refused for want of a clan or a
  // reader starts no pause.
  const listeners = (readers[sharetype] ?? refuse(sharing.otherFault))(player, onlyid);
  lastShare.set(player, seconds());
  const { id, name, level: srclev, head: headid, border } = personOf(player);
  const shared = {
    srcplayeronlyid: id,
    srcname: name,
    headid,
    srclev,
    sharetype,
    clanpower: clans.of(player)?.members.get(player)?.job ?? 0,
    rec,
    srcheadframeid: border,
  };
  // An answer without thecode means success; refusals send the same message with one.
  player.send('31.34', 'pbTiantiShareRecRet');
  for (const one of listeners) {
    if (hears(one, player)) one.send('31.35', 'pbTiantiShareRecGot', shared);
  }
}

// ---- the end of a season ----

function reward(server: Sandbox): void {
  for (const [place, player] of holdersOf(server).entries()) {
    // Robots and Residents hold places but get no letters or titles.
    if (typeof player === 'number' || player instanceof Resident) continue;
    const row = bands.find(([last]) => place <= last)?.[1];
    const title = titleRows.get(place)?.称号;
    if (title) giveTitles(player, [Number(title)], Math.round(weekly.ends));
    // The title was handled before this, so a place outside the bands can still bring one.
    if (!row) continue;
    const goods = sumOf(row.赛季奖励显示, row.特殊奖励显示);
    const season = { title: '跨服天梯赛季奖励', contest: '上个赛季的跨服天梯' };
    rewardPlace(player, { ...season, place: place + 1, goods });
  }
}

/** By what is asked for. */
const answers: readonly Answer[] = [
  (player) => {
    // The position in this list is the querytype: screen, fight, new rivals, purchase, vote.
    // Changing the order would send requests to the wrong handler.
    if (isOnLadder(player)) sendScreen(player);
    else player.send('31.21', 'pbTiantiUI', { thecode: notOpen });
  },
  telling(fight, (player, thecode) => player.send('31.23', 'pbQueryTianTiFightRet', { thecode })),
  (player) => player.send('31.26', 'pbUpdateTiantiTargets', { targets: offerRivals(player) }),
  telling(buy, (player, thecode) => player.send('31.30', 'pbTianTiBuyTimeRet', { thecode })),
  telling(vote, (player, thecode) => player.send('31.31', 'pbTianTiThumbRet', { thecode })),
];

/** Also when the clock was moved; who is not let in yet need not know. */
/** Whoever is not there yet may come with his next level, and has fights left then. */
function greet(player: Player): void {
  if (isOnLadder(player)) {
    sendScreen(player);
    sendReports(player);
  } else sendCounts(player);
}

const present = (server: Sandbox) => server.online.filter(isOnLadder);

// The best arena place decides who may challenge here. Asking for it after arena fights also
// stores an improvement before a later, worse place can hide it.
deedListeners.push((player, deed) => {
  if (deed !== 'arenaFights') return;
  player.send('31.32', 'pbTiantiTopRankChange', { racerank: arenaPlaceOfAll(player) });
});

/** The ladder of all servers: places to be fought for, votes and shares. A season is a week. */
export default new Feature()
  .onReady(greet)
  .onNext(attacks, (server) => {
    // attack tells whether one took place; without one there is nothing to report.
    for (const one of server.players) if (attack(one)) tellAttacked(one);
  })
  .onNext(daily, (server) => present(server).forEach(sendCounts))
  .onNext(weekly, (server) => {
    // Rewards go by the places held at this moment, before the new screens are sent.
    reward(server);
    present(server).forEach(sendScreen);
  })
  .on('31.20', 'pbQueryTianti', (player, request) => answers[request.querytype]?.(player, request))
  .on(
    '31.33',
    'pbTiantiShareRec',
    telling(share, (player, thecode) => player.send('31.34', 'pbTiantiShareRecRet', { thecode })),
  );
