import { fuwenbeibaoUI } from '#src/gamePlay/ui/Rune/fuwenbeibaoUI';
import { SysRef } from '../../SysRef';
import { placeChoice } from '../item/placeChoice';
import { TipsBase } from '../tips/TipsBase';
import { RuneCmd } from './RuneCmd';
import type { Rune } from './shared/Rune';
import type { RuneSlot } from './shared/RuneSlot';

/** The runes that can be put into a hero's slot, and the one that is in it. */
export class RuneBagPanel extends TipsBase<RuneSlot, fuwenbeibaoUI> {
  constructor() {
    super(fuwenbeibaoUI);
  }

  override initManager(): void {
    this.hear(RuneCmd.RET_WEAR_RUNE, this.answered);
    this.hear(RuneCmd.RET_DROP_RUNE, this.answered);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { listBag, boxEquip } = this.view;
    const worn = this._info.info;
    listBag.array = [...SysRef.runeManager.runeBag];
    boxEquip.dataSource = worn;
    placeChoice(this.view, !!worn);
  }

  /** Takes the worn rune off; any other one goes into the slot. */
  operate({ onlyid: amuletonlyid, data }: Rune): void {
    const { index: pos, card } = this._info;
    if (!card) return;
    const request = { amuletonlyid, cardonlyid: card.OnlyID };
    if (data.equip) this.sendRpcNotice(RuneCmd.REQ_DROP_RUNE, request);
    else this.sendRpcNotice(RuneCmd.REQ_WEAR_RUNE, { ...request, pos });
  }

  /** After a success the window closes. */
  private answered(): void {
    if (this.isOpen) this.afterOpen();
  }
}
