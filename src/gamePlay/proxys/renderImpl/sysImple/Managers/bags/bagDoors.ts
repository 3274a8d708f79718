import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { ItemSellPanel } from './ItemSellPanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Asks whether these pieces of equipment are to be sold. */
    sellEquips(items: readonly ItemRecord[]): void;
    /** How many fragments of that kind the player has. */
    fragmentCount(id: number): number;
  }
}

/** Opens the doors to the bag. */
export function openBagDoors(): void {
  doors.sellEquips = (items) => ItemSellPanel.getMe().open4Sell(items);
  doors.fragmentCount = (id) => SysRef.bagManager.fragmentCount(id);
}
