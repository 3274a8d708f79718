import { doors } from '../../doors';
import type { RelicChoice } from '../card/shared/LineUpWindow';
import { RelicOperPanel } from './RelicOperPanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Lets the player choose the relic of a team. */
    chooseRelic(choice: RelicChoice): void;
  }
}

/** Opens the doors to relics. */
export function openRelicDoors(): void {
  doors.chooseRelic = (choice) => RelicOperPanel.getMe().open(choice);
}
