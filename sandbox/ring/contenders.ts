import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import type { Player } from '../Player';
import { teamsOfRing } from '../players/lineUps';
import { hasOpened } from '../players/openings';
import { everybody, powerOf } from '../players/people';
import { Resident } from '../players/Resident';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { weekly } from '../time/periods';

/** Somebody who stands in the ring: a player, or a robot by its id, which is below 0. */
export type Contender = Player | number;

interface Standing {
  points: number;
  fights: number;
}

/** The three teams who defend the ring, and the three who attack, as types of line-ups. */
export const defence = teamsFrom(CardFormatType.CSARENA_DEF);
export const attack = teamsFrom(CardFormatType.CSARENA_ATK);

function teamsFrom(first: number): readonly number[] {
  return Array.from({ length: teamsOfRing }, (_, index) => first + index);
}

export const robots = rowsOf('mydb_kflt_jiqiren_tbl_utf8');

const start = 1000;

/** Residents have fought already when a season begins, the stronger the better. */
const powerOfPoint = 80;

const standings = new PeriodState<Standing>(weekly, (player) => {
  if (!(player instanceof Resident)) return { points: start, fights: 0 };
  const power = defence.reduce((sum, type) => sum + powerOf(player, type), 0);
  return { points: start + Math.round(power / powerOfPoint), fights: 1 };
});

const robotPoints = new ServerState(
  () => new Map([...robots].map(([id, row]) => [id, Number(row.积分)])),
);

/** Robots have their first points again; the others begin anew by themselves. */
export function beginSeason(server: Sandbox): void {
  for (const [id, row] of robots) robotPoints.of(server).set(id, Number(row.积分));
}

export function isOpenTo(player: Player): boolean {
  return hasOpened(player, FunID.CS_ARENA);
}

export const isRobot = (one: Contender): one is number => typeof one === 'number';

export function pointsOf(server: Sandbox, one: Contender): number {
  return isRobot(one) ? robotPoints.of(server).get(one)! : standings.of(one).points;
}

/** Nobody falls below 0. */
export function addPoints(server: Sandbox, one: Contender, points: number): void {
  const sum = Math.max(0, pointsOf(server, one) + points);
  if (isRobot(one)) robotPoints.of(server).set(one, sum);
  else standings.of(one).points = sum;
}

export function countSeries(player: Player): void {
  standings.of(player).fights++;
}

/** Everybody who has fought in this season, the first place first. */
export function ranked(server: Sandbox): Contender[] {
  const players = everybody(server).filter((one) => isOpenTo(one) && standings.of(one).fights > 0);
  const all = [...players, ...robots.keys()].map((one) => ({ one, points: pointsOf(server, one) }));
  return all.sort((a, b) => b.points - a.points).map(({ one }) => one);
}

/** From 1; -1 for whoever has not fought yet. */
export function rankOf(player: Player): number {
  const index = ranked(player.server).indexOf(player);
  return index < 0 ? -1 : index + 1;
}
