import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { SysRef } from '../../../SysRef';
import type { Card } from '../../card/cardBase/Card';
import type { FateGridInfo } from '../../fate/FateGridTpl';
import { isComplete, type Rune } from './Rune';

/** One of the two slots in which a hero wears runes. */
export interface RuneSlot {
  /** 0 or 1. */
  index: number;
  /** None while the screen shows no hero. */
  card: Card | null;
  /** The worn rune. */
  info?: Rune;
}

/** The type of the cells for runes. */
const runeCells = 1;

/** Both slots of a hero: the records of two `RuinItem`. */
export function slotsOf(card: Card | null): [RuneSlot, RuneSlot] {
  const worn = card?.rune.filter(isComplete) ?? [];
  const misplaced = worn.find(({ pos }) => pos > 1);
  if (misplaced) Logger.getMe().error(`符文位置为->${misplaced.pos}`, 'RuneSlot');
  const slot = (index: number) => ({ index, card, info: worn.find(({ pos }) => pos === index) });
  return [slot(0), slot(1)];
}

/** Whether the hero is good enough for the slot: the first wants a level, the second stars. */
export function isSlotOpen({ index, card }: RuneSlot): boolean {
  const { lev, star } = openingOf(index);
  return !!card && (index === 0 ? card.Level >= lev : card.Star >= star);
}

/** Whether the bag holds a better rune for the slot of an owned hero. */
export function hasBetterRune(slot: RuneSlot): boolean {
  const [best] = SysRef.runeManager.runeBag;
  if (!best || !slot.card?.OnlyID || !isSlotOpen(slot)) return false;
  return !slot.info || slot.info.data.cp < best.data.cp;
}

/** What opens the slot. */
export function openingText(index: number): string {
  const { lev, star } = openingOf(index);
  return index === 0 ? `${lev}级开启` : `${star}星开启`;
}

function openingOf(index: number): FateGridInfo {
  return TplTable.getTbl(TplType.OPEN_GRID).getTplUnits({ type: runeCells })[index]!;
}
