import { doors } from '../../doors';
import { ChatItem } from '../chat/ChatItem';
import { CardInfo } from './CardInfo';
import { PartnerPanel } from './PartnerPanel';

/** Opens the doors to other players and their heroes. */
export function openPlayerDoors(): void {
  doors.showPlayer = (info) => PartnerPanel.getMe().showPanel(info);
  doors.showSharedHero = (number) => {
    const hero = ChatItem.displayByChatMsg(number);
    if (hero) CardInfo.getMe().showCard(hero);
  };
}
