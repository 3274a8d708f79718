import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AttrType } from '../../attr/AttrType';
import { growthRow } from '../growthRow';
import type { Relic } from '../Relics';

export function attrsAt(index: number, level: number): AttrEntry[] {
  return AttrType.splitAsPair(growthRow(TplType.RELIC_UP, index, level)?.attrs, '|', '_');
}

/**
 * What a relic has by its level. Experience brings it nearer to the next one, and `rates`, which come
 * from skins, raise the whole.
 */
export function levelAttrs({ index, lev, exp }: Relic, rates: readonly AttrEntry[]): AttrEntry[] {
  const now = attrsAt(index, lev);
  const next = attrsAt(index, lev + 1);
  const share = exp / (growthRow(TplType.RELIC_UP, index, lev)?.maxExp || 1);
  const all = AttrType.scaleAttrs(AttrType.subAttr(next, now), share);
  AttrType.addAttrs(all, now);
  const attrs = AttrType.getRoundAttrs(all);
  AttrType.rateAttr(attrs, rates);
  return attrs;
}
