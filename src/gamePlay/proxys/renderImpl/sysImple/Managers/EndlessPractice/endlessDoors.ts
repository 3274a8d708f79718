import type { Sprite } from '#engine';
import { doors } from '../../doors';
import { BuffPanel } from './BuffPanel';
import { BuffRwdPanel } from './BuffRwdPanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Opens the choice of buffs in the endless trial. */
    openBuffs(): void;
    /** Takes one of the offered buffs when the player has not chosen after a while. */
    autoSelectBuff(offer: object | null): void;
    /** Shows the rewards of the endless trial in that box. */
    placeEndlessRewards(box: Sprite): void;
  }
}

/** Opens the doors to the buffs and the rewards of the endless trial. */
export function openEndlessDoors(): void {
  doors.openBuffs = () => BuffPanel.getMe().openMe();
  doors.autoSelectBuff = (offer) =>
    BuffPanel.getMe().autoSelect(offer as netData.stEndlessfightBuffList);
  doors.placeEndlessRewards = (box) => BuffRwdPanel.getMe().standIn(box);
}
