import type { MonsterInfo } from '#src/game/resource/pattern/resource/templates/MonsterTpl';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';

/** The monsters of a battle instance, with their places 0 to 5. */
export function guardsIn(instance: number): { tpl: MonsterInfo; place: number }[] {
  const pairs = TplTable.getTbl(TplType.INS_MON).getTplInfo(instance)?.monInfo ?? [];
  return pairs.flatMap(([id = 0, place = 0]) => {
    const tpl = TplTable.getTbl(TplType.MONSTER).getTplInfo(id);
    return tpl ? [{ tpl, place }] : [];
  });
}
