import { LoginCmd } from '#src/game/bry/login/LoginCmd';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import type { CmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import { GameSvrChangeCus } from './cmdCus/GameSvrChangeCus';
import { LoginRetCus } from './cmdCus/LoginRetCus';
import { PreLoginCus } from './cmdCus/PreLoginCus';
import { PreLoginRetCus } from './cmdCus/PreLoginRetCus';
import { RoleListUpdateCus } from './cmdCus/RoleListUpdateCus';

type Codec = readonly [code: string, message: string, customizer?: CmdCustomizer];

const requests: readonly Codec[] = [
  [LoginCmd.REQ_PRE_LOGIN, 'stUserPreLogin', PreLoginCus],
  [LoginCmd.REQ_LOGIN, 'stPhoneLogin'],
  [LoginCmd.REQ_CREATE_ROLE, 'stCreatePlayerCmd'],
  [LoginCmd.REQ_SELECT_ROLE, 'stUserSelPlayer'],
  [LoginCmd.REQ_RELOGIN, 'stUserReLoginGameSvr'],
];

const messages: readonly Codec[] = [
  [LoginCmd.RET_PRE_LOGIN, 'stUserRetPreLogin', PreLoginRetCus],
  [LoginCmd.RET_LOGIN, 'stUserLoginRet', LoginRetCus],
  [LoginCmd.UPDATE_TOKEN, 'stUserUpdateToken'],
  [LoginCmd.UPDATE_ROLE_LIST, 'stUpdateUserList', RoleListUpdateCus],
  [LoginCmd.RET_SELECT_ROLE, 'stUserSelPlayerRet'],
  [LoginCmd.RET_RELOGIN, 'stUserReLoginRet'],
  [LoginCmd.TIP_ACCOUNT_FREEZE, 'stBlockingPlayer'],
  [LoginNotice.LOGIN_SERVER_CHANGE, 'stChangeGameSvrCmd', GameSvrChangeCus],
];

/** Enters the messages of the login. */
export function registerCodecs(): void {
  for (const [code, message, customizer] of requests) {
    RpcEncoderFac.getIns().registerEncoder(code, `netData.${message}`, customizer);
  }
  for (const [code, message, customizer] of messages) {
    RpcDecoderFac.getIns().registerDecoder(code, `netData.${message}`, customizer);
  }
}
