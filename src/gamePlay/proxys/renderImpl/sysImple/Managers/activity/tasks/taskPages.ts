import { EventTasks } from './EventTasks';
import { LoopTasks } from './LoopTasks';
import * as events from './taskEvents';

// The pages with the tasks of each event.

export class PointGoldNewSer extends EventTasks {
  readonly event = events.goldNewSer;
}

export class PointGoldLimit extends EventTasks {
  readonly event = events.goldLimit;
}

export class LimitLoopAdventure extends LoopTasks {
  readonly event = events.adventure;
}

export class LimitLoopQuick extends LoopTasks {
  readonly event = events.quick;

  /** Further quick battles to buy. */
  getExtraPayCountByQuick(): number {
    return this.bonus;
  }
}

export class LimitLoopTakeAway extends LoopTasks {
  readonly event = events.takeAway;

  /** Per cent off the energy of deliveries. */
  getExtraNeedCountByTakeAway(): number {
    return this.bonus;
  }
}

export class LimitLoopExpedition extends LoopTasks {
  readonly event = events.expedition;

  /** Not 0 while the expedition leaves better spoils. */
  getExtraNeedCountByExpedition(): number {
    return this.bonus;
  }
}
