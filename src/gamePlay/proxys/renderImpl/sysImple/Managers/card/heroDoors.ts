import { doors } from '../../doors';
import { CardPanel } from './CardPanel';

/** Opens the doors to the screen of a hero. */
export function openHeroDoors(): void {
  doors.openHero = (card) => CardPanel.getMe().openCard(card);
  doors.refreshHero = (onlyid) => {
    const panel = CardPanel.getMe();
    if (onlyid === undefined || onlyid === panel.currID) panel.refresh();
  };
}
