import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { doors } from '../../doors';

/** Picture of a player's portrait; who has chosen none has that of the sex. */
export function portraitOf(headId: number, sex: number): string {
  return (headId && doors.portraitOf?.(headId)) || SexType.toPortrait(sex);
}
