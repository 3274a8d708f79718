import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import type { RoleEntry } from '../business/RoleEntry';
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
