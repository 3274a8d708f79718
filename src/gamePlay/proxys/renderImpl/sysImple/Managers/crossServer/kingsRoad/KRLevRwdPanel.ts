import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { chaofanduanwei4UI } from '#src/gamePlay/ui/kingsRoad/chaofanduanwei4UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';

/** What every tier brings: to whoever reaches it, and at the end of a season. */
export class KRLevRwdPanel extends ManagerBase<chaofanduanwei4UI> {
  constructor() {
    super(chaofanduanwei4UI, 'chaofanduanwei.json');
  }

  /** The selected kind of rewards: 0 those for reaching a tier. */
  get showType(): number {
    return this.view.tabRwdType.selectedIndex;
  }

  override initPanel(): void {
    const { tabRwdType, listLevRwd } = this.view;
    this.place({ free: true });
    tabRwdType.selectedIndex = 0;
    tabRwdType.on('change', this, () => listLevRwd.refresh());
    listLevRwd.array = TplTable.getTbl(TplType.KINGS_ROAD_LEV).getTplUnits();
  }

  override afterOpen(): void {
    this.view.labCurLev.text = `当前段位：${SysRef.krManager.levTpl?.name ?? ''}`;
  }
}
