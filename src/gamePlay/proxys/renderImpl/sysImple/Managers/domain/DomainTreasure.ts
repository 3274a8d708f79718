import { xunbao1UI } from '#src/gamePlay/ui/domain/xunbao1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { askDomain, ownArea } from './askDomain';
import { DomainOperType } from './DomainOperType';
import { perMinute } from './EarningCell';

/** What the own territory has earned. */
export class DomainTreasure extends ManagerBase<xunbao1UI> {
  constructor() {
    super(xunbao1UI, 'xunbao.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnGetRwd: () => askDomain(DomainOperType.REQ_RWD, ownArea) });
  }

  override afterOpen(): void {
    this.refresh();
    SysRef.domainManager.askEarnings();
  }

  refresh(): void {
    const { view } = this;
    const { domainManager } = SysRef;
    const { level, settlements } = domainManager.ownTerritory;
    if (!level) return;
    view.listRwd.array = domainManager.getEarn(level, settlements, 0);
    view.listItem.array = perMinute(domainManager.getEarn(level));
    view.labTime.text = domainManager.maxTime;
  }
}
