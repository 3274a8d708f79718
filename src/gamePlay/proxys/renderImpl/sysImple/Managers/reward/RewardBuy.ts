import { zhanling1UI } from '#src/gamePlay/ui/reward/zhanling1UI';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { sellForMoney } from '../recharge/shared/sellForMoney';
import type { PassRow } from './PassRow';
import { RewardCmd } from './RewardCmd';

/** Offers the pass of a track. */
export class RewardBuy extends ManagerBase<zhanling1UI> {
  private info!: PassRow;

  constructor() {
    super(zhanling1UI);
  }

  override initManager(): void {
    this.hear(RewardCmd.MSG_INFO, this.takeStates);
  }

  showMe(info: PassRow): void {
    this.info = info;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnBuy: this.closeMe });
  }

  override afterOpen(): void {
    const { listRwd, listAllRwd, btnBuy } = this.view;
    const { row, pay } = this.info;
    listRwd.array = ItemTool.splitAsItems(row.actRwd);
    listAllRwd.array = ItemTool.splitAsItems(row.showRwd);
    sellForMoney(btnBuy, row.rechargeid);
    btnBuy.disabled = pay;
  }

  /** What was paid for arrives late: by then the player may look at the offer again. */
  private takeStates({ info }: netData.pbWarHornfos): void {
    if (!this.isOpen) return;
    const state = info.find(({ type }) => type === this.info.row.type);
    this.view.btnBuy.disabled = !!state?.npay;
  }
}
