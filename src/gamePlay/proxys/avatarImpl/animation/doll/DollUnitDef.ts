import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';

const directions = 8;

/** Ranks by slot, the lowest is drawn first; whatever else a doll holds lies above all. */
const ranks: { readonly [slot: string]: number } = {
  [ModelType.WARBEAM]: 0,
  [ModelType.WING]: 1,
  [ModelType.CLOTHS]: 2,
  [ModelType.WHOLE_BODY]: 3,
};

const topRank = 999;

/** The order in which the parts of a doll are drawn. */
export class DollUnitDef {
  /** The rank of a slot's part for each direction. */
  static getIndicesByType(type: string): readonly number[] {
    return new Array<number>(directions).fill(ranks[type] ?? topRank);
  }
}
