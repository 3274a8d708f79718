import { AdvFmtType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/AdvFmtType';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { adventureTeams } from './adventureTeams';
import { isInCrystal } from './crystal';
import { exchanges } from './exchanges';
import { barracks } from './heroes';
import { standing } from './lineUps';
import { idOf } from './people';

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
