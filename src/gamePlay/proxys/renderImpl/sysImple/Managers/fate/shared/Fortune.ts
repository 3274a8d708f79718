import type { ItemInfo } from '#src/game/resource/pattern/resource/templates/ItemTpl';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AttrType } from '../../attr/AttrType';
import type { FateInfo } from '../FateTpl';

export type FateRecord = netData.stItemForFate;

/** A fortune with its rows: what all cells and windows of fortunes show. */
export interface Fortune {
  data: FateRecord;
  item: ItemInfo;
  /** Its row at its level. */
  tpl: FateInfo;
  /** Its cell leaves the level out. */
  noLevel?: boolean;
}

const rows = new Map<string, FateInfo>();

/** The row of a fortune at a level; none above the highest one. */
export function fateRowOf(baseId: number, level = 1): FateInfo | null {
  const key = `${baseId} ${level}`;
  const known = rows.get(key);
  if (known) return known;
  const [row] = TplTable.getTbl(TplType.FATE).getTplUnits({ fateID: baseId, level });
  if (row) rows.set(key, row);
  return row ?? null;
}

/** None for one that the tables do not know. */
export function fortuneOf(data: FateRecord): Fortune | null {
  const item = TplTable.getTbl(TplType.ITEM).findTplInfo(data.baseId);
  const tpl = fateRowOf(data.baseId, data.level);
  return item && tpl ? { data, item, tpl } : null;
}

export function fortunesOf(records: readonly FateRecord[]): Fortune[] {
  return records.map(fortuneOf).filter((fortune) => fortune !== null);
}

/** By quality, then by level. */
export function byRank(a: Fortune, b: Fortune): number {
  return b.item.quality - a.item.quality || b.tpl.level - a.tpl.level;
}

/** The order of the bag. */
export function byWorth(a: Fortune, b: Fortune): number {
  return byRank(a, b) || b.data.baseId - a.data.baseId || a.data.onlyId - b.data.onlyId;
}

/** Combat power of fortunes that are worn. */
export function powerOf(worn: readonly FateInfo[]): number {
  const attrs = worn.flatMap((row) => row.attrs);
  return AttrType.getCPByAttrs(attrs) + worn.reduce((sum, { exCP }) => sum + exCP, 0);
}
