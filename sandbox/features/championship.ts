/*
 * Drives a championship on each server from a shared schedule and tells clients about it. At each
 * step of the cycle goOn starts a new championship if one is due, decides the round that is over,
 * and then draws the next round or ends the whole. Deciding a round settles the bets on it, and
 * the ranking at the end determines the reward letters. Requests read the same current
 * championship, and bets and records are allowed or refused by the step that the schedule is in.
 */
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { type Bout, lineUp } from '../championship/Bout';
import {
  type Bet,
  betMessage,
  betOn,
  betsOf,
  coinsOf,
  place,
  settle,
  takeFreeCoins,
} from '../championship/bets';
import { Championship, finalists } from '../championship/Championship';
import * as schedule from '../championship/schedule';
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { deedListeners } from '../players/deeds';
import { sendLetter } from '../players/letters';
import { hasOpened } from '../players/openings';
import { personOf, powerOf, rankedBy } from '../players/people';
import { hallVisits, Records } from '../players/Records';
import { Resident } from '../players/Resident';
import { standings } from '../players/standings';
import type { Draft } from '../protocol/Draft';
import { refuse, telling } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { rowsOf } from '../tables';
import { clock } from '../time/Clock';

const { cycle, isOpen, now, roundOf } = schedule;

const closed = 1;
const wrongStep = 2;

/** Results of a record, of free coins and of a bet. */
const unknownFight = 1;
const notFought = 2;
const takenAlready = 3;
const betAlready = 3;
const noFight = 4;
const poor = 5;
const otherFault = 6;

/** Kinds of fights that clients are told of, and of bets. */
const [own, offered, last] = [0, 1, 2];
const [lastBet, newBet] = [0, 1];

/**
 * Limits the entrants and is also the last place with a reward.
 */
const most = 128;

/** The last place that gets each of the rewards. */
const lastPlaces = [1, 2, 3, 4, 8, 16, 32, most];
/**
 * Matched with lastPlaces by position alone, so the rows must stand in the order of those places.
 */
const rewards = [...rowsOf('mydb_guanjunsaijiangli_tbl_utf8').values()];

const finals = new Records(9, 62);

/**
 * The counter lives outside begin, so all championships of a server draw their ids from it.
 * sendRecord depends on distinct ids, as it searches the bouts of a player's bets together with
 * the current ones.
 */
const championships = new ServerState((server) => {
  let id = 0;
  const begin = (players = entrants(server)) => new Championship(cycle.round, players, () => ++id);
  return { current: begin(), begin };
});
const championshipOf = (server: Sandbox) => championships.of(server).current;

/** The best of the arena take part, whether they want to or not. */
function entrants(server: Sandbox): Player[] {
  // Those who cannot take part are removed before the cut, so they use up none of the 128 places.
  const ranked = rankedBy(server, (player) => standings.of(player).points);
  return ranked.filter(isAble).slice(0, most);
}

/**
 * A line-up without any power keeps a player out, even when the feature is open to him.
 */
const isAble = (player: Player) =>
  hasOpened(player, FunID.CHAPIONSHIP) && powerOf(player, lineUp) > 0;

/** The residents have had a championship before the first one, so that there is something to watch. */
hallVisits.unshift((server) => {
  // Kept finals of any kind make this unnecessary, so it does its work only while there are none.
  if (finals.of(server).length > 0) return;
  const residents = entrants(server).filter((one) => one instanceof Resident);
  // This championship is never stored as the current one; only its finals are kept.
  const earlier = championships.of(server).begin(residents.slice(0, finalists));
  earlier.decide(schedule.final);
  keepFinals(server, earlier.bouts);
});

function keepFinals(server: Sandbox, bouts: readonly Bout[]): void {
  for (const { place: at, record } of bouts) {
    // Bouts of the trials are left out of the kept records.
    if (roundOf(at.round).period !== schedule.trials) finals.keep(server, record);
  }
}

// ---- what clients are told ----

function greet(player: Player): void {
  const championship = championshipOf(player.server);
  // Admission comes before the messages below, because sendOpening tells the client whether the
  // player is in.
  if (isAble(player)) championship.admit(player);
  sendPhase(player);
  const bout = championship.boutOf(player);
  if (bout) {
    // A bout counts as the player's own only while its round is on. If his latest was in round 3
    // and round 4 has begun, it is announced as the last one.
    const noticetype = isOpen() && bout.place.round === now().round ? own : last;
    player.send('16.53', 'pbClNoticeVersusInfo', { noticetype, versusInfo: bout.message });
  }
  sendOffer(player);
  sendOpening(player);
  sendBet(player, lastBet);
}

// Whoever reaches the level takes part from then on, not from his next login.
deedListeners.push((player, deed) => {
  // The check for membership keeps a player who is already in from being greeted again at every
  // level.
  if (deed === 'level' && isAble(player) && !championshipOf(player.server).has(player))
    greet(player);
});

