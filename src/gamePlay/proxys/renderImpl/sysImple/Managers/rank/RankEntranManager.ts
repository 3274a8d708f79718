import { paihang1UI } from '#src/gamePlay/ui/rank/paihang1UI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { growth, progress } from './rankings';

/** The way to the rank lists. */
export class RankEntranManager extends ManagerBase<paihang1UI> {
  constructor() {
    super(paihang1UI);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.RANK);
  }

  override initPanel(): void {
    this.onClick({
      btnRank1: () => SysRef.rankManager.openByMainType(progress),
      btnRank2: () => SysRef.rankManager.openByMainType(growth),
    });
  }
}
