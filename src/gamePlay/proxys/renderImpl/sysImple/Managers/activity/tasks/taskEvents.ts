import type { managerList } from '../../../managerList';
import { RankType } from '../../rank/RankType';
import { ActivityType } from '../ActivityType';
import { MainIdType } from '../MainIdType';
import { NewSerType } from '../NewSerType';

type Field = keyof typeof managerList;

/** What differs between the events with tasks. */
export interface TaskEvent {
  /** The main id of its window, and the kind of its page. */
  window: number;
  kind: number;
  /** Where players do it. */
  screen: Field;
  ranking?: {
    /** The kind of the page that tells the rewards, and its field in `SysRef`. */
    kind: number;
    rewards: Field;
    /** The list of the players, and what its values are. */
    list: Field;
    listKind: number;
    caption: string;
  };
  /** Its number among the events that come back. */
  loop?: number;
  /** The constant with what it gives elsewhere while it runs. */
  bonus?: number;
}

const gold = {
  kind: NewSerType.POINT_GOLD_RANK,
  list: 'pointGoldRankList',
  listKind: RankType.POING_GOLD,
  caption: '点金次数',
} as const;

export const goldNewSer: TaskEvent = {
  window: ActivityType.NEWSER,
  kind: NewSerType.POINT_GOLD,
  screen: 'goldManager',
  ranking: { ...gold, rewards: 'pointGoldRankNewSer' },
};

export const goldLimit: TaskEvent = {
  window: ActivityType.LIMIT,
  kind: NewSerType.POINT_GOLD,
  screen: 'goldManager',
  ranking: { ...gold, rewards: 'pointGoldRankLimit' },
};

export const adventure: TaskEvent = {
  window: ActivityType.LIMIT,
  kind: NewSerType.LOOP_ADVENTURE,
  screen: 'fRiftManager',
  ranking: {
    kind: NewSerType.LOOP_ADVENTURE_RANK,
    rewards: 'limitLoopAdventureRank',
    list: 'loopAdventureRankList',
    listKind: RankType.OA_LOOP_ADVENTURE,
    caption: '通关层数',
  },
  loop: MainIdType.OA_ADVENTURE,
};

export const quick: TaskEvent = {
  window: ActivityType.LIMIT,
  kind: NewSerType.LOOP_QUICK,
  screen: 'quickHuntManager',
  ranking: {
    kind: NewSerType.LOOP_QUICK_RANK,
    rewards: 'limitLoopQuickRank',
    list: 'loopQuickRankList',
    listKind: RankType.OA_LOOP_QUICK,
    caption: '快速作战次数',
  },
  loop: MainIdType.QUICK,
  bonus: 330,
};

export const takeAway: TaskEvent = {
  window: ActivityType.LIMIT,
  kind: NewSerType.LOOP_TAKEAWAY,
  screen: 'orderManager',
  ranking: {
    kind: NewSerType.LOOP_TAKEAWAY_RANK,
    rewards: 'limitLoopTakeAwayRank',
    list: 'loopTakeAwayRankList',
    listKind: RankType.OA_LOOP_TAKEAWAY,
    caption: '派遣悬赏次数',
  },
  loop: MainIdType.TAKEAWAY,
  bonus: 331,
};

export const expedition: TaskEvent = {
  window: ActivityType.LIMIT,
  kind: NewSerType.LOOP_EXPEDITION,
  screen: 'heroExpdManager',
  loop: MainIdType.EXPEDITION,
  bonus: 332,
};
