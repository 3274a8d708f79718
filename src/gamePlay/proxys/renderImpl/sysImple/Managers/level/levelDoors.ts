import { doors } from '../../doors';
import { BeautySpeakPanel } from './BeautySpeakPanel';
import { CreateRolePanel } from './story/CreateRolePanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** The assistant says something to the player. */
    assistantSays(words: string, speakerName: string, speakerPort: string): void;
    /** Closes the panel in which a new player makes the role. */
    closeCreateRole(): void;
    /** Somebody has the name that was asked for there. */
    roleNameTaken(): void;
  }
}

/** Opens the doors to the tutorial and to the opening story. */
export function openLevelDoors(): void {
  doors.assistantSays = (words, name, portrait) =>
    BeautySpeakPanel.getMe().speak(words, name, portrait);
  doors.closeCreateRole = () => CreateRolePanel.getMe().closeMe();
  doors.roleNameTaken = () => CreateRolePanel.getMe().replaceName();
}
