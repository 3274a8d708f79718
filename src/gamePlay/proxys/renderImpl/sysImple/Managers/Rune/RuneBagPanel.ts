import { fuwenbeibaoUI } from '#src/gamePlay/ui/fuwenbeibaoUI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import type { Rune } from './Rune';
import { RuneCmd } from './RuneCmd';
import type { RuneSlot } from './RuneSlot';

/** Place and height of the list below the worn rune, and without one. */
const belowWorn = { y: 236, height: 620 };
const alone = { y: 76, height: 780 };

/** The runes that can be put into a hero's slot, and the one that is in it. */
export class RuneBagPanel extends ManagerBase<fuwenbeibaoUI> {
  private slot: RuneSlot | null = null;

  constructor() {
    super(fuwenbeibaoUI, 'fuwenbeibao');
  }

  showMe(slot: RuneSlot): void {
    this.slot = slot;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnClose: this.closeMe });
  }

  override afterOpen(): void {
    const { listBag, imgNothing, boxEquip } = this.view;
    const worn = this.slot?.info;
    const runes = [...SysRef.runeManager.runeBag];
    Object.assign(listBag, worn ? belowWorn : alone);
    listBag.array = runes;
    listBag.scrollTo(0);
    imgNothing.visible = runes.length === 0;
    boxEquip.visible = !!worn;
    boxEquip.dataSource = worn;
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
}
