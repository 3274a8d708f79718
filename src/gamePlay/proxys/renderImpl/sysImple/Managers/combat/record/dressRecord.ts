import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ModelID } from '#src/gamePlay/proxys/avatarImpl/role/RoleData';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import type { CombatRecord, CombatUnit } from './CombatRecord';

/** The server names a skin where figures have their weapon. */
const skinSlot = ModelType.WEAPON;

/** The record with the models that its units wear. One that is dressed already stays as it is. */
export function dressRecord(record: CombatRecord): CombatRecord {
  const { carobjs, backobjs } = record;
  return { ...record, carobjs: carobjs.map(dress), backobjs: backobjs.map(dress) };
}

function dress(unit: CombatUnit): CombatUnit {
  if (unit.fashion !== undefined) return unit;
  // Whatever else is named has no place, and would only be loaded.
  const feature = unit.feature.slice(0, ModelType.TYPE_NUM);
  const fashion = Number(feature[skinSlot] ?? 0);
  feature[skinSlot] = 0;
  feature[ModelType.CLOTHS] = modelOf(unit, fashion) || feature[ModelType.CLOTHS] || 0;
  return { ...unit, feature, fashion };
}

function modelOf({ cardpos, cardid }: CombatUnit, skin: number): ModelID | undefined {
  if (cardpos >= 0) {
    return skin ? TplTable.getTbl(TplType.CARD_FEATURE).getTplInfo(skin)?.modelScene : undefined;
  }
  const row = skin
    ? TplTable.getTbl(TplType.RELIC_FASHION).getTplInfo(skin)
    : TplTable.getTbl(TplType.RELIC).getTplInfo(cardid);
  return row?.sceneEff;
}
