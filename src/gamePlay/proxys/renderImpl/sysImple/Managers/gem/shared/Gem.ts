import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { AttrType } from '../../attr/AttrType';
import { type RuneSkill, skillOf } from '../../Rune/shared/Rune';
import type { GemAttrInfo } from '../GemAttrTpl';

/** Gems of one kind, or one of them, with the item that they are shown as. */
export interface Gem {
  tpl: GemAttrInfo;
  isGem: true;
  data: ItemRecord;
  /** Chosen in the list that shows it. */
  select?: boolean;
  /** It stands for all of its kind. */
  overlay?: boolean;
  /** The shown equipment holds one like it. */
  inlay?: boolean;
}

/** Null, and a line in the log, when the tables lack the gem or its item. */
export function gemOf(id: number, dwCount = 1): Gem | null {
  const tpl = TplTable.getTbl(TplType.GEM_ATTR).getTplInfo(id);
  const data: ItemRecord = { dwBaseId: tpl?.dwBaseId ?? 0, dwCount, isGem: true };
  return tpl && QueryTools.tryItemTemplate(data) ? { tpl, isGem: true, data } : null;
}

export function skillsOf({ skill }: GemAttrInfo): RuneSkill[] {
  const skills = AttrType.splitAsPair(skill, '|', '_');
  return skills.flatMap(({ type, value }) => skillOf(type, value));
}

/** The item of a record, with its count only if the record stands for several gems. */
export function itemOfGem({ data, overlay }: Gem): ItemRecord {
  return overlay ? data : { ...data, dwCount: 1 };
}
