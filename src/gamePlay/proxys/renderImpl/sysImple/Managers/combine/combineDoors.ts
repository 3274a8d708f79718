import { doors } from '../../doors';
import { BatchComPanel } from './BatchComPanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Lets the player choose how many heroes to make out of fragments. */
    chooseHeroCount(most: number, fragmentId: number): void;
  }
}

/** Opens the doors to the workshop. */
export function openCombineDoors(): void {
  doors.chooseHeroCount = (most, fragmentId) => BatchComPanel.getMe().open({ most, fragmentId });
}
