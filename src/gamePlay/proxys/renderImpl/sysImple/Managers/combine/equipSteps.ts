import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { itemOf } from '../item/itemOf';

/** A piece of equipment, with what it is combined out of. */
export interface CombineStep extends ItemRecord {
  reqId: number;
  reqCnt: number;
  reqGold: number;
  /** The player has enough for one. */
  tip: boolean;
}

/** By the place of the equipment its steps; most are made of what the one before gives. */
export type Chains = { readonly [position: number]: CombineStep[] | undefined };

export function readChains(): Chains {
  const chains: { [position: number]: CombineStep[] } = {};
  for (const { id: reqId, com } of TplTable.getTbl(TplType.EQUIP).getTplUnits()) {
    const [product = 0, reqCnt = 0, reqGold = 0] = com.map(Number);
    if (reqCnt === 0) continue;
    const item = itemOf(product);
    if (!item.equipInfo) continue;
    chains[item.equipInfo.index] ??= [];
    chains[item.equipInfo.index]!.push({ ...item, reqId, reqCnt, reqGold, tip: false });
  }
  return chains;
}

/** Pieces that hold a gem are kept. */
export function usablePieces(id: number): number {
  const pieces = MyLogicData.data.bag.getItemsByBaseId(id) ?? [];
  return pieces.filter(({ gemTpl }) => !gemTpl).length;
}

export function canCombine({ reqId, reqCnt, reqGold }: CombineStep): boolean {
  return usablePieces(reqId) >= reqCnt && MyLogicData.MyGold >= reqGold;
}

/** What comes out when everything is combined as far as it goes, and what that costs. */
export function combineAll(chain: readonly CombineStep[]): { items: ItemRecord[]; gold: number } {
  const items: ItemRecord[] = [];
  let made = 0;
  let gold = 0;
  let product = 0;
  const finish = () => {
    if (made > 0) items.push(itemOf(product, made));
    made = 0;
  };
  for (const step of chain) {
    // There are several weapons, each with steps of its own.
    if (step.reqId !== product) finish();
    const pieces = usablePieces(step.reqId) + made;
    if (pieces >= step.reqCnt) {
      made = Math.floor(pieces / step.reqCnt);
      gold += made * step.reqGold;
    } else finish();
    product = step.dwBaseId;
  }
  finish();
  return { items, gold };
}
