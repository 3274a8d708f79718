import { SysRef } from '../../../SysRef';
import { CSArenaCmd } from './CSArenaCmd';

/** Asks the server something about the ring; `querytype` is a `TYPE_` value of `CSArenaCmd`. */
export function askRing(
  querytype: number,
  more: Partial<netData.pbQueryLeiTai> = {},
  unanswered?: () => void,
): void {
  const nothing = { parm1: 0, parm2: 0, targetonlyid: 0, authinfo: null };
  SysRef.sendRpcNotice(CSArenaCmd.REQ_MSG, { ...nothing, ...more, querytype }, unanswered);
}
