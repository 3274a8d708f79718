import { Dice } from '../battle/Dice';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { goodsKinds } from './goodsKinds';
import { firstHeroListeners, type Hero } from './heroes';
import { leaveListeners } from './removeHeroes';
import { heroBonuses, skillBonuses } from './strength';

type Lines = netData.pbAmuletAttr;

/** A rune with the lines that count, and those that wait to be kept. */
export type Rune = netData.pbAmulet;

interface Runes {
  /** What no hero wears, by unique ids. */
  bag: Map<number, Rune>;
  /** Re-rolls by the tier of the runes. */
  rolls: Map<number, number>;
  lastId: number;
  dice: Dice;
}

export const runeRows = rowsOf('mydb_fuwenshuxing_tbl');

const few = [206021, 206022, 206011, 206011, 206012, 206013];
const firstWorn = [206022, 206023];

/** Enough of all to forge, to choose and to exchange. */
const many = [...runeRows.keys()].flatMap((id) => [id, id, id]);

export const runes = new PlayerState<Runes>((player) => {
  const state: Runes = { bag: new Map(), rolls: new Map([[2, 4]]), lastId: 0, dice: new Dice(7) };
  if (player.kind === 'new') return state;
  for (const id of player.kind === 'rich' ? many : few) {
    const rune = makeRune(state, id);
    state.bag.set(rune.onlyid, rune);
  }
  const [rolled] = state.bag.values();
  rolled!.dattrs.push(rollLines(state.dice, rolled!.baseid));
  return state;
});

/** Lines and skills for a rune: one of each choice, or the best of each. */
export function rollLines(dice: Dice, baseid: number, best = false): Lines {
  const row = runeRows.get(baseid)!;
  const one = (cell: string) => {
    const pairs = cell === '0' ? [] : cell.split('|');
    const picked = best ? pairs.slice(-1) : dice.pick(pairs, 1);
    return picked.map((pair) => pair.split('_').map(Number) as [number, number]);
  };
  const lines = [row.属性1, row.属性2, row.属性3].flatMap(one);
  const skills = new Map([row.技能1, row.技能2].flatMap(one));
  return {
    attrs: lines.map(([attrtype, attrvalue]) => ({ attrtype, attrvalue })),
    skills: [...skills].map(([itemid, itemcount]) => ({ itemid, itemcount })),
  };
}

/** Puts new runes of a kind into the bag and tells the client. */
export function addRunes(player: Player, baseid: number, count: number): void {
  const state = runes.of(player);
  enterBag(
    player,
    Array.from({ length: count }, () => makeRune(state, baseid)),
  );
}

export function enterBag(player: Player, changed: Rune[]): void {
  for (const rune of changed) runes.of(player).bag.set(rune.onlyid, { ...rune, pos: 0 });
  player.send('3.73', 'pbAmuletChanged', { changed, isadd: true });
}

export function leaveBag(player: Player, changed: Rune[]): void {
  for (const { onlyid } of changed) runes.of(player).bag.delete(onlyid);
  player.send('3.73', 'pbAmuletChanged', { changed, isadd: false });
}

/** The runes that a hero wears. */
export function runesOn(hero: Hero): Rune[] {
  return (hero.amulets ?? []) as Rune[];
}

function makeRune(state: Runes, baseid: number): Rune {
  return { onlyid: ++state.lastId, pos: 0, baseid, dattrs: [rollLines(state.dice, baseid)] };
}

heroBonuses.push((_player, hero) =>
  runesOn(hero).flatMap(({ dattrs: [lines] }) =>
    lines!.attrs.map(({ attrtype, attrvalue }) => ({ [attrtype]: attrvalue })),
  ),
);

skillBonuses.push((_player, hero) =>
  runesOn(hero).flatMap(({ dattrs: [lines] }) =>
    lines!.skills.map(({ itemid, itemcount }) => ({ id: itemid, level: itemcount })),
  ),
);

firstHeroListeners.push((player, [first]) => {
  if (player.kind === 'new') return;
  const state = runes.of(player);
  first!.amulets = firstWorn.map((id, pos) => ({ ...makeRune(state, id), pos }));
});

leaveListeners.push((player, heroes) => {
  const worn = heroes.flatMap(runesOn);
  if (worn.length > 0) enterBag(player, worn);
});

goodsKinds.push({
  includes: (item) => runeRows.has(item),
  // Each has lines of its own: the player chooses those that are given away.
  countOf: () => 0,
  change: addRunes,
});
