import { readValues, type Values } from '../battle/values';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { type Hero, templates } from './heroes';
import { ownerBonuses } from './strength';

interface Skins {
  /** With the second in which each is over, 0 for never. */
  owned: Map<number, number>;
  /** By the signs of heroes. */
  worn: Map<number, number>;
  ever: Set<number>;
}

export const skinRows = rowsOf('mydb_fashion_tbl');
const firstSkin = 1202001;

export const skins = new PlayerState<Skins>(({ kind }) => {
  if (kind === 'new') return { owned: new Map(), worn: new Map(), ever: new Set() };
  const worn = new Map([[Number(skinRows.get(firstSkin)!.英雄标识), firstSkin]]);
  return { owned: new Map([[firstSkin, 0]]), worn, ever: new Set([firstSkin]) };
});

export function signOf({ cardid }: Hero): number {
  return Number(templates.get(cardid)!.英雄标识);
}

/** Whether the player has it for ever. */
export const hasSkin = (player: Player, skin: number) => skins.of(player).owned.get(skin) === 0;

/** The skin that the hero wears, 0 for none. */
export function skinOf(player: Player, hero: Hero): number {
  return skins.of(player).worn.get(signOf(hero)) ?? 0;
}

/** What a hero gains by the skins that there are for it. */
function skinValues(player: Player, hero: Hero): Values[] {
  const { owned } = skins.of(player);
  const useful = [...owned].filter(([, end]) => end === 0 || end > seconds());
  const rows = useful.map(([id]) => skinRows.get(id)!);
  return rows
    .filter((row) => Number(row.英雄标识) === signOf(hero))
    .map((row) => readValues(row.属性));
}

export function sendSkins(player: Player): void {
  const { owned, worn, ever } = skins.of(player);
  const pairs = (map: Map<number, number>) =>
    [...map].map(([itemid, itemcount]) => ({ itemid, itemcount }));
  player.send('2.62', 'pbSyncFashionInfo', {
    cardselects: pairs(owned),
    fashions: pairs(worn),
    acedfashions: [...ever],
  });
}

ownerBonuses.push(skinValues);
