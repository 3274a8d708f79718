import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Price } from '../../price/Price';
import type { Card } from '../cardBase/Card';
import { currentHero } from '../cardBase/currentHero';
import type { CardSkillInfo } from '../tpl/CardSkillTpl';

/** One of the two places of a hero for unique skills. */
export interface SkillSlot {
  pos: number;
  /** The star that opens it. */
  star: number;
  lock: boolean;
  info: netData.stJueXueInfo | null;
}

/** The type of the cells for unique skills. */
const skillCells = 2;
const slots = 2;

export function skillSlotsOf({ Star, tskill }: Card): SkillSlot[] {
  const cells = TplTable.getTbl(TplType.OPEN_GRID).getTplUnits({ type: skillCells });
  return cells.slice(0, slots).map(({ star }, pos) => {
    const info = tskill.find((skill) => skill.pos === pos && skill.skillid !== 0) ?? null;
    return { pos, star, lock: Star < star, info };
  });
}

/** The unique skill in a slot of the shown hero. */
export function skillIn(slot: number): netData.stJueXueInfo | undefined {
  const { card } = currentHero;
  const known = card && !card.disposed ? card.tskill : [];
  return known.find(({ pos, skillid }) => pos === slot && skillid !== 0);
}

/** The row of a unique skill at a level; none above the highest. */
export function skillAt(id: number, lev: number): CardSkillInfo | null {
  return TplTable.getTbl(TplType.CARD_SKILL).getTplUnits({ id, lev })[0] ?? null;
}

/** What the skill costs at the level of the row. */
export function pricesOf({ itemCost }: CardSkillInfo): Price[] {
  return itemCost.map(({ type, value }) => Price.item(type, value));
}

export function canPay(row: CardSkillInfo): boolean {
  return pricesOf(row).every(({ enough }) => enough);
}

/** Whether a skill can be learnt in the slot, or the one in it raised. */
export function isSlotReady({ lock, info }: SkillSlot): boolean {
  if (lock) return false;
  if (!info) return TplTable.getTbl(TplType.CARD_SKILL).getTplUnits({ lev: 1 }).some(canPay);
  const next = skillAt(info.skillid, info.lev + 1);
  return !!next && canPay(next);
}
