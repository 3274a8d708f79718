import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { CoinType } from '../shop/CoinType';

/** Items may name the `WealthType` that they stand for; this one is food of fortunes. */
const fateFood = 998;

/** How many the player has of an item, wherever it is kept. */
export function ownedOf({ dwBaseId, baseInfo }: ItemRecord): number {
  const kind = baseInfo?.getResType ?? 0;
  if (kind === fateFood) return SysRef.fateManager.FateExProp;
  if (kind > 0) return MyLogicData.data.wealth.getNumByType(kind);
  const [coin] = TplTable.getTbl(TplType.COIN).getTplUnits({ item: dwBaseId });
  if (coin) return CoinType.getCoinNum(coin.id);
  const fragments = doors.fragmentCount?.(dwBaseId) ?? 0;
  return fragments || MyLogicData.data.bag.getItemCountByBaseId(dwBaseId);
}
