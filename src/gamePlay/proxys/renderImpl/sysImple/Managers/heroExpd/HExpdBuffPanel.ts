import { yuanzheng7UI } from '#src/gamePlay/ui/heroExpd/yuanzheng7UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';

/** The buffs that the player has won on the expedition. */
export class HExpdBuffPanel extends ManagerBase<yuanzheng7UI> {
  constructor() {
    super(yuanzheng7UI, 'yuanzheng.json');
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { gotBuffs } = SysRef.heroExpdManager;
    this.view.listBuffs.array = gotBuffs;
    this.view.imgNull.visible = gotBuffs.length === 0;
  }
}
