import type { RoleEntry } from '#src/game/bry/login/business/RoleEntry';
import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import { LoginRetCus } from './LoginRetCus';

export interface RoleListUpdate {
  dwSelectedIndex: number;
  arRoles: RoleEntry[];
}

export class RoleListUpdateCus implements ICmdCustomizer {
  customizeBody({ nCurrSelPlayer, players }: netData.stUpdateUserList): RoleListUpdate {
    return {
      dwSelectedIndex: nCurrSelPlayer,
      arRoles: players.map(LoginRetCus.customizeSelectRole),
    };
  }
}
