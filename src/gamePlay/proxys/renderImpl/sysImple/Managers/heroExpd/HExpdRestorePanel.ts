import { yuanzheng3UI } from '#src/gamePlay/ui/heroExpd/yuanzheng3UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';

/** A fountain that heals, or wakes the fallen. */
export class HExpdRestorePanel extends ManagerBase<yuanzheng3UI> {
  private spot = { lev: 0, pos: 0 };
  private wakes = false;

  constructor() {
    super(yuanzheng3UI, 'yuanzheng.json');
  }

  showRestore(lev: number, pos: number, relive: boolean): void {
    this.spot = { lev, pos };
    this.wakes = relive;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnUse: this.use });
  }

  override afterOpen(): void {
    const { view, spot } = this;
    const { heroExpdManager: expedition } = SysRef;
    const open = expedition.canMove(spot.lev, spot.pos);
    view.labTitle.text = this.wakes ? '复活泉水' : '治愈泉水';
    view.labEffect.text = this.wakes ? '唤醒阵亡的英雄' : '治疗受伤的英雄';
    view.listHeros.array = expedition.cardVec;
    view.btnUse.visible = open;
    view.labFar.visible = !open;
  }

  private use(): void {
    SysRef.heroExpdManager.sendMove2(this.spot.lev, this.spot.pos);
    this.closeMe();
  }
}