function sendPhase(player: Player): void {
  if (!isOpen()) return;
  const { round, step } = now();
  const { period, index } = roundOf(round);
  player.send('16.49', 'pbClPeriodTrans', {
    clperiod: period,
    roundindex: index,
    roundperiod: step,
    nextroundperiodtime: cycle.ends,
  });
}

function sendOpening(player: Player): void {
  player.send('16.54', 'pbClNoticeOpenInfo', {
    open: isOpen(),
    isjoin: championshipOf(player.server).has(player),
    nextopentime: schedule.nextOpening(),
  });
}

function sendOffer(player: Player): void {
  const bout = championshipOf(player.server).offered(now().round);
  if (!bout) return;
  player.send('16.53', 'pbClNoticeVersusInfo', { noticetype: offered, versusInfo: bout.message });
}

/** The bet on what is offered, or the last one. Whoever has never bet hears of the coins all the same. */
function sendBet(player: Player, updatetype: number): void {
  const bout = championshipOf(player.server).offered(now().round);
  // While a bout is offered, the bet on that bout is shown even if older bets exist.
  const bet = bout ? betOn(player, bout) : betsOf(player)[0];
  player.send('16.58', 'pbClUpdateBetInfo', {
    updatetype,
    curbetcoin: coinsOf(player),
    betinfo: bet && totalOf(player, bet),
  });
}

const totalOf = (player: Player, bet: Bet): Draft<netData.pbClBetTotalSingle> => ({
  betinfo: betMessage(player, bet),
  fightinfo: bet.bout.message,
});

// ---- the course of a championship ----

/**
 * Goes on with the next step. When the clock was moved far, the championships on the way are left out,
 * but for the one that was under way, and those with rewards.
 */
function goOn(server: Sandbox): void {
  const state = championships.of(server);
  if (cycle.round !== state.current.number) {
    // Returning here leaves the old championship as the current one, so the numbers still differ
    // at the next step and the question is asked again.
    if (clock.late > schedule.whole && !schedule.isRewarded()) return;
    // The entrants are chosen at this moment, from the standings as they are now.
    state.current = state.begin();
    server.online.forEach(sendOpening);
  }
  const { round, step } = now();
  // A round is decided when the next one is being prepared: the prepare step of round 4 ends round
  // 3, and round 0 has nothing before it. This has to come before end, which rewards by the
  // ranking that the last round still changes.
  if (step === schedule.prepare && round > 0) endRound(server, round - 1);
  if (!isOpen()) end(server);
  else if (step === schedule.bet) drawRound(server, round);
  server.online.forEach(sendPhase);
}

function drawRound(server: Sandbox, round: number): void {
  const championship = championshipOf(server);
  // The draw must come first, since both the player's own bout and the offered one are looked up
  // in its outcome.
  championship.draw(round);
  for (const player of server.online) {
    const bout = championship.rounds[round]!.find((one) => one.has(player));
    if (bout) {
      player.send('16.53', 'pbClNoticeVersusInfo', { noticetype: own, versusInfo: bout.message });
    }
    sendOffer(player);
    sendBet(player, lastBet);
  }
}

function endRound(server: Sandbox, round: number): void {
  const championship = championshipOf(server);
  // Winners are read from the bouts below, so the round has to be decided before anything is kept,
  // told or settled.
  championship.decide(round);
  const bouts = championship.rounds[round]!;
  const { period, index } = roundOf(round);
  keepFinals(server, bouts);
  const results = bouts.map(({ id: fightid, winner: winside }) => ({ fightid, winside }));
  for (const player of server.online) {
    player.send('16.59', 'pbClNoticeFightResult', { period, round: index, results });
  }
  // Results go only to those online, but bets are settled for all players of the server, so nobody
  // has to be present to be paid.
  for (const player of server.players) {
    for (const bet of settle(player)) {
      const curbetcoin = coinsOf(player);
      player.send('16.60', 'pbClNoticeBetResult', { curbetcoin, betInfo: betMessage(player, bet) });
    }
  }
}

function end(server: Sandbox): void {
  if (schedule.isRewarded()) rewardPlaces(server);
  server.online.forEach(sendOpening);
}

function rewardPlaces(server: Sandbox): void {
  for (const [index, player] of championshipOf(server).ranking.entries()) {
    // The index counts from 0 and the places from 1, so the first place greater than the index is
    // the right one. Index 4, the fifth place, finds 8 and with it the fifth row. Past the last
    // place findIndex gives -1, and there is no row.
    const row = rewards[lastPlaces.findIndex((place) => index < place)];
    // Residents keep their places in the ranking but get no letter; nobody moves up for them.
    if (!row || player instanceof Resident) continue;
    const text = `本届冠军赛中，你获得{c:c0522d 第${index + 1}名}，奖励随信附上，请查收。`;
    sendLetter(player, { title: '冠军赛奖励', text, goods: row.奖励内容 });
  }
}

// ---- requests ----

function sendRanks(player: Player): void {
  const championship = championshipOf(player.server);
  const infos = championship.ranking.map((one): Draft<netData.pbClChartSingle> => {
    const { id, name, level: lev, sex, head, body, border } = personOf(one);
    return {
      name,
      lev,
      sex,
      championpoint: championship.pointsOf(one),
      fightscore: powerOf(one, lineUp),
      headId: head,
      bodyId: body,
      onlyid: id,
      headframeid: border,
    };
  });
  player.send('16.50', 'pbClQueryChart', { infos });
}

