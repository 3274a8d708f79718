import type { Label } from '#engine';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { followOwned } from '../../../price/followOwned';
import { Price } from '../../../price/Price';

interface Controls {
  imgIcon: EditorImg;
  labNum: Label;
}

/** Shows how many of the coins the player has, and follows it. */
export function showCoins({ imgIcon, labNum }: Controls, type: number): void {
  const coin = Price.coin(type, 0);
  imgIcon.resID = coin.icon;
  followOwned(labNum, () => {
    labNum.text = coin.balance;
  });
}
