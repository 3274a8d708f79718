import { doors } from '../../doors';
import type { PracticeTowerManager } from './PracticeTowerManager';
import { PracticeType } from './PracticeType';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Gets the ranking of the tower and gives it to `showRows` of `RankManager`. */
    askTowerRanks(): void;
  }
}

/** Opens the door to the ranking of the tower. */
export function openPracticeDoors(tower: PracticeTowerManager): void {
  doors.askTowerRanks = () => tower.ask(PracticeType.PRACTICE_UI);
}
