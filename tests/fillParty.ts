import type { Player } from '#sandbox/Player';
import { heroesOf, templates } from '#sandbox/players/heroes';
import { lineUps, places, sendLineUps } from '#sandbox/players/lineUps';
import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';

/** Leaves no free place in the party of the adventure, to which the guide would lead after some quests. */
export function fillParty(player: Player): void {
  const heroes = heroesOf(player);
  const signs = heroes.map(({ cardid }) => templates.get(cardid)!.英雄标识);
  // Two of the same sign cannot stand together.
  const party = heroes
    .filter((_, index) => signs.indexOf(signs[index]!) === index)
    .slice(0, places);
  const units = party.map(({ cardonlyid }, place) => [place, cardonlyid] as const);
  lineUps.of(player)[CardFormatType.HUNT]!.units = new Map(units);
  sendLineUps(player);
}
