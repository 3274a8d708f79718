/*
 * Builds one side of a battle from a player's stored state. The wanted line-up type is settled
 * first, and units, relic and score are then read for that type. What the carried relic gives the
 * team is worked out once and handed to every fighter as one more part beside the hero's own
 * strength.
 */
import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import type { Fighter } from '../battle/Fighter';
import { hero, relic } from '../battle/fighters';
import type { Side } from '../battle/makeRecord';
import type { Values } from '../battle/values';
import type { Player } from '../Player';
import { barracks, type Hero } from './heroes';
import { fighting, lineUps, unitsOf } from './lineUps';
import { idOf, personOf, powerOf } from './people';
import { wornSkin } from './relicSkins';
import { relicStrength, teamValues } from './relics';
import { skinOf } from './skins';
import { battlePartsOf, learntSkills } from './strength';

/** Who fights for the player: a line-up, by its type. */
export function partyOf(player: Player, wanted: number = CardFormatType.HUNT): Side {
  // From here on `type` counts, not `wanted`, so fighters, relic and score belong to the same
  // line-up.
  const type = fighting(player, wanted);
  const { heroes } = barracks.of(player);
  const { relic: held } = lineUps.of(player)[type]!;
  // Null unless the relic is awake, and then the side's `relic` is null too and `shared` is empty.
  const strength = relicStrength(player, held);
  const shared = teamValues(player, held);
  const { id: owner, name, sex, level, head, border } = personOf(player);
  const fighters = unitsOf(player, type).map(([place, id]) =>
    fighterOf(player, heroes.get(id)!, place, shared),
  );
  return {
    name,
    player: owner,
    sex,
    level,
    head,
    border,
    score: powerOf(player, type),
    fighters,
    relic: strength && relic(held, strength, wornSkin(player, held)),
  };
}

/** A hero as it fights; `shared` is what the whole team has besides. */
export function fighterOf(player: Player, one: Hero, place: number, shared: Values): Fighter {
  const fighter = hero(one.cardid, one.lev, place, {
    skin: skinOf(player, one),
    tier: one.insqua,
    parts: [...battlePartsOf(player, one), shared],
    learnt: learntSkills(player, one),
  });
  return { ...fighter, owner: idOf(player), hero: one.cardonlyid };
}
