/*
 * Lists the heroes that may go into a crystal slot and sends the chosen one to the server. addCard
 * has to note the slot before it opens the panel, since confirm sends it along with the hero's
 * OnlyID. Each opening builds the list anew and clears the selection, and the panel closes without
 * waiting for an answer.
 */
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { yuanlishuijing5UI } from '#src/gamePlay/ui/crystal/yuanlishuijing5UI';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { ManagerBase } from '../ManagerBase';
import { LevCrystalCmd } from './LevCrystalCmd';

/** Lets the player choose who is put into a slot of the crystal. */
export class LCAddCardPanel extends ManagerBase<yuanlishuijing5UI> {
  private slot = 0;

  constructor() {
    super(yuanlishuijing5UI, 'yuanlishuijing.json');
  }

  addCard(slot: number): void {
    this.slot = slot;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnCancel: this.closeMe, btnConfirm: this.confirm });
  }

  override afterOpen(): void {
    const { listCard, labNoCardTip } = this.view;
    const { levCrystalManager: crystal, cardBagManager } = SysRef;
    const heroes = cardBagManager.Cards.filter(({ OnlyID }) => {
      return !crystal.isAdded(OnlyID) && !crystal.isTop(OnlyID);
    });
    // filter has made a new array, so sorting in place leaves the order of the bag alone.
    listCard.array = heroes.sort(byStars);
    listCard.selectedIndex = -1;
    listCard.scrollTo(0);
    labNoCardTip.visible = heroes.length === 0;
  }

  private confirm(): void {
    if (!this.isOpen) return;
    const { array, selectedIndex } = this.view.listCard;
    // With nothing selected the index is -1, which yields undefined and leads to the message.
    const card = array?.[selectedIndex];
    if (!card) {
      SendMsgTools.message('请先选中需要添加的英雄');
      return;
    }
    const request = { cellIndex: this.slot, cardonlyid: card.OnlyID };
    this.sendRpcNotice(LevCrystalCmd.REQ_ADD_CARD, request);
    this.closeMe();
  }
}

/**
 * More stars come first, then the lower Camp, then the higher CardID; a difference of 0 passes on
 * to the next criterion.
 */
function byStars(a: Card, b: Card): number {
  return b.Star - a.Star || a.Camp - b.Camp || b.CardID - a.CardID;
}
