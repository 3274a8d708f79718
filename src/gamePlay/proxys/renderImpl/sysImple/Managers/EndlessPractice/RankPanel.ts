import { fubenshilian2UI } from '#src/gamePlay/ui/EndlessPractice/fubenshilian2UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { rankedOf } from '../rank/shared/Ranked';
import { showRanks } from '../rank/shared/showRanks';

/** Who has come farthest in the endless trial. */
export class RankPanel extends ManagerBase<fubenshilian2UI> {
  private list: netData.stQueryRank_Ret | null = null;

  constructor() {
    super(fubenshilian2UI);
  }

  showMe(list: netData.stQueryRank_Ret): void {
    this.list = list;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const rows = rankedOf(this.list!, ({ dwValue }) => `${dwValue}关`);
    showRanks(this.view, rows, `${SysRef.endlessPractice.topFloor}关`);
  }
}
