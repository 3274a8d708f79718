import { doors } from '../../doors';
import { RenamePanel } from './RenamePanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Opens the window in which the player changes the role's name. */
    openRename(): void;
  }
}

/** Opens the doors to the player's role. */
export function openRoleDoors(): void {
  doors.openRename = () => RenamePanel.getMe().openMe();
}
