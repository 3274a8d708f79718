import type { Label, Picture, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { SysRef } from '../../SysRef';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';
import type { CrystalSlot } from './CrystalSlot';

interface Controls {
  boxCard: FlatCardGrid;
  imgLock: Picture;
  imgAddCard: Sprite;
  labCD: Label;
  imgTipUnlock: Sprite;
}

/** A slot of the crystal: with a hero, free, resting or closed. */
export class LCSlotCell extends Cell<CrystalSlot, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, () => {
      if (this.dataSource) SysRef.levCrystalManager.chooseSlot(this.dataSource);
    });
  }

  protected override showRecord({ open, next, card, free }: CrystalSlot): void {
    const { boxCard, imgLock, imgAddCard, labCD, imgTipUnlock } = this.controls;
    const rest = open && !card ? (free - MyLogicData.data.serverNow) * 1000 : 0;
    boxCard.visible = card !== null;
    if (card) boxCard.dataSource = card;
    imgLock.visible = !open;
    imgLock.gray = !next;
    imgTipUnlock.visible = next && SysRef.levCrystalManager.checkTipUnlockSlot();
    imgAddCard.visible = open && !card && rest <= 0;
    countDown(labCD, Math.max(0, rest), {
      format: '[hour]:[mm]:[ss]',
      ended: () => {
        imgAddCard.visible = true;
      },
    });
  }
}
