import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AttrType } from '../../attr/AttrType';
import type { CardInfo } from '../tpl/CardTpl';

/** A skill that a star raises, with its levels before and after. */
export interface RisingSkill {
  id: number;
  before: number;
  after: number;
}

export function risingSkills(old: CardInfo, next: CardInfo): RisingSkill[] {
  const before = new Map(
    StrTools.splitAsInts(old.skills).map(([id = 0, level = 0]) => [id, level]),
  );
  return StrTools.splitAsInts(next.skills)
    .map(([id = 0, after = 0]) => ({ id, before: before.get(id) ?? after, after }))
    .filter((skill) => skill.after > skill.before);
}

/** Attributes that grow faster with the star; the values are shares of their growth. */
function risingAttrs(old: CardInfo, next: CardInfo): AttrEntry[] {
  const listOf = ({ starFixed }: CardInfo) => AttrType.splitAsPair(starFixed, '|', '_');
  const before = new Map(listOf(old).map(({ type, value }) => [type, value]));
  return listOf(next)
    .map(({ type, value }) => ({ type, value: value / (before.get(type) || value) - 1 }))
    .filter(({ value }) => value > 0);
}

/** The rises as a line has them: what rises, and by how much; both empty for none. */
export function riseTexts(old: CardInfo, next: CardInfo): { names: string; shares: string } {
  const attrs = risingAttrs(old, next);
  if (attrs.length === 0) return { names: '', shares: '' };
  const names = attrs.map(({ type }) => AttrType.toName(type, false)).join('/');
  const shares = attrs.map(({ value }) => `${Math.round(Number(value.toFixed(3)) * 100)}%`);
  return { names: `${names}提升`, shares: shares.join('/') };
}

/** The highest level that a hero with so many stars can reach; 0 for none. */
export function levelCap(star: number): number {
  const levels = TplTable.getTbl(TplType.CARD_LEV).getTplUnits();
  return levels.findLast((row) => row.star <= star)?.id ?? 0;
}
