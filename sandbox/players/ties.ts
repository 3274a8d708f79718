import { AdvFmtType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/AdvFmtType';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { adventureTeams } from './adventureTeams';
import { roomOf } from './bags';
import { isInCrystal } from './crystal';
import { exchanges } from './exchanges';
import { fateRoomOf, fatesOn } from './fates';
import { barracks, type Hero } from './heroes';
import { standing } from './lineUps';
import { idOf } from './people';
import { wornBy } from './worn';

/** What keeps a hero with the player. */
const ties = {
  inLineUp: (player: Player, hero: number) =>
    standing(player).includes(hero) || isOnAdventure(player, hero),
  locked: (player: Player, hero: number) => barracks.of(player).locked.has(hero),
  /** Another hero is offered in its place. */
  exchanged: (player: Player, hero: number) => exchanges.of(player)?.source === hero,
  inCrystal: isInCrystal,
};

/** Whoever defends a territory can be called away. */
function isOnAdventure(player: Player, onlyid: number): boolean {
  const teams = [...adventureTeams.of(player)].filter(([kind]) => kind !== AdvFmtType.DOMAIN);
  const members = teams.flatMap(([, { units }]) => [...units.values()]);
  return members.some(({ owner, hero }) => owner === idOf(player) && hero === onlyid);
}

/** Refuses what is asked for a hero with one of these ties, each of which has its own result. */
export function needFree(
  player: Player,
  hero: number,
  results: Readonly<Partial<Record<keyof typeof ties, number>>>,
): void {
  for (const [tie, result] of Object.entries(results)) {
    if (ties[tie as keyof typeof ties](player, hero)) refuse(result);
  }
}

/** Refuses to give heroes away whose equipment or fortunes find no room in the bags. */
export function needRoom(
  player: Player,
  heroes: readonly Hero[],
  results: { bagFull: number; fatesFull: number },
): void {
  const pieces = heroes.flatMap(({ cardonlyid }) => wornBy(player, cardonlyid));
  if (pieces.length > roomOf(player)) refuse(results.bagFull);
  if (heroes.flatMap(fatesOn).length > fateRoomOf(player)) refuse(results.fatesFull);
}
