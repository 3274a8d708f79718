/*
 * Turns the fragments of a hero into whole heroes by the recipe of the piece, and tells the client
 * at the start how many fragments it holds.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { changeFragments, fragments, recipes } from '../players/fragments';
import { addHeroes, barracks } from '../players/heroes';
import { refuse, telling } from '../Refusal';

const noFragments = 1;
const notEnough = 3;
const heroesFull = 4;

function combine(player: Player, { pieceid, count }: netData.stQueryUsePiece): void {
  const recipe = recipes.get(pieceid) ?? refuse(noFragments);
  const held = fragments.of(player).get(pieceid) ?? 0;
  // A count below one is refused first, as a negative one would pass the comparison and add
  // fragments. With 30 needed, two heroes take 60.
  if (count < 1 || held < count * recipe.needed) refuse(notEnough);
  const { heroes, places } = barracks.of(player);
  // Each hero takes a place of its own, so the whole count must fit before any fragment is spent.
  if (heroes.size + count > places) refuse(heroesFull);
  changeFragments(player, pieceid, -count * recipe.needed);
  addHeroes(player, recipe.hero, count);
  const heros = [{ itemid: recipe.hero, itemcount: count }];
  player.send('3.44', 'stQueryUsePieceRet', { heros });
}

/** The fragments of heroes, which are no items of the bag. */
export default new Feature()
  .onReady((player) => {
    const infos = [...fragments.of(player)].map(([itemid, itemcount]) => ({ itemid, itemcount }));
    player.send('3.41', 'stHeroPiecesInfo', { infos });
  })
  .on(
    '3.43',
    'stQueryUsePiece',
    telling(combine, (player, thecode) => player.send('3.44', 'stQueryUsePieceRet', { thecode })),
  );
