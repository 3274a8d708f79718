import type { List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { StageRecord } from './ExpeditionMap';
import type { HExpdStageCell } from './HExpdStageCell';

interface Controls {
  listStage: List<HExpdStageCell>;
}

const stageWidth = 223;

/** A level of the expedition's map: its stages side by side. */
export class HExpdLevCell extends Cell<StageRecord[], Controls> {
  protected override showRecord(stages: StageRecord[]): void {
    const { listStage } = this.controls;
    listStage.width = stages.length * stageWidth;
    listStage.x = (this.width - listStage.width) / 2;
    listStage.array = stages;
  }
}
