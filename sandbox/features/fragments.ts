import { Feature } from '../Feature';
import type { Player } from '../Player';
import { changeFragments, fragments, recipes } from '../players/fragments';
import { addHeroes } from '../players/heroes';

const noFragments = 1;
const notEnough = 3;

function combine(player: Player, pieceid: number, count: number): void {
  const recipe = recipes.get(pieceid);
  const held = fragments.of(player).get(pieceid) ?? 0;
  if (!recipe || count < 1 || held < count * recipe.needed) {
    player.send('3.44', 'stQueryUsePieceRet', { thecode: recipe ? notEnough : noFragments });
    return;
  }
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
  .on('3.43', 'stQueryUsePiece', (player, { pieceid, count }) => combine(player, pieceid, count));
