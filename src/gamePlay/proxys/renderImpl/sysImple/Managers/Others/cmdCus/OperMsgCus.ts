import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import type { OperParam } from '#src/game/bry/render/sysTools/utils/SendMsgTools';

/** The result of a request as all screens get it. */
export interface OperMsg extends OperParam {
  /** Code of the request. */
  szCmdID: string;
  /** 0 is success. */
  dwRet: number;
}

export class OperMsgCus implements ICmdCustomizer {
  customizeBody(body: netData.stNoticeCode): OperMsg {
    return {
      szCmdID: `${body.maincmd}.${body.subcmd}`,
      dwRet: body.code,
      nParam1: body.parm1,
      nParam2: body.parm2,
      nParam3: body.parm3,
      nParam4: body.parm4,
      nParam5: body.parm5,
      szParam4: body.thestr,
      operItems: body.deleteitems,
      errItems: body.erritems,
    };
  }
}