function sendFights(player: Player, { period }: netData.pbClQueryFightInfo): void {
  const { bouts } = championshipOf(player.server);
  // Clients ask by period, which can span several rounds, so each bout's round is translated
  // first.
  const wanted = bouts.filter(({ place: { round } }) => roundOf(round).period === period);
  player.send('16.51', 'pbClQueryFightInfo', {
    period,
    infos: wanted.map(({ message }) => message),
  });
}

/** A fight can be watched as soon as it is fought, before its result is told. */
function sendRecord(player: Player, { fightid }: netData.pbClQueryFightRecord): void {
  const championship = championshipOf(player.server);
  // The bouts of the player's bets are added so that he can also watch those that are not in the
  // current championship.
  const all = [...championship.bouts, ...betsOf(player).map(({ bout }) => bout)];
  const bout = all.find(({ id }) => id === fightid) ?? refuse(unknownFight);
  const { round, step } = now();
  // Round numbers are compared only for bouts of the current championship; they say nothing about
  // an earlier one. In the bet step of round 4, a bout of round 3 can be watched and one of round
  // 4 is refused until the fight step.
  const isLater = championship.bouts.includes(bout) && bout.place.round >= round;
  if (isLater && step !== schedule.fight) refuse(notFought);
  player.send('16.52', 'pbClQueryFightRecord', { fightid, fightrecord: bout.record });
}

/** The player's bet on what is offered now, in the step of bets only. */
function presentBet(player: Player, nothing: number): Bet {
  if (!isOpen()) refuse(closed);
  const { round, step } = now();
  if (step !== schedule.bet) refuse(wrongStep);
  // The caller chooses the result for the case that no bout is offered.
  return betOn(player, championshipOf(player.server).offered(round) ?? refuse(nothing));
}

function giveCoins(player: Player): void {
  // Called only for its refusals: free coins are given under the same conditions as a bet is
  // taken.
  presentBet(player, noFight);
  takeFreeCoins(player, takenAlready);
  player.result('16.55', 0, { parm1: coinsOf(player) });
}

function takeBet(player: Player, { betnum, betside }: netData.pbClQueryBet): void {
  const bet = presentBet(player, noFight);
  // A count above 0 means that the bet has been placed, so there is one bet for each bout and it
  // cannot be raised.
  if (bet.count > 0) refuse(betAlready);
  if (betnum <= 0 || ![0, 1].includes(betside)) refuse(otherFault);
  if (betnum > coinsOf(player)) refuse(poor);
  // Everything is checked before this line, and the coins in the answer are read after it, so they
  // are what is left.
  place(player, bet, betside, betnum);
  player.send('16.56', 'pbClQueryBet', { betnum, betside, curbetcoin: coinsOf(player) });
  sendBet(player, newBet);
}

/**
 * Moves the clock to the next step: `/championship`; with `step=1` to the next one of bets, with
 * `period=2` among the last 4.
 */
function stepOn({ query }: WebRequest): string {
  // A parameter that is absent matches every moment.
  const isAsked = (name: string, value: number) =>
    !query.has(name) || Number(query.get(name)) === value;
  const second = schedule.next((moment) => {
    // A moment outside the championship is accepted when `closed` is asked for or when there are
    // no parameters at all; otherwise the search goes on to an open one.
    if (!isOpen(moment)) return query.has('closed') || query.size === 0;
    const { period } = roundOf(moment.round);
    return !query.has('closed') && isAsked('step', moment.step) && isAsked('period', period);
  });
  // The clock moves by a difference, not to a moment: from second 1000 to 1600 it is moved by 600.
  clock.move(second - clock.now);
  return `It is ${clock}.`;
}

/** The championship of the arena's best: who fights whom, bets on it, points and rewards. */
export default new Feature()
  .onReady(greet)
  .onNext(cycle, goOn)
  .onWeb('/championship', stepOn)
  .on('16.50', 'pbClQueryChart', sendRanks)
  .on('16.51', 'pbClQueryFightInfo', sendFights)
  .on(
    '16.52',
    'pbClQueryFightRecord',
    telling(sendRecord, (player, errcode) =>
      player.send('16.52', 'pbClQueryFightRecord', { errcode }),
    ),
  )
  .on('16.55', null, giveCoins)
  .on(
    '16.56',
    'pbClQueryBet',
    telling(takeBet, (player, errcode) =>
      player.send('16.56', 'pbClQueryBet', { errcode, curbetcoin: coinsOf(player) }),
    ),
  )
  .on('16.57', null, (player) => {
    // Each bet travels with its bout, so the client can show it without asking for the fights.
    const betinfos = betsOf(player).map((bet) => totalOf(player, bet));
    player.send('16.57', 'pbClMyAllBetInfo', { curbetcoin: coinsOf(player), betinfos });
  });
