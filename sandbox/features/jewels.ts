import { Feature } from '../Feature';
import type { Player } from '../Player';
import { bags, takeItem } from '../players/bags';
import { sendScores } from '../players/lineUps';
import { giveAndShow, pay, sumOf } from '../players/rewards';
import { jewelLevels, jewels, sendWorn, wardrobes } from '../players/worn';
import { refuse, telling } from '../Refusal';

const intensifying = { noJewel: 1, tooFew: 2, best: 3 };
const noneResolved = 1;

/** The level of a jewel stands where other equipment has its gem. */
function intensify(player: Player, request: netData.pbQueryIntensifyYiBao): void {
  const { itemonlyid, cardonlyid } = request;
  const worn = wardrobes.of(player).get(Number(itemonlyid));
  const item =
    worn?.item ?? bags.of(player).get(Number(itemonlyid)) ?? refuse(intensifying.noJewel);
  const newilev = (item.gemstoneID ?? 0) + 1;
  const next = jewelLevels(item.dwBaseID).find((row) => Number(row.强化等级) === newilev);
  pay(player, (next ?? refuse(intensifying.best)).强化消耗!, intensifying.tooFew);
  item.gemstoneID = newilev;
  player.send('3.107', 'pbQueryIntensifyYiBaoRet', { itemonlyid, cardonlyid, newilev });
  if (!worn) return;
  sendWorn(player);
  sendScores(player);
}

function resolve(player: Player, { itemids }: netData.pbResolveYiBao): void {
  const items = itemids.flatMap((id) => bags.of(player).get(Number(id)) ?? []);
  const known = items.filter(({ dwBaseID }) => jewels.has(dwBaseID));
  if (known.length === 0) refuse(noneResolved);
  for (const item of known) takeItem(player, item, item.dwCount);
  player.send('3.109', 'pbResolveYiBaoRet', { itemids: known.map((item) => item.i64ItemID) });
  giveAndShow(player, sumOf(...known.map(({ dwBaseID }) => jewels.get(dwBaseID)!.分解获得!)));
}

/** Jewels, which become stronger or are taken apart. */
export default new Feature()
  .on(
    '3.106',
    'pbQueryIntensifyYiBao',
    telling(intensify, (player, thecode) =>
      player.send('3.107', 'pbQueryIntensifyYiBaoRet', { thecode }),
    ),
  )
  .on(
    '3.108',
    'pbResolveYiBao',
    telling(resolve, (player, thecode) => player.send('3.109', 'pbResolveYiBaoRet', { thecode })),
  );
