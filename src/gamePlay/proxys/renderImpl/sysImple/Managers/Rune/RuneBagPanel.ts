import { fuwenbeibaoUI } from '#src/gamePlay/ui/Rune/fuwenbeibaoUI';
import { SysRef } from '../../SysRef';
import { placeChoice } from '../item/placeChoice';
import { ManagerBase } from '../ManagerBase';
import { RuneCmd } from './RuneCmd';
import type { Rune } from './shared/Rune';
import type { RuneSlot } from './shared/RuneSlot';

/** The runes that can be put into a hero's slot, and the one that is in it. */
export class RuneBagPanel extends ManagerBase<fuwenbeibaoUI> {
  private slot: RuneSlot | null = null;

  constructor() {
    super(fuwenbeibaoUI);
  }

  override initManager(): void {
    this.hear(RuneCmd.RET_WEAR_RUNE, this.answered);
    this.hear(RuneCmd.RET_DROP_RUNE, this.answered);
  }

  showMe(slot: RuneSlot): void {
    this.slot = slot;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { listBag, boxEquip } = this.view;
    const worn = this.slot?.info;
    listBag.array = [...SysRef.runeManager.runeBag];
    boxEquip.dataSource = worn;
    placeChoice(this.view, !!worn);
  }

  override afterClose(): void {
    this.slot = null;
  }

  /** Takes the worn rune off; any other one goes into the slot. */
  operate({ onlyid: amuletonlyid, data }: Rune): void {
    if (!this.slot?.card) return;
    const { index: pos, card } = this.slot;
    const request = { amuletonlyid, cardonlyid: card.OnlyID };
    if (data.equip) this.sendRpcNotice(RuneCmd.REQ_DROP_RUNE, request);
    else this.sendRpcNotice(RuneCmd.REQ_WEAR_RUNE, { ...request, pos });
  }

  /** After a success the window closes. */
  private answered(): void {
    if (this.isOpen) this.afterOpen();
  }
}
