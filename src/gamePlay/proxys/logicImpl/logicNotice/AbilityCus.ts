import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import { AttrType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/attr/AttrType';

/** Makes attributes by type out of an older message; no code is declared with it. */
export class AbilityCus implements ICmdCustomizer {
  customizeBody({ dwmaxhp }: { dwmaxhp: number }): { [type: number]: number } {
    return { [AttrType.MAX_HP]: dwmaxhp };
  }
}
