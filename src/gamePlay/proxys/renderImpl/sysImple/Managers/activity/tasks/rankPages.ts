import { EventRanks } from './EventRanks';
import { PlaceRewards } from './PlaceRewards';
import * as events from './taskEvents';

// The rankings of each event: what the places are rewarded with, and who has them.

export class PointGoldRankNewSer extends PlaceRewards {
  readonly event = events.goldNewSer;
}

export class PointGoldRankLimit extends PlaceRewards {
  readonly event = events.goldLimit;
}

export class LimitLoopAdventureRank extends PlaceRewards {
  readonly event = events.adventure;
}

export class LimitLoopQuickRank extends PlaceRewards {
  readonly event = events.quick;
}

export class LimitLoopTakeAwayRank extends PlaceRewards {
  readonly event = events.takeAway;
}

export class PointGoldRankList extends EventRanks {
  readonly event = events.goldLimit;
}

export class LoopAdventureRankList extends EventRanks {
  readonly event = events.adventure;
}

export class LoopQuickRankList extends EventRanks {
  readonly event = events.quick;
}

export class LoopTakeAwayRankList extends EventRanks {
  readonly event = events.takeAway;
}
