import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';

/** Robots wear the border of the first one in their line-up; none where a hero leads it. */
export function robotBorder(lineUp: readonly { type: number }[] = []): number | undefined {
  const [first] = lineUp;
  return first && TplTable.getTbl(TplType.MONSTER).findTplInfo(first.type)?.portBorder;
}
