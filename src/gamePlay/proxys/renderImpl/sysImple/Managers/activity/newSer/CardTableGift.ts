import { dianjiang1UI } from '#src/gamePlay/ui/activity/dianjiang1UI';
import type { GiftPack } from './CardTableGiftBox';
import { TablePopup } from './TablePopup';

/** Packs for the summons of an event. */
export class CardTableGift extends TablePopup<dianjiang1UI, GiftPack[]> {
  constructor() {
    super(dianjiang1UI);
  }

  protected override render(): void {
    this.view.listGift.array = this.content;
  }
}
