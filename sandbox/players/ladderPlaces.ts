import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { Dice } from '../battle/Dice';
import { hero } from '../battle/fighters';
import { makeRecord, type Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { hasOpened } from './openings';
import { partyOf } from './parties';
import { idOf, personOf, powerOf, rankedBy } from './people';
import { hallVisits, Records } from './Records';
import { Resident } from './Resident';

/** Whoever holds a place: a player, or a robot by its id. */
export type Holder = Player | number;

/** What a fight has changed; -1 stands for whoever is not on the ladder. */
export interface Moves {
  own: { before: number; after: number };
  rival: { before: number; after: number };
}

type Battle = netData.pbFightResult;
type Kept = Draft<netData.pbTiantiRecords>;

export const lineUp = CardFormatType.LADDER;
const instance = 19001;

type Robot = gameTables.mydb_tiantijiqiren_tbl;

const rows = [...rowsOf('mydb_tiantijiqiren_tbl').values()];
const robots = new Map(rows.map((row) => [Number(row.机器人id), row]));
const looks = [...rowsOf('mydb_changeappearance_tbl')];

/** How far up the rivals stand, as shares of the own place, and how much chance moves them. */
const reaches = [0.55, 0.7, 0.82, 0.92, 0.99];
const drift = 0.08;
const rivalCount = constantOf(211);

/** From so many of the nearest places below somebody is attacked. */
const attackers = 8;

const fightType = 16;
const records = new Records<Kept>(fightType);

/** Fights for the first three places, which all the others must not push out. */
const topRecords = new Records<Kept>(fightType);
const isTop = (place: number) => place >= 0 && place < 3;

/** So many fights: chance falls differently in each. */
const fights = new ServerState(() => ({ count: 0 }));

/** The same for rivals and attackers. */
const turns = new PlayerState(() => ({ count: 0 }));
const nextTurn = (player: Player) => idOf(player) + turns.of(player).count++;

/** Who holds which place. The residents stand among the robots by their power. */
const ladders = new ServerState<Holder[]>((server) => {
  const holders: Holder[] = rows.map((row) => Number(row.机器人id));
  const climbers = rankedBy(server, (one) => powerOf(one, lineUp));
  let place = 0;
  for (const resident of climbers) {
    if (!(resident instanceof Resident) || !isOnLadder(resident)) continue;
    const power = powerOf(resident, lineUp);
    while (place < rows.length && Number(rows[place]!.战力) > power) place++;
    if (place < rows.length) holders[place++] = resident;
  }
  return holders;
});

export function isOnLadder(player: Player): boolean {
  return hasOpened(player, FunID.LADDER);
}

export const holdersOf = (server: Sandbox): readonly Holder[] => ladders.of(server);

/** From 0; -1 for whoever has none. */
export function placeOf(player: Player): number {
  return ladders.of(player.server).indexOf(player);
}

export function robotRow(id: number): Robot {
  return robots.get(id)!;
}

/** The players among the first three, with their places. */
export function firstThree(server: Sandbox): [place: number, player: Player][] {
  return [...holdersOf(server).slice(0, 3).entries()].filter(
    (entry): entry is [number, Player] => typeof entry[1] !== 'number',
  );
}

// ---- rivals ----

/** The places that a player may challenge now: most of them above his own. */
export function rivalPlaces(player: Player): number[] {
  const dice = new Dice(nextTurn(player));
  const { length } = holdersOf(player.server);
  const own = placeOf(player);
  const from = own < 0 ? length : own;
  const above = reaches.map((reach) => Math.floor(from * (reach - drift * dice.next())));
  const near = Array.from({ length }, (_, place) => place).sort(
    (a, b) => Math.abs(a - from) - Math.abs(b - from),
  );
  const all = new Set([...above, ...near].filter((place) => place !== own));
  return [...all].slice(0, rivalCount);
}

/** Robots without a picture of their own look like a new man or woman. */
const plainLook = ({ 性别: sex }: Robot) => (Number(sex) > 0 ? 1 : 2);

function sideOf(holder: Holder): Side {
  if (typeof holder !== 'number') return partyOf(holder, lineUp);
  const row = robotRow(holder);
  const own = Number(row.等级);
  const team = row.阵容.split('|').map((pair) => pair.split('_').map(Number));
  return {
    name: row.名字,
    sex: Number(row.性别),
    level: own,
    head: looks.find(([, look]) => look.头像ID === row.头像)?.[0] ?? plainLook(row),
    score: Number(row.战力),
    fighters: team.map(([id = 0, place = 0]) => hero(id, own, place)),
  };
}

// ---- fights ----

/** Fights for a place. Whoever wins against a higher one takes it, and leaves his own to the loser. */
export function fightFor(
  server: Sandbox,
  attacker: Holder,
  place: number,
): { moves: Moves; record: Battle } {
  const rival = ladders.of(server)[place]!;
  const seed = seconds() + fights.of(server).count++;
  const record = makeRecord({ instance, left: sideOf(attacker), right: sideOf(rival), seed });
  const moves = move(server, attacker, place, record.win);
  const shelf = isTop(place) || isTop(moves.own.before) ? topRecords : records;
  shelf.keep(server, record, {
    attacker: partOf(attacker, moves.own),
    target: partOf(rival, moves.rival),
    attackerwin: record.win,
  });
  return { moves, record };
}

function move(server: Sandbox, attacker: Holder, place: number, won: boolean): Moves {
  const holders = ladders.of(server);
  const own = holders.indexOf(attacker);
  const climbs = won && (own < 0 || place < own);
  if (climbs) {
    if (own >= 0) holders[own] = holders[place]!;
    holders[place] = attacker;
  }
  return {
    own: { before: own, after: climbs ? place : own },
    rival: { before: place, after: climbs ? own : place },
  };
}

function partOf(
  holder: Holder,
  { before, after }: Moves['own'],
): Draft<netData.pbSimpleRecPlayerInfo> {
  const places = { rank: after, rankbefore: before };
  if (typeof holder === 'number') {
    return { ...places, botid: holder, name: robotRow(holder).名字 };
  }
  const { id, name, head, border } = personOf(holder);
  return { ...places, onlyid: id, name, headid: head, headframeid: border };
}

/** Somebody from below tries to take the player's place; false for whoever has none. */
export function attack(player: Player): boolean {
  const { server } = player;
  const own = placeOf(player);
  const near = holdersOf(server).slice(own + 1, own + 1 + attackers);
  const attacker = near[nextTurn(player) % near.length];
  if (own < 0 || attacker === undefined) return false;
  fightFor(server, attacker, own);
  return true;
}

/** The first ones fight among themselves, so that there is something to watch. */
const firstFights = new ServerState((server) => {
  for (const place of [5, 2, 9, 1, 14, 0]) {
    const climber = holdersOf(server)[place + 1]!;
    fightFor(server, climber, place);
  }
  return true;
});

hallVisits.push((server) => firstFights.of(server));

/** The kept fights of somebody on either side, the latest first. */
export function recordsOf(player: Player): Kept[] {
  const { server } = player;
  firstFights.of(server);
  const kept = [topRecords, records].flatMap((shelf) => shelf.of(server, player));
  const reports = kept.map(({ time, battles, note }) => {
    return { ...note, thetime: time, recordid: battles[0]!.id };
  });
  return reports.sort((a, b) => b.recordid - a.recordid);
}
