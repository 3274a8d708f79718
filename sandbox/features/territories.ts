/*
 * Answers the client's requests about territories: a player's own one, which yields goods over
 * time and can be raised, and cells in other areas, which are fought for, held and given up. A
 * request passes through `answer`, which picks a handler by `opttype`; the handler makes its
 * checks first, refuses by throwing, and only then changes the state kept in
 * `../players/territories`. After a change the player gets a fresh summary from `sendTerritory`.
 * The cycle `raids` and the listener for losses work without a request.
 */
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { membersIn, shownTeam } from '../players/adventureTeams';
import { idOf, personOf, powerOf } from '../players/people';
import { coinsOf, give, giveAndShow, goodsOf, pay, sumOf } from '../players/rewards';
import {
  areas,
  type Cell,
  cellAt,
  challengesOf,
  defence,
  defendersOf,
  earningsOf,
  fightFor,
  findsOf,
  type Holding,
  hasTerritory,
  holdingOf,
  holdingsIn,
  holdingsOf,
  leave,
  levels,
  lossListeners,
  moveResidents,
  nextTeam,
  raid,
  resourcesOf,
  settlementsOf,
  territories,
  useChallenge,
} from '../players/territories';
import { changeValue, level, wealthOf } from '../players/wealth';
import type { Draft } from '../protocol/Draft';
import { Refusal, refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf } from '../tables';
import { Cycle } from '../time/Cycle';

type Request = netData.pbTerritoryQueryOpt;
type Answer = (player: Player, request: Request) => void;

const code = '31.59';

/**
 * These numbers go to the client as they are, so changing one changes what the player is told.
 */
const result = {
  notOpen: 1,
  poor: 2,
  unknown: 3,
  nothingEarned: 4,
  highestLevel: 5,
  notHeld: 6,
  noItem: 7,
  enoughCells: 8,
  safe: 9,
  own: 10,
  noChallenge: 11,
  noTeam: 12,
  tooFast: 14,
};

/** The area that is the player's own territory. */
const home = 1;

/**
 * `protection` and `order` are ids of items, from which prices of the form id_amount are built
 * below; `timeOfProtection` is in seconds and `mostCells` limits what one player holds at once.
 */
const protection = constantOf(221);
const timeOfProtection = constantOf(222);
const mostCells = constantOf(233);
const order = constantOf(235);

/** The currency that all territories yield, as a value of the role. */
const ore = 21;

const pauseOfChallenges = 2;
/**
 * In seconds; 0 stands for whoever has not attacked yet, so a first challenge is not too fast.
 */
const lastChallenge = new PlayerState(() => 0);

/** Now and then somebody attacks everybody who holds something. */
const raids = new Cycle([3 * 3600]);

// ---- what the client is told ----

function sendTerritory(player: Player, bcellchanged = false): void {
  const curchallengecount = challengesOf(player);
  const { level: own, since, safe, regained } = territories.of(player);
  player.send('31.60', 'pbSyncTerritoryPlayerInfo', {
    curselflevel: own,
    curchallengecount,
    snatchstarttime: since,
    formulacounter: settlementsOf(levels.get(own)!, since),
    crossprotectendtime: safe > seconds() ? safe : 0,
    occupiedcards: defendersOf(player),
    challengecountlastchangetime: regained,
    bcellchanged,
  });
}

/**
 * An end that has passed becomes 0, so callers need only ask for more than 0. Protection belongs
 * to the holder and not to a cell, and so covers whatever he holds.
 */
const safeUntil = (holder: Player) => {
  const { safe } = territories.of(holder);
  return safe > seconds() ? safe : 0;
};

function detailOf(holding: Holding): Draft<netData.pbTerritoryCellDetail> {
  const { cell, holder, since, team, wounds } = holding;
  const { id, name, head, body } = personOf(holder);
  // Worked out once from `since`, so that the counter and the goods shown in one message agree.
  const settlements = settlementsOf(cell, since);
  return {
    areatype: Number(cell.领域编号),
    cellindex: Number(cell.领地位置),
    playeronlyid: id,
    playername: name,
    headid: head,
    bodyid: body,
    snatchstarttime: since,
    formulacounter: settlements,
    formulaitems: goodsOf(findsOf(cell, settlements)),
    formationInfo: shownTeam(holder, defence, team, wounds),
    protectendtime: safeUntil(holder),
  };
}

