import { bag, bags, take } from '../bags';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { advance } from './quests';
import { changeValue, gold } from './role';

const cells = 60;

/** Gold that using any item brings. */
const gain = 200;

function use(player: Player, id: netData.Id, count: number): void {
  const item = bags.of(player).get(Number(id));
  const found = item && item.dwCount >= count;
  player.send('3.15', 'stCretUseItemRet', { btErrorCode: found ? 0 : 1, i64id: id, nCount: count });
  if (!found) return;
  take(player, item, count);
  changeValue(player, gold, gain * count);
  advance(player);
}

/** The items of the role. */
export default new Feature()
  .onReady((player) => {
    player.send('3.14', 'stCretPackCellCountS', { btBagType: 1, btBagCount: cells, maxcount: 200 });
    player.send('3.3', 'stCretItems', {
      btPosition: bag,
      btOpenCount: cells,
      items: [...bags.of(player).values()],
    });
  })
  .on('2.21', 'stCretGetUseItem', (player, { i64id }) => use(player, i64id, 1))
  .on('3.26', 'stBatchUseItem', (player, { nItemID, nItemNum }) => use(player, nItemID, nItemNum));
