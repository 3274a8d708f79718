/*
 * Shows what a batch would yield and cost, and sends the request only when the player confirms.
 * The values given to `showPanel` come back as `_info`, from which both the display and the
 * request are made.
 */
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { combine2UI } from '#src/gamePlay/ui/combine/combine2UI';
import { TipsBase } from '../tips/TipsBase';
import { CombineCmd } from './CombineCmd';

interface Plan {
  /** What comes of it. */
  items: ItemRecord[];
  position: number;
  gold: number;
}

/** Asks before all equipment for one place is combined. */
export class AllComPanel extends TipsBase<Plan, combine2UI> {
  constructor() {
    super(combine2UI);
  }

  showPanel(items: ItemRecord[], position: number, gold: number): void {
    this.open({ items, position, gold });
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnSure: this.confirm, btnCancel: this.closeMe });
  }

  override renderInfo(): void {
    const { listItem, labTip } = this.view;
    listItem.array = this._info.items;
    listItem.scrollTo(0);
    labTip.text = `${this._info.gold}以及材料合成以下装备`;
  }

  private confirm(): void {
    // Only the place counts in a batch, so the item and the number are 0. The items and gold on
    // display are not sent.
    const request = { isbatch: true, srcequipid: 0, targetnum: 0, equippos: this._info.position };
    this.sendRpcNotice(CombineCmd.REQ_EQUIP_COM, request);
    this.closeMe();
  }
}
