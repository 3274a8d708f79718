import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { AttrType } from '../../attr/AttrType';
import { EquipType } from '../../item/EquipType';
import { isHalved, jewelBonus, jewelOf } from '../../jewel/shared/jewelAttrs';

/** What a hero of the camp gains by wearing these: the pieces, their gems, and steps of suits. */
export function equipBonus(items: readonly ItemRecord[], camp: number): AttrEntry[] {
  const bonus: AttrEntry[] = [];
  const suits = new Map<number, number>();
  for (const item of items) {
    const { equipInfo, gemTpl } = item;
    if (!equipInfo) continue;
    const { index, attrArr, suitID } = equipInfo;
    AttrType.addAttrs(bonus, index === EquipType.JEWEL ? bonusOfJewel(item, camp) : attrArr);
    if (gemTpl) AttrType.addAttrs(bonus, gemTpl.attr);
    if (suitID) suits.set(suitID, (suits.get(suitID) ?? 0) + 1);
  }
  for (const [suitID, pieces] of suits) {
    const steps = TplTable.getTbl(TplType.EQUIP_SUIT).getTplUnits({ suitID });
    for (const step of steps) if (step.process <= pieces) AttrType.addAttrs(bonus, step.attrs);
  }
  return bonus;
}

function bonusOfJewel(jewel: ItemRecord, camp: number): AttrEntry[] {
  return jewelBonus(jewel, isHalved(jewelOf(jewel), camp));
}
