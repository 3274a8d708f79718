import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { CoinType } from '../shop/CoinType';

/** The resource type of what fortunes are fed with. */
const fateFood = 998;

/** How many the player has of an item, wherever it is kept. */
export function ownedOf({ dwBaseId, baseInfo }: ItemRecord): number {
  const kind = baseInfo?.getResType ?? 0;
  if (kind === fateFood) return SysRef.fateManager.FateExProp;
  if (kind > 0) return CoinType.getCoinNum(kind);
  const fragments = doors.fragmentCount?.(dwBaseId) ?? 0;
  return fragments || MyLogicData.data.bag.getItemCountByBaseId(dwBaseId);
}
