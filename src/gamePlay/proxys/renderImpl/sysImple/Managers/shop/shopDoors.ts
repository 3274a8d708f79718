import { doors } from '../../doors';
import { GoodTips } from './GoodTips';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Offers an item for sale; the function runs when some have been bought. */
    buyItem(id: number, then?: () => void): void;
  }
}

export function openShopDoors(): void {
  doors.buyItem = (id, then) => GoodTips.getMe().openByID(id, then);
}
