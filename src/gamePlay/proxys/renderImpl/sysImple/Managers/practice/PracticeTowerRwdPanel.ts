import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shilianzhita4UI } from '#src/gamePlay/ui/practice/shilianzhita4UI';
import { SysRef } from '../../SysRef';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import type { Claim, ClaimState } from '../Others/runtime/ClaimCell';
import { takenLast } from '../Others/takenLast';
import type { PracticeTowerRwdInfo } from './PracticeTowerRwdTpl';
import type { TowerRecord } from './TowerRecord';

/** The rewards for having reached certain floors. */
export class PracticeTowerRwdPanel extends ManagerBase<shilianzhita4UI> {
  private info: TowerRecord | null = null;

  constructor() {
    super(shilianzhita4UI);
  }

  showPanel(info: TowerRecord): void {
    this.info = info;
    this.openMe();
  }

  refreshPanel(info: TowerRecord): void {
    this.info = info;
    if (!this.view) return;
    const targets = TplTable.getTbl(TplType.PRACTICE_TOWER_RWD).getTplUnits();
    const rows = targets.map((row, place) => this.claimOf(row, place));
    this.view.listRwd.array = takenLast(this.view.listRwd, rows);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.refreshPanel(this.info!);
    this.view.listRwd.scrollTo(0);
  }

  private claimOf(
    { index, recommandFloor, desc, rwd }: PracticeTowerRwdInfo,
    place: number,
  ): Claim {
    const { topfloor, index: taken = 0 } = this.info!;
    const reached = topfloor >= recommandFloor;
    const waiting: ClaimState = reached ? 'ready' : 'open';
    return {
      text: desc,
      rewards: ItemTool.splitAsItems(rwd),
      progress: [topfloor, recommandFloor],
      state: place < taken ? 'taken' : waiting,
      take: () => SysRef.practiceTower.takeTargets(index),
      go: reached ? undefined : () => this.closeMe(),
    };
  }
}
