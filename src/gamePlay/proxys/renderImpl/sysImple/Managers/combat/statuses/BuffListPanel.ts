import type { StatusRecord } from '#src/gamePlay/proxys/logicImpl/materias/StatusRecord';
import { buff1UI } from '#src/gamePlay/ui/combat/buff1UI';
import { ManagerBase } from '../../ManagerBase';

/** Explains the statuses of one unit. */
export class BuffListPanel extends ManagerBase<buff1UI> {
  private buffs: readonly StatusRecord[] = [];

  constructor() {
    super(buff1UI);
  }

  /** Nothing opens without a status. */
  showBuffs(buffs: readonly StatusRecord[]): void {
    this.buffs = buffs;
    if (buffs.length > 0) this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { listBuffs } = this.view;
    listBuffs.array = [...this.buffs];
    listBuffs.scrollTo(0);
  }
}
