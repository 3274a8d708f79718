import { hero, relic } from '../battle/fighters';
import type { Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { barracks } from './heroes';
import { fighting, lineUps, scoreOf, unitsOf } from './lineUps';
import { relicStrength } from './relics';
import { roleOf } from './roles';
import { settings } from './settings';
import { skinOf } from './skins';
import { partsOf, skillBonuses } from './strength';
import { level, wealthOf } from './wealth';

/** Who fights for the player: a line-up, by its type. */
export function partyOf(player: Player, wanted = 0): Side {
  const type = fighting(player, wanted);
  const { heroes } = barracks.of(player);
  const { relic: held } = lineUps.of(player)[type]!;
  const { szName, dwUserOnlyId, sex } = roleOf(player);
  const { headId: head, headframeid: border } = settings.of(player);
  const strength = relicStrength(player, held);
  return {
    name: szName,
    player: Number(dwUserOnlyId),
    sex,
    level: wealthOf(player, level),
    head,
    border,
    score: scoreOf(player, type),
    fighters: unitsOf(player, type).map(([place, id]) => {
      const one = heroes.get(id)!;
      return hero(one.cardid, one.lev, place, {
        skin: skinOf(player, one),
        tier: one.insqua,
        parts: partsOf(player, one),
        learnt: skillBonuses.flatMap((bonus) => bonus(player, one)),
      });
    }),
    relic: strength && relic(held, strength),
  };
}
