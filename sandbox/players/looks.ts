import { readValues } from '../battle/values';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { heroesOf, templates } from './heroes';
import { skins } from './skins';
import { ownerBonuses } from './strength';

const ofSkins = '3';

/** The figures that make heroes stronger once they are unlocked. */
const rows = [...rowsOf('mydb_changeappearance_tbl').values()].filter(
  (row) => row.是否增加属性 !== '0',
);

/** By the signs of the player's heroes the most stars that one has. */
function starsOf(player: Player): Map<string, number> {
  const stars = new Map<string, number>();
  for (const { cardid } of heroesOf(player)) {
    const { 英雄标识: sign, 星级: star } = templates.get(cardid)!;
    stars.set(sign, Math.max(stars.get(sign) ?? 0, Number(star)));
  }
  return stars;
}

// Every hero gains by all that are unlocked, whichever the player wears.
ownerBonuses.push((player) => {
  const stars = starsOf(player);
  const { ever } = skins.of(player);
  const unlocked = rows.filter((row) => {
    if (row.星级类型 === ofSkins)
      return row.解锁需要时装.split('|').some((id) => ever.has(Number(id)));
    return (stars.get(row.解锁条件) ?? 0) >= Number(row.解锁星级);
  });
  return unlocked.map((row) => readValues(row.是否增加属性));
});
