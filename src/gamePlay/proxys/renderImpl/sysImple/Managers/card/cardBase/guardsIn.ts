import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { CretTpl } from '#src/gamePlay/proxys/logicImpl/materias/CretTpl';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';

/** The monsters of a battle instance, or heroes, with their places 0 to 5. */
export function guardsIn(instance: number): { tpl: CretTpl; place: number }[] {
  const pairs = TplTable.getTbl(TplType.INS_MON).getTplInfo(instance)?.monInfo ?? [];
  return pairs.flatMap(([id = 0, place = 0]) => {
    const tpl = QueryTools.getCretTpl(id);
    return tpl ? [{ tpl, place }] : [];
  });
}
