import { doors } from '../../doors';
import { askArena } from './askArena';
import { QueryType } from './QueryType';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Gets the ranking of the arena and gives it to `showRows` of `RankManager`. */
    askArenaRanks(): void;
  }
}

export function openArenaDoors(): void {
  doors.askArenaRanks = () => askArena(QueryType.REQ_RANK_INFO);
}
