import { zhaohuan1UI } from '#src/gamePlay/ui/summon/zhaohuan1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { SummonType } from './SummonType';
import { one } from './shared/SummonAgainInfo';

/** The summon that is paid with the points of all others. */
export class InterGralPanel extends ManagerBase<zhaohuan1UI> {
  constructor() {
    super(zhaohuan1UI, 'zhaohuan.json');
  }

  override initPanel(): void {
    const vipLev = SysRef.summonManager?.vipLev;
    this.place({ free: true });
    this.onClick({ btnSummon: this.summon });
    this.view.labVip.text = vipLev ? `(vip${vipLev}方可召唤)` : '';
  }

  override afterOpen(): void {
    const { view } = this;
    const { summonManager } = SysRef;
    const { points, needed } = summonManager!.integral;
    view.proPoints.value = Math.min(1, points / needed);
    view.labPoints.text = `${points}/${needed}`;
    view.btnSummon.disabled = !summonManager!.canSummon;
  }

  private summon(): void {
    SysRef.summonManager!.ask(SummonType.INTEGRAL, one);
    SysRef.summonManager!.againInfo = { type: SummonType.INTEGRAL, cnt: 1 };
    this.closeMe();
  }
}