function sendArea(player: Player, { areatype }: Request): void {
  // The own territory has an area number too, but its number is refused here because this list is
  // only for cells that players take from each other.
  if (!areas.has(areatype) || areatype === home) refuse(result.unknown);
  const infos = holdingsIn(player.server, areatype).map(({ cell, holder, since }) => {
    const { name: playername, head: headid } = personOf(holder);
    const finds = goodsOf(findsOf(cell, settlementsOf(cell, since)));
    return {
      areatype,
      cellindex: Number(cell.领地位置),
      playername,
      headid,
      snatchstarttime: since,
      protectendtime: safeUntil(holder),
      itemids: finds.map(({ itemid }) => itemid),
    };
  });
  player.send('31.66', 'pbTerritoryUIList', { askeronlyid: idOf(player), areatype, infos });
}

function sendCell(player: Player, request: Request): void {
  // A cell that does not exist is refused, while a free one is answered with an empty `info`.
  const holding = holdingOf(player.server, wantedCell(request));
  const info = holding && detailOf(holding);
  player.send('31.67', 'pbTerritoryCellDetailInfo', { askeronlyid: idOf(player), info });
}

function sendOwnCells(player: Player): void {
  const infos = holdingsOf(player).map(detailOf);
  player.send('31.70', 'pbTerritoryAllMyCellInfo', { askeronlyid: idOf(player), infos });
}

// ---- the own territory ----

function rise(player: Player): void {
  const territory = territories.of(player);
  if (!levels.has(territory.level + 1)) refuse(result.highestLevel);
  // The price stands in the row of the level to be reached: going from 3 to 4 costs what row 4
  // says. Paying comes before the raise, so a refusal leaves the level as it was.
  pay(player, coinsOf(levels.get(territory.level + 1)!.升级消耗资源), result.poor);
  territory.level++;
  player.result(code, 0, { parm1: 0 });
  sendTerritory(player);
}

function claimHome(player: Player): void {
  const territory = territories.of(player);
  const row = levels.get(territory.level)!;
  const settlements = settlementsOf(row, territory.since);
  if (settlements === 0) refuse(result.nothingEarned);
  // The finds depend on how many settlements were paid before, so they are worked out before
  // `paid` grows. With 10 paid and 3 new ones, `findsOf` gets 3 and 10, and `paid` is 13
  // afterwards.
  const finds = findsOf(row, settlements, territory.paid);
  territory.since = seconds();
  territory.paid += settlements;
  giveAndShow(player, sumOf(resourcesOf(row, settlements), finds));
}

function claim(player: Player, request: Request): void {
  if (request.areatype === home) {
    claimHome(player);
  } else {
    const holding = ownCell(player, request);
    // Must come before `since` is set, because the earnings are reckoned from it; with the new
    // time there would be nothing to give.
    const goods = earningsOf(holding);
    if (!goods) refuse(result.nothingEarned);
    holding.since = seconds();
    giveAndShow(player, goods);
  }
  // `parm1` tells the client which operation succeeded, by its index in `answers`: 0 for rise, 1
  // for claim, 3 for giving up, 4 for protection. A challenge, index 2, has a message of its own
  // instead.
  player.result(code, 0, { parm1: 1 });
  sendTerritory(player, request.areatype !== home);
}

function protect(player: Player): void {
  const territory = territories.of(player);
  pay(player, `${protection}_1`, result.noItem);
  // Time still left is kept: with 600 seconds to go, the new end lies 600 seconds plus the bought
  // time from now. Once the old end has passed, the bought time counts from now.
  territory.safe = Math.max(territory.safe, seconds()) + timeOfProtection;
  player.result(code, 0, { parm1: 4 });
  sendTerritory(player, true);
}

// ---- cells ----

function wantedCell({ areatype, cellindex }: Request): Cell {
  return cellAt(areatype, cellindex) ?? refuse(result.unknown);
}

function ownCell(player: Player, request: Request): Holding {
  const holding = holdingOf(player.server, wantedCell(request));
  // A free cell and one held by somebody else are refused alike.
  return holding?.holder === player ? holding : refuse(result.notHeld);
}

function giveUp(player: Player, request: Request): void {
  const holding = ownCell(player, request);
  // Reckoned while the cell is still held, before `leave` ends the holding. Having earned nothing
  // is no reason to refuse here, unlike in `claim`.
  const goods = earningsOf(holding);
  leave(holding);
  if (goods) giveAndShow(player, goods);
  player.result(code, 0, { parm1: 3 });
  sendTerritory(player);
}

