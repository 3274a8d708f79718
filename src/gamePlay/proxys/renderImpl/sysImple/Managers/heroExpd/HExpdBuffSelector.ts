import { yuanzheng8UI } from '#src/gamePlay/ui/heroExpd/yuanzheng8UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';

/** A won fight offers buffs, of which the player takes one. */
export class HExpdBuffSelector extends ManagerBase<yuanzheng8UI> {
  constructor() {
    super(yuanzheng8UI, 'yuanzheng.json');
  }

  override beforeOpen(): boolean {
    return SysRef.heroExpdManager.canGetBuffs.length > 0;
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnSure: this.take });
    this.view.listBuffs.on('change', this, this.showChoice);
  }

  override afterOpen(): void {
    this.view.listBuffs.array = SysRef.heroExpdManager.canGetBuffs;
    this.view.listBuffs.selectedIndex = -1;
    this.showChoice();
  }

  private showChoice(): void {
    this.view.btnSure.disabled = this.view.listBuffs.selectedIndex < 0;
  }

  private take(): void {
    const { array, selectedIndex } = this.view.listBuffs;
    const buff = array?.[selectedIndex];
    if (!buff) return;
    SysRef.heroExpdManager.takeBuff(buff);
    this.closeMe();
  }
}
