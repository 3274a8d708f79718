import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fubenUI } from '#src/gamePlay/ui/training/fubenUI';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { TrainingTpl } from './TrainingTpl';

/** The menu of the trials. Each of them enters itself when it is made. */
export class TrainingManager extends ManagerBase<fubenUI> {
  /** The feature that gates the menu. */
  readonly MinFunc = 12;

  private readonly modes = new Map<number, { man: ManagerBase; rdType: number }>();

  constructor() {
    super(fubenUI);
  }

  override initManager(): void {
    this.registerTplParser(TplType.TRAINING, TrainingTpl);
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.refresh);
  }

  /** A red dot of 0 stands for none. */
  registerSysMan(funID: number, man: ManagerBase, rdType: number): void {
    this.modes.set(funID, { man, rdType });
  }

  getRDType(funID: number): number | undefined {
    return this.modes.get(funID)?.rdType;
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(this.MinFunc);
  }

  override initPanel(): void {
    const { listSys } = this.view;
    const rows = TplTable.getTbl(TplType.TRAINING).getTplUnits();
    listSys.array = rows.sort((a, b) => a.rank - b.rank);
    listSys.on('change', this, this.choose);
  }

  override afterOpen(): void {
    this.refresh();
  }

  private refresh(): void {
    if (this.isOpen) this.view.listSys.refresh();
  }

  /** Nothing stays selected, so that the same row can be chosen again. */
  private choose(): void {
    const { listSys } = this.view;
    const row = listSys.array?.[listSys.selectedIndex];
    listSys.selectedIndex = -1;
    if (row) openManager(this.modes.get(row.sysID)?.man);
  }
}
