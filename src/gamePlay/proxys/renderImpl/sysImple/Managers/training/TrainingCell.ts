import { SysRef } from '../../SysRef';
import { ModeCell, type ModeRow } from '../Others/runtime/ModeCell';
import type { TrainingInfo } from './TrainingTpl';

/** One of the trials. */
export class TrainingCell extends ModeCell<TrainingInfo> {
  protected rowOf({ sysID: funID, rwdPrev: rwds, bgRes, desc }: TrainingInfo): ModeRow {
    const dot = SysRef.trainingManager.getRDType(funID) ?? 0;
    return { funID, dot, rwds, bgRes, desc };
  }
}
