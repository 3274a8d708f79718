import { SysRef } from '../../SysRef';
import { DomainCmd } from './DomainCmd';

/** The own territory among the areas. */
export const ownArea = 1;

/** Asks the server something about the territories; `opttype` is a `DomainOperType`. */
export function askDomain(opttype: number, areatype = 0, cellindex = 0): void {
  const nothing = { param1: 0, authinfo: null, formationInfo: null, playerInfo: null };
  SysRef.sendRpcNotice(DomainCmd.REQ_OPER, { ...nothing, opttype, areatype, cellindex });
}
