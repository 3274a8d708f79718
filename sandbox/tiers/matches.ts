import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { Dice } from '../battle/Dice';
import { fight, type Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { partyOf } from '../players/parties';
import { idOf, powerOf, rankedBy } from '../players/people';
import { type Entry, hallVisits, Records } from '../players/Records';
import { Resident } from '../players/Resident';
import { robotsFor, robotTeam } from '../players/robots';
import type { Draft } from '../protocol/Draft';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { isMember, placeWith, rankedIn, seasonNow, standingOf } from './standings';

export const lineUp = CardFormatType.KINGS_ROAD;
const instance = 24001;

/** Opponents are drawn from so many who stand nearest. */
const circle = 12;

/** Their fights are those that others learn from. */
const masters = 10;

type Shown = Draft<netData.stDwrBattleSideDetail>;

/** Both sides as they stood when they fought. */
interface Note {
  left: Shown;
  right: Shown;
  robot: number;
}

/** Whom a player has been matched with. */
export interface Rival {
  /** None for a robot, which has a number below 0. */
  player?: Player;
  robot: number;
  tier: number;
  points: number;
  side: Side;
}

export interface Match {
  record: netData.pbFightResult;
  /** What the left side has dealt. */
  damage: number;
}

const records = new Records<Note>(19);
const robots = [...rowsOf('mydb_duanweijiqiren_tbl_utf8')];

/** How often somebody was matched: chance falls differently each time. */
const turns = new PlayerState(() => ({ count: 0 }));

/** Every other opponent is a robot, as long as there is one that nearly matches the player. */
export function drawRival(player: Player): Rival | undefined {
  const turn = turns.of(player).count++;
  const dice = new Dice(idOf(player) + turn);
  const fitting = robotsFor(robots, (row) => Number(row.阵容1战力), powerOf(player, lineUp));
  const [robot] = turn % 2 === 0 ? dice.pick(fitting, 1) : [];
  if (robot) return robotRival(player, robot);
  const { points } = standingOf(player);
  const near = rankedBy(player.server, (one) => -Math.abs(standingOf(one).points - points));
  const able = near.filter((one) => one !== player && isMember(one) && powerOf(one, lineUp) > 0);
  const [rival] = dice.pick(able.slice(0, circle), 1);
  return rival && playerRival(rival);
}

function playerRival(player: Player): Rival {
  const { tier, points } = standingOf(player);
  return { player, robot: 0, tier, points, side: partyOf(player, lineUp) };
}

/** Robots stand where the player does. */
function robotRival(player: Player, [robot, row]: (typeof robots)[number]): Rival {
  const { tier, points } = standingOf(player);
  const level = Number(row.等级);
  const side = {
    name: row.名字,
    level,
    head: Number(row.头像ID),
    score: Number(row.阵容1战力),
    fighters: robotTeam(row.阵容1, level),
  };
  return { robot, tier, points, side };
}

/** Fights, and keeps the battle. */
export function fightRival(player: Player, rival: Rival): Match {
  const left = partyOf(player, lineUp);
  const { side: right, robot } = rival;
  const seed = seconds() + turns.of(player).count;
  const { record, right: beaten } = fight({ instance, left, right, seed });
  const { server } = player;
  const note = { left: shownOf(server, playerRival(player)), right: shownOf(server, rival), robot };
  records.keep(server, record, note);
  const damage = beaten.reduce((sum, { health = 1, life }) => sum + (1 - health) * life, 0);
  return { record, damage: Math.round(damage) };
}

function shownOf(server: Sandbox, { tier, points, side }: Rival): Shown {
  return {
    dwId: tier,
    lev: side.level,
    rank: placeWith(server, points),
    headId: side.head,
    szName: side.name,
    nHeadFarmeId: side.border,
  };
}

/** The best residents have fought one another, so that there is something to watch. */
const firstFights = new ServerState((server) => {
  const best = rankedIn(server, seasonNow()).filter((one) => one instanceof Resident);
  for (const [one, other] of [
    [1, 2],
    [0, 3],
    [4, 1],
    [2, 0],
  ] as const) {
    fightRival(best[one]!, playerRival(best[other]!));
  }
  return true;
});

hallVisits.push((server) => firstFights.of(server));

/** The latest fights of a player. */
export function ownFights(player: Player): Draft<netData.stDwrBattleLogDetail>[] {
  return records.of(player.server, player).map(logOf);
}

/** The latest fights in which one of the best had part. */
export function fightsOfMasters(server: Sandbox): Draft<netData.stDwrBattleLogDetail>[] {
  firstFights.of(server);
  const isMaster = ({ rank = 0 }: Shown) => rank <= masters;
  const fights = records
    .of(server)
    .filter(({ note }) => isMaster(note.left) || (isMaster(note.right) && !note.robot));
  return fights.map(logOf);
}

function logOf({ time, battles, note }: Entry<Note>): Draft<netData.stDwrBattleLogDetail> {
  const { id, record } = battles[0]!;
  return {
    dwTime: time,
    fightId: id,
    left: { ...note.left, win: record.win },
    right: { ...note.right, win: !record.win },
    robotId: note.robot,
  };
}
