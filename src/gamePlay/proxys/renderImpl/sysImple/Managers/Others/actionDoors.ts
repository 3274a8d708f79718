import { doors } from '../../doors';
import { GameAction } from './GameAction';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Runs a numbered action. */
    doAction(actionId: number, info?: object): void;
  }
}

/** Opens the door to actions, for the layers below and for what actions lead to. */
export function openActionDoors(): void {
  doors.doAction = GameAction.doAction;
}
