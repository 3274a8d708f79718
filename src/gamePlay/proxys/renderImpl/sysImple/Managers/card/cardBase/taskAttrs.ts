import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AttrType } from '../../attr/AttrType';

/** What a hero has gained by tasks on the way to its next star; each has a bit that says whether it is done. */
export function taskAttrs(cardid: number, done: number): AttrEntry[] {
  const attrs: AttrEntry[] = [];
  if (!done) return attrs;
  const recipe = TplTable.getTbl(TplType.CARD_STAR).getTplInfo(cardid);
  const tasks = TplTable.getTbl(TplType.CARD_STAR_TASK);
  recipe?.task.split('|').forEach((id, bit) => {
    const row = BitTools.getBit(done, bit) ? tasks.getTplInfo(id) : null;
    AttrType.addAttrs(attrs, AttrType.splitAsPair(row?.attr, '|', '_'));
  });
  return attrs;
}
