import { SysRef } from '../../SysRef';
import { DomainCmd } from './DomainCmd';

/** The own territory among the areas. */
export const ownArea = 1;

/** Asks the server something about the territories; `opttype` is a `DomainOperType`. */
export function askDomain(
  opttype: number,
  areatype = 0,
  cellindex = 0,
  unanswered?: () => void,
): void {
  const nothing = { param1: 0, authinfo: null, formationInfo: null, playerInfo: null };
  const body = { ...nothing, opttype, areatype, cellindex };
  SysRef.sendRpcNotice(DomainCmd.REQ_OPER, body, unanswered);
}
