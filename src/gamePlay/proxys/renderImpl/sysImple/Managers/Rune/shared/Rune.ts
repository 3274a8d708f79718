import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { AttrType } from '../../attr/AttrType';
import type { SkillInfo } from '../../combat/tpl/SkillTpl';
import type { RuneAttrInfo } from '../RuneAttrTpl';

export interface RuneSkill {
  dwBaseId: number;
  dwLevel: number;
  baseInfo: SkillInfo;
  templateInfo: SkillInfo;
}

/** The item that a rune is shown as, with what the rune is able to. */
export interface RuneItem extends ItemRecord {
  isRune: true;
  onlyid: number;
  /** Whether a hero wears it. */
  equip: boolean;
  /** Combat power of its lines. */
  cp: number;
  attrs: AttrEntry[];
  skills: RuneSkill[];
  /** What a re-roll has brought, until it is kept. */
  tmpattrs: AttrEntry[];
  tmpskills: RuneSkill[];
  /** It belongs to nobody who could do anything with it. */
  noOper?: boolean;
}

/** The server's record of a rune, completed: everybody who holds it sees the same. */
export interface Rune extends netData.pbAmulet {
  tpl: RuneAttrInfo;
  isRune: true;
  data: RuneItem;
}

/** Whether the tables know the rune, so that it could be completed. */
export function isComplete(rune: netData.pbAmulet): rune is Rune {
  return 'tpl' in rune;
}

/** Puts its row and its item on a rune; null, and a line in the log, when the tables lack them. */
export function complete(rune: netData.pbAmulet, equip: boolean): Rune | null {
  const tpl = TplTable.getTbl(TplType.FRUIT).getTplInfo(rune.baseid);
  const item: ItemRecord = { dwBaseId: tpl?.dwBaseId ?? 0 };
  if (!tpl || !QueryTools.tryItemTemplate(item)) return null;
  const [current, ...waiting] = rune.dattrs;
  const attrs = current ? linesOf(current) : [];
  const data: RuneItem = {
    ...item,
    isRune: true,
    onlyid: rune.onlyid,
    equip,
    cp: powerOf(attrs),
    attrs,
    skills: current ? skillsOf(current) : [],
    tmpattrs: waiting.flatMap(linesOf),
    tmpskills: waiting.flatMap(skillsOf),
  };
  return Object.assign(rune, { tpl, isRune: true as const, data });
}

/** Rolls lines and skills for a rune that has none, as the server does it. */
export function randomData({ tpl, data }: Rune): void {
  data.attrs = tpl.attrs.flatMap(pickOne);
  data.skills = tpl.skills.flatMap(pickOne).flatMap(({ type, value }) => skillOf(type, value));
  data.noOper = true;
}

/** Combat power of lines; percentages of what a hero has count nothing. */
export function powerOf(lines: readonly AttrEntry[]): number {
  return lines.reduce((sum, { type, value }) => sum + AttrType.toCP(type, value), 0);
}

/** What lines add up to: every type once. */
export function sumOf(lines: readonly AttrEntry[]): AttrEntry[] {
  const sum: AttrEntry[] = [];
  for (const line of lines) AttrType.addAttrs(sum, [line]);
  return sum;
}

/** The lines of a set; those without a value are empty. */
export function linesOf({ attrs }: netData.pbAmuletAttr): AttrEntry[] {
  return attrs
    .filter(({ attrvalue }) => attrvalue !== 0)
    .map(({ attrtype, attrvalue }) => ({ type: attrtype, value: attrvalue, layout: false }));
}

function skillsOf({ skills }: netData.pbAmuletAttr): RuneSkill[] {
  return skills.flatMap(({ itemid, itemcount }) => skillOf(itemid, itemcount));
}

/** The skill; nothing without a level, or when the tables lack it. */
export function skillOf(dwBaseId: number, dwLevel: number): RuneSkill[] {
  const row = dwLevel && TplTable.getTbl(TplType.SKILL).getTplInfo(dwBaseId)?.[dwLevel];
  return row ? [{ dwBaseId, dwLevel, baseInfo: row, templateInfo: row }] : [];
}

/** One of the pairs of a text; nothing of "0". */
function pickOne(choices: string): AttrEntry[] {
  const pairs = AttrType.splitAsPair(choices, '|', '_');
  return pairs.slice(Math.floor(Math.random() * pairs.length)).slice(0, 1);
}
