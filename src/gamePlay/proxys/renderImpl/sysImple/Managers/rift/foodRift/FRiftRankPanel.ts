import { dreamland5UI } from '#src/gamePlay/ui/rift/dreamland5UI';
import { SysRef } from '../../../SysRef';
import { RankCmd } from '../../rank/RankCmd';
import { RankType } from '../../rank/RankType';
import { rankedOf } from '../../rank/shared/Ranked';
import { showRanks } from '../../rank/shared/showRanks';
import { FRiftPanel } from './FRiftPanel';

/** Who has come how deep into the dreamland. */
export class FRiftRankPanel extends FRiftPanel<dreamland5UI> {
  private list: netData.stQueryRank_Ret | null = null;

  constructor() {
    super(dreamland5UI, 'dreamland.json');
  }

  override initManager(): void {
    this.hear(RankCmd.RET_RANK_INFO, (list) => {
      if (!list.retmsgValid || list._type !== RankType.FOOD_RIFT) return;
      if (!SysRef.fRiftManager.isOpen) return;
      this.list = list;
      this.openMe();
    });
  }

  /** Opens with the answer. */
  ask(): void {
    this.sendRpcNotice(RankCmd.REQ_RANK_INFO, { _type: RankType.FOOD_RIFT });
  }

  protected override refresh(): void {
    const unit = RankType.getUnit(RankType.FOOD_RIFT);
    const rows = rankedOf(this.list!, ({ dwValue }) => `${dwValue}${unit}`);
    showRanks(this.view, rows, `${SysRef.fRiftManager.state?.nIndex ?? 0}${unit}`);
  }
}
