import { shilianzhita3UI } from '#src/gamePlay/ui/practice/shilianzhita3UI';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import type { Ranked } from '../rank/shared/Ranked';
import { showRanks } from '../rank/shared/showRanks';

/** The achievements of the ranking of the tower. */
const towerAchievements = 2;

/** Who has climbed the tower highest. */
export class PracticeTowerRankPanel extends ManagerBase<shilianzhita3UI> {
  private rows: readonly Ranked[] = [];

  constructor() {
    super(shilianzhita3UI);
  }

  showPanel(rows: readonly Ranked[]): void {
    this.rows = rows;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnReward: () =>
        openManager(SysRef.rankRewardManager, (one) => one.openWithType(towerAchievements)),
    });
  }

  override afterOpen(): void {
    showRanks(this.view, this.rows, `${SysRef.practiceTower.myInfo.topfloor}层`);
    this.view.labNoOne.visible = this.rows.length === 0;
  }
}
