import { SysRef } from '../../SysRef';
import { LadderCmd } from './LadderCmd';

type Question = Pick<netData.pbQueryTianti, 'parm1' | 'parm2' | 'parm3'>;

/** Asks the server something about the ladder; `querytype` is a `NoticeType`. */
export function askLadder(querytype: number, more: Partial<Question> = {}): void {
  const nothing = { parm1: 0, parm2: 0, parm3: 0, authinfo: null, myinfo: null };
  SysRef.sendRpcNotice(LadderCmd.REQ_LADDER, {
    ...nothing,
    isautoquery: false,
    ...more,
    querytype,
  });
}
