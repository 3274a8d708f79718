import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SecretterritoryUI } from '#src/gamePlay/ui/rift/SecretterritoryUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { GameAction } from '../Others/GameAction';
import { RiftTpl } from './RiftTpl';

/** The menu of the side adventures. */
export class RiftManager extends ManagerBase<SecretterritoryUI> {
  constructor() {
    super(SecretterritoryUI);
  }

  override initManager(): void {
    this.registerTplParser(TplType.RIFT, RiftTpl);
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.refresh);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.ENTRY_RIFT);
  }

  override initPanel(): void {
    const { listRifts } = this.view;
    const rows = TplTable.getTbl(TplType.RIFT).getTplUnits();
    listRifts.array = rows.sort((a, b) => a.listRank - b.listRank);
    listRifts.on('change', this, this.riftSelected);
  }

  override afterOpen(): void {
    this.refresh();
  }

  private refresh(): void {
    if (this.isOpen) this.view.listRifts.refresh();
  }

  /** Nothing stays selected, so that the same row can be chosen again. */
  private riftSelected(): void {
    const { listRifts } = this.view;
    const row = listRifts.array?.[listRifts.selectedIndex];
    listRifts.selectedIndex = -1;
    if (row) GameAction.doAction(row.chosenAct);
  }
}
