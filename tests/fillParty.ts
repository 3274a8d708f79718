import type { Player } from '#sandbox/Player';
import { heroesOf } from '#sandbox/players/heroes';
import { lineUps, places, sendLineUps } from '#sandbox/players/lineUps';
import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';

/** Leaves no free place in the party of the adventure, to which the guide would lead after some quests. */
export function fillParty(player: Player): void {
  const party = heroesOf(player).slice(0, places);
  const units = party.map(({ cardonlyid }, place) => [place, cardonlyid] as const);
  lineUps.of(player)[CardFormatType.HUNT]!.units = new Map(units);
  sendLineUps(player);
}
