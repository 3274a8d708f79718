/*
 * Turns the server's answer to a login into the shape the client works with, renaming its fields
 * and converting each role in the list. Values pass through unchanged, without a check of the
 * error code.
 */
import type { RoleEntry } from '#src/game/bry/login/business/RoleEntry';
import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';

export interface LoginRet {
  dwRet: number;
  dwAimSvrID: number;
  svrID: number;
  arRoles: RoleEntry[];
}

export class LoginRetCus implements ICmdCustomizer {
  /**
   * Uses no instance, so it can be handed to map() as it is. The models always have six entries; a
   * part missing from the message becomes undefined.
   */
  static customizeSelectRole(role: netData.stSelectPlayerInfo): RoleEntry {
    return {
      szName: role.szName,
      dwLevel: role.nLevel,
      dwMapID: role.dwmapid,
      dwSex: role.sex,
      arModels: Array.from({ length: 6 }, (_, part) => role.equipPart[part]),
      i64OnlyID: role.dwUserOnlyId,
      dwDeleted: role.btisdel,
      dwDeleteT: role.posdeltime,
      dwLastLoginT: role.lastlogintime,
      dwRestT4RealDel: role.remaindeltime,
      nOrigSvrID: role.oldzoneid,
    };
  }

  customizeBody(body: netData.stUserLoginRet): LoginRet {
    return {
      dwRet: body.nErrorCode,
      dwAimSvrID: body.loginsvr_id_type,
      svrID: body.Zoneid,
      arRoles: body.players.map(LoginRetCus.customizeSelectRole),
    };
  }
}
