import { SysRef } from '../../SysRef';
import { ChapionShipCmd } from './ChapionShipCmd';

/** Asks for the course of a fight, which is then played. */
export function askRecord(fightid: number): void {
  const body = { fightid, errcode: 0, fightrecord: null };
  SysRef.sendRpcNotice(ChapionShipCmd.MSG_CHAPION_RECORD, body);
}