/**
 * Changes nothing and must run before a challenge is used up or paid for. The order of the checks
 * decides which reason the client hears when several apply.
 */
function checkChallenge(player: Player, cell: Cell): void {
  const { 所需等级: leastLevel, 所需战力: leastPower } = areas.get(Number(cell.领域编号))!;
  const isReady =
    wealthOf(player, level) >= Number(leastLevel) && powerOf(player) >= Number(leastPower);
  if (!isReady) refuse(result.notOpen);
  const holder = holdingOf(player.server, cell)?.holder;
  if (holder === player) refuse(result.own);
  if (holder && safeUntil(holder) > 0) refuse(result.safe);
  if (holdingsOf(player).length >= mostCells) refuse(result.enoughCells);
  const posted = defendersOf(player);
  const team = membersIn(player, nextTeam(player));
  // A hero who already defends a cell cannot fight for another one. The length is asked separately
  // because `some` is false for an empty team.
  if (team.length === 0 || team.some(({ hero }) => posted.includes(hero.cardonlyid))) {
    refuse(result.noTeam);
  }
  if (seconds() - lastChallenge.of(player) < pauseOfChallenges) refuse(result.tooFast);
}

/** Whoever attacks others is no longer safe himself. */
function challenge(player: Player, request: Request): void {
  const cell = wantedCell(request);
  checkChallenge(player, cell);
  // Challenges that are left go first; only without them is an item taken. `pay` may refuse, so
  // the time of the challenge is noted after it.
  if (challengesOf(player) > 0) useChallenge(player);
  else pay(player, `${order}_1`, result.noChallenge);
  lastChallenge.set(player, seconds());
  // Asked before the fight, which may change who holds the cell. Taking a free cell does not end
  // the player's protection.
  if (holdingOf(player.server, cell)) territories.of(player).safe = 0;
  const { record, taken } = fightFor(player, cell, nextTeam(player));
  // Given without a display of its own, because the message below lists the same goods as
  // `rubitems`.
  give(player, taken);
  player.send('31.65', 'pbTerritoryChallengeRet', {
    playeronlyid: idOf(player),
    areatype: request.areatype,
    cellindex: request.cellindex,
    rubitems: goodsOf(taken),
    occupiedcards: defendersOf(player),
    fightresult: record,
  });
  sendTerritory(player, record.win);
}

/** By what is asked for. */
const answers: readonly Answer[] = [
  rise,
  claim,
  challenge,
  giveUp,
  protect,
  sendArea,
  sendCell,
  (player) => sendTerritory(player),
  sendOwnCells,
];

/** The client wants to know with a refusal what was refused. */
function answer(player: Player, request: Request): void {
  const { opttype } = request;
  // Handlers refuse with a code only; here the operation is added to it. An unknown `opttype` is
  // refused inside the block as well and takes the same way, while errors of other kinds pass
  // through unchanged.
  try {
    if (!hasTerritory(player)) refuse(result.notOpen);
    (answers[opttype] ?? refuse(result.unknown))(player, request);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    refuse(error.code, { parm1: opttype });
  }
}

// Registered once, when the module is loaded. It tells the loser that his cells have changed,
// although he has asked for nothing.
lossListeners.push((player) => sendTerritory(player, true));

/** `/raid` has the strongest of the residents attack one of the player's cells. */
function attack({ query }: WebRequest, server: Sandbox): string {
  const isLost = raid(server.player(query.get('username') ?? ''), true);
  return isLost ? 'The cell is lost.' : 'Nothing is lost.';
}

/** The territories: the own one, and cells that are taken, defended and plundered. */
export default new Feature()
  .onReady((player) => {
    // Whoever has no territory yet is told nothing at the start, and `answer` refuses his
    // requests.
    if (!hasTerritory(player)) return;
    // The base values of the role lack this currency.
    changeValue(player, ore, 0);
    sendTerritory(player);
    sendOwnCells(player);
  })
  .onNext(raids, (server) => {
    moveResidents(server);
    // Goes through `players` and not `online`, so cells can be lost in their holder's absence.
    for (const player of server.players) raid(player);
  })
  .on(code, 'pbTerritoryQueryOpt', answer)
  .onWeb('/raid', attack);
