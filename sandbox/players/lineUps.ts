import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { ownOf } from '../ownOf';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { barracks, heroesOf, heroListeners } from './heroes';
import { powerOf } from './strength';

/** One team: heroes by their places. */
export interface LineUp {
  units: Map<number, number>;
  relic: number;
  hidden: boolean;
}

export const types = 11;
export const places = CardFormatType.MAX_NUM;

/** The ring has three teams, which can hide, and three who attack. */
export const teamsOfRing = 3;

const none = (): LineUp => ({ units: new Map(), relic: 0, hidden: false });

/** The line-ups by their types: that of the adventure, and the teams of the ring. */
export const lineUps = new PlayerState<LineUp[]>((player) => {
  const ids = heroesOf(player).map(({ cardonlyid }) => cardonlyid);
  const all = Array.from({ length: types }, none);
  const team = ownOf({ new: 3, rich: places, resident: places }, player.kind) ?? 5;
  all[CardFormatType.HUNT] = {
    ...none(),
    units: place(ids.slice(0, team)),
    relic: player.kind === 'rich' ? 1 : 0,
  };
  if (player.kind === 'new') return all;
  for (let index = 0; index < teamsOfRing; index++) {
    const pair = ids.slice(2 * index, 2 * index + 2);
    all[CardFormatType.CSARENA_DEF + index] = {
      ...none(),
      units: place(pair),
      hidden: index === 0,
    };
    all[CardFormatType.CSARENA_ATK + index] = { ...none(), units: place(pair) };
  }
  return all;
});

function place(ids: readonly number[]): Map<number, number> {
  return new Map(ids.map((id, index) => [index, id]));
}

/** Heroes who are gone leave their places. */
export function unitsOf(player: Player, type: number): [place: number, onlyid: number][] {
  const { heroes } = barracks.of(player);
  return [...lineUps.of(player)[type]!.units].filter(([, id]) => heroes.has(id));
}

/** The line-up that fights as one of this type: where none was set, that of the adventure. */
export function fighting(player: Player, type: number): number {
  return unitsOf(player, type).length > 0 ? type : CardFormatType.HUNT;
}

/** The heroes of all line-ups. */
export function standing(player: Player): number[] {
  return lineUps.of(player).flatMap(({ units }) => [...units.values()]);
}

export function scoreOf(player: Player, type: number): number {
  const { heroes } = barracks.of(player);
  return unitsOf(player, type).reduce((sum, [, id]) => sum + powerOf(player, heroes.get(id)!), 0);
}

export function sendLineUps(player: Player): void {
  const teams = lineUps.of(player).map(({ relic, hidden }, belongtype) => ({
    fightscore: scoreOf(player, belongtype),
    godweapon: relic,
    ishide: hidden,
    infos: unitsOf(player, belongtype).map(([postype, cardonlyid]) => {
      return { cardonlyid, belongtype, postype };
    }),
  }));
  player.send('7.1', 'pbFormation', { teams });
}

export function sendScores(player: Player): void {
  const scores = Array.from({ length: types }, (_, type) => scoreOf(player, type));
  player.send('2.60', 'stSyncFightScore', { scores });
}

// Each hero can unlock a figure, which makes all others stronger.
heroListeners.push(sendScores);
