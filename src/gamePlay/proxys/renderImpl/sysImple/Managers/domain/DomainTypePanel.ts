import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { xunbao2UI } from '#src/gamePlay/ui/domain/xunbao2UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { ownArea } from './askDomain';
import { DomainListPanel } from './DomainListPanel';

/** All areas; the player chooses where to go. */
export class DomainTypePanel extends ManagerBase<xunbao2UI> {
  private _id = 0;

  constructor() {
    super(xunbao2UI, 'xunbao.json');
  }

  /** The area that was chosen last, 0 before that. */
  get id(): number {
    return this._id;
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.refresh();
  }

  refresh(): void {
    if (this.isOpen) this.view.listArea.array = TplTable.getTbl(TplType.DOMAIN_TYPE).getTplUnits();
  }

  /** The own territory is the screen below the map. */
  choose(area: number): void {
    this.closeMe();
    if (area === ownArea) {
      DomainListPanel.getMe().closeMe();
      return;
    }
    this._id = area;
    SysRef.domainManager.openArea(area);
  }
}
