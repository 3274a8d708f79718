import { doors } from '../../doors';
import { openDoor } from '../../openManager';
import { ChatItem } from './ChatItem';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Shows the hero that a line shares, by the number in its link. */
    showSharedHero(number: number): void;
  }
}

/** Opens the doors to what has been said. */
export function openChatDoors(): void {
  doors.showSharedHero = (number) => {
    const hero = ChatItem.displayByChatMsg(number);
    if (hero) openDoor('showOthersHero', hero);
  };
}
