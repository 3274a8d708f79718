import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { Dice } from '../battle/Dice';
import { makeRecord, type Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { hasOpened } from './openings';
import { partyOf } from './parties';
import { findPlayer, glanceOf, idOf, nearestTo, personOf, powerOf } from './people';
import { type Entry, hallVisits, Records } from './Records';
import { Resident } from './Resident';
import { robotsFor, robotTeam } from './robots';
import { placeOf, ranked, standings } from './standings';

export const lineUp = CardFormatType.ARENA;
export const instance = 3001;
const robots = rowsOf('mydb_racebot_tbl_utf8');
const looks = [...rowsOf('mydb_changeappearance_tbl')];

type Robot = gameTables.mydb_racebot_tbl_utf8;

/**
 * Rivals stand among so many of about the same power: one near, one further off, the others anywhere. Robots take
 * the last places.
 */
const circles = [6, 16, 40, 40, 40];

/** Points that the winner gains: the more, the higher the rival stands. */
const [fewest, usual, most] = [10, 20, 35];

interface Note {
  won: boolean;
  /** What the attacker has gained, and what the defender has lost. */
  gained: number;
  lost: number;
  borders: { left: number; right: number };
  robot: number;
}

/** Somebody who can be challenged: a player, or a robot. */
export interface Rival {
  player?: Player;
  /** The id of a robot. */
  robot: number;
  points: number;
  side: Side;
}

const records = new Records<Note>(2);

/** How often somebody has been given rivals, or has fought: chance falls differently each time. */
const turns = new PlayerState(() => ({ count: 0 }));
const nextTurn = (player: Player) => idOf(player) + turns.of(player).count++;

export function isOpenTo(player: Player): boolean {
  return hasOpened(player, FunID.ARENA);
}

// ---- rivals ----

/** Whom somebody can challenge, until he looks for others. */
const rivals = new PlayerState(chooseRivals);

export const findOthers = (player: Player): void => rivals.set(player, chooseRivals(player));

export function rivalsOf(player: Player): Draft<netData.pbFightTarget>[] {
  const { players, robots: near } = rivals.of(player);
  return [...players.map(playerTarget), ...near.map((one) => robotTarget(player, one))];
}

function chooseRivals(player: Player): { players: Player[]; robots: [id: number, row: Robot][] } {
  const fitting = robotsFor(robots, (row) => Number(row.战力), powerOf(player, lineUp));
  const dice = new Dice(nextTurn(player));
  const near = nearestTo(player, lineUp).filter(isOpenTo);
  const chosen: Player[] = [];
  for (const circle of circles.slice(0, circles.length - fitting.length)) {
    const others = near.slice(0, circle).filter((one) => !chosen.includes(one));
    chosen.push(...dice.pick(others, 1));
  }
  return { players: chosen, robots: fitting };
}

function playerTarget(player: Player): Draft<netData.pbFightTarget> {
  const { id, name, level: lev, sex } = personOf(player);
  return {
    name,
    onlyid: id,
    lev,
    fightscore: powerOf(player, lineUp),
    sex,
    racepoint: standings.of(player).points,
    simpledisplayinfo: glanceOf(player),
  };
}

function robotTarget(
  player: Player,
  [botid, row]: [id: number, row: Robot],
): Draft<netData.pbFightTarget> {
  return {
    name: row.名字_su8,
    botid,
    lev: Number(row.等级),
    fightscore: Number(row.战力),
    sex: Number(row.性别),
    racepoint: pointsOfRobot(player, botid, row),
  };
}

/** What robots have lost in this season, by their ids. */
export const robotLosses = new ServerState(() => new Map<number, number>());

function pointsOfRobot({ server }: Player, id: number, row: Robot): number {
  return 900 + 10 * Number(row.等级) - (robotLosses.of(server).get(id) ?? 0);
}

/** Whom a request means; nobody may be challenged by himself. */
export function findRival(player: Player, id: netData.Id, robot: number): Rival | undefined {
  const other = Number(id) ? findPlayer(player.server, id) : undefined;
  if (other) return other === player ? undefined : asRival(other);
  const row = Number(id) ? undefined : robots.get(robot);
  return row && { robot, points: pointsOfRobot(player, robot, row), side: sideOf(row) };
}

function asRival(player: Player): Rival {
  return { player, robot: 0, points: standings.of(player).points, side: partyOf(player, lineUp) };
}

function sideOf(row: Robot): Side {
  const level = Number(row.等级);
  return {
    level,
    name: row.名字_su8,
    sex: Number(row.性别),
    head: looks.find(([, look]) => look.头像ID === row.头像id)?.[0],
    score: Number(row.战力),
    fighters: robotTeam(row.阵容, level),
  };
}

// ---- fights ----

export function fightRival(player: Player, { side: right }: Rival): netData.pbFightResult {
  const left = partyOf(player, lineUp);
  const record = makeRecord({ instance, left, right, seed: seconds() + nextTurn(player) });
  const placeOn = ({ player: id }: Side) => {
    const fighter = id ? findPlayer(player.server, id) : undefined;
    return fighter ? Math.max(placeOf(fighter), 0) : 0;
  };
  return { ...record, leftracerank: placeOn(left), rightracerank: placeOn(right) };
}

/** Moves the points and keeps the battle. An attack that is lost costs nobody anything. */
export function countFight(
  attacker: Player,
  { player, points, robot, side }: Rival,
  record: netData.pbFightResult,
  won = record.win,
): Note {
  const own = standings.of(attacker);
  const higher = Math.round((points - own.points) / 25);
  const gained = won ? Math.min(Math.max(usual + higher, fewest), most) : 0;
  const lost = Math.min(Math.round(gained / 2), points);
  own.fights++;
  own.points += gained;
  own.streak = won ? own.streak + 1 : 0;
  if (player) {
    standings.of(player).points -= lost;
  } else {
    const losses = robotLosses.of(attacker.server);
    losses.set(robot, (losses.get(robot) ?? 0) + lost);
  }
  const borders = { left: personOf(attacker).border, right: side.border ?? 0 };
  const note = { won, gained, lost, borders, robot };
  records.keep(attacker.server, { ...record, win: won }, note);
  player?.send('16.21', 'pbRaceNewLog');
  return note;
}

/** A resident of about the player's power tries him. */
export function attack(player: Player): void {
  const near = nearestTo(player, lineUp).filter((one) => one instanceof Resident && isOpenTo(one));
  const attacker = near[nextTurn(player) % 12];
  const rival = asRival(player);
  if (!attacker || rival.side.fighters.length === 0) return;
  countFight(attacker, rival, fightRival(attacker, rival));
}

/** The first of the season fight among themselves, so that there is something to watch. */
const firstFights = new ServerState((server) => {
  const best = ranked(server).filter((one) => one instanceof Resident);
  for (const [index, further] of [1, 2, 4, 9, 30, 60].entries()) {
    const attacker = best[index + 1]!;
    const rival = asRival(best[index + 1 + further]!);
    countFight(attacker, rival, fightRival(attacker, rival));
  }
  return true;
});

hallVisits.push((server) => firstFights.of(server));

/** The latest fights of a player, on either side. */
export function logsOf(player: Player): Draft<netData.pbRaceFightLog>[] {
  return records.of(player.server, player).map((entry) => logOf(player, entry));
}

/** A fight as the one sees it who attacked, or the one who defended. */
function logOf(
  player: Player,
  { time, battles, note }: Entry<Note>,
): Draft<netData.pbRaceFightLog> {
  const { id, record } = battles[0]!;
  const { won, gained, lost, borders, robot } = note;
  const attacked = Number(record.leftonlyid) === idOf(player);
  const left = {
    name: record.attackername,
    id: record.leftonlyid,
    level: record.leftlevel,
    head: record.lHeadId,
    border: borders.left,
  };
  const right = {
    name: record.targetname,
    id: record.rightonlyid,
    level: record.rightlevel,
    head: record.rHeadId,
    border: borders.right,
  };
  const [mine, other] = attacked ? [left, right] : [right, left];
  return {
    fightindex: id,
    resulttype: attacked ? Number(!won) : 2 + Number(won),
    changepoing: attacked ? gained : -lost,
    thetime: time,
    myname: mine.name,
    myonlyid: mine.id,
    mylevel: mine.level,
    myheadId: mine.head,
    myheadframeid: mine.border,
    targetname: other.name,
    targetonlyid: other.id,
    targetlevel: other.level,
    targetheadId: other.head,
    targetheadframeid: other.border,
    targetbotid: robot,
  };
}
