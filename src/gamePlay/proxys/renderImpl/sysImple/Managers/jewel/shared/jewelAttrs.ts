import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { AttrType } from '../../attr/AttrType';
import { EquipType } from '../../item/EquipType';
import type { JewelIntenInfo } from '../JewelIntenTpl';
import type { JewelInfo } from '../JewelTpl';

const boundToCamp = 1;
const otherCampShare = 0.5;

/** The row of a jewel; null for other equipment. */
export function jewelOf({ dwBaseId, equipInfo }: ItemRecord): JewelInfo | null {
  const isJewel = equipInfo?.index === EquipType.JEWEL;
  return isJewel ? TplTable.getTbl(TplType.JEWEL).getTplInfo(dwBaseId) : null;
}

/** The levels of a jewel; some begin at 1. */
export function levelsOfJewel({ dwBaseId }: ItemRecord): (JewelIntenInfo | undefined)[] {
  return TplTable.getTbl(TplType.JEWEL_INTENS).getTplInfo(dwBaseId) ?? [];
}

/** What a jewel gives at a level: its own attributes, and those of the level. */
export function jewelAttrs(jewel: ItemRecord, level = jewel.param1 ?? 0): AttrEntry[] {
  const attrs = jewel.equipInfo!.attrArr.map(({ type, value }) => ({ type, value }));
  AttrType.addAttrs(attrs, AttrType.splitAsPair(levelsOfJewel(jewel)[level]?.attrs, '|', '_'));
  return attrs;
}

/** A jewel for one camp gives the heroes of others half. */
export function isHalved(jewel: JewelInfo | null, camp: number | undefined): boolean {
  return jewel?.type === boundToCamp && jewel.camp !== camp;
}

/** What a jewel gives, whole or half. */
export function jewelBonus(jewel: ItemRecord, halved: boolean): AttrEntry[] {
  const attrs = jewelAttrs(jewel);
  return halved ? AttrType.scaleAttrs(attrs, otherCampShare) : attrs;
}
