import { SysRef } from '../../SysRef';
import { ArenaCmd } from './ArenaCmd';
import { QueryType } from './QueryType';

type Question = netData.stQueryRaceInfo;

/** Asks the server something about the arena; `querytype` is a `QueryType`. */
export function askArena(querytype: number, more: Partial<Question> = {}): void {
  const nothing = { name: '', parm1: 0, parm2: 0, onlyid: 0 };
  SysRef.sendRpcNotice(ArenaCmd.REQ_ARENA_INFO, { ...nothing, ...more, querytype });
}

/** Bows to somebody of the rank list, once a day. */
export function bowTo({ onlyid, botid }: netData.stRaceListInfo): void {
  askArena(QueryType.REQ_WORSHIP, { onlyid: Number(onlyid) ? onlyid : botid });
}
