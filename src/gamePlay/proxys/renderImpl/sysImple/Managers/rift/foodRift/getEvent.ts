import { SysRef } from '../../../SysRef';
import { FRiftCmd } from './FRiftCmd';

/** Takes what waits in a place; what the player has chosen there goes along. */
export function getEvent(monsterId: number, nIndex: number, parm1 = 0, parm2 = 0): void {
  const place = { monsterId, nIndex, parm1, parm2 };
  SysRef.sendRpcNotice(FRiftCmd.REQ_MYTH_EVENT, { ...place, isauto: false });
}
