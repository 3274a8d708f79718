import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yingxiongbuzhen1UI } from '#src/gamePlay/ui/card/yingxiongbuzhen1UI';
import { ManagerBase } from '../../ManagerBase';
import { campBonuses, sumOf } from './campBonus';

/** What a line-up gains by heroes of the same camp. */
export class FmtSumPanel extends ManagerBase<yingxiongbuzhen1UI> {
  private onCamps: readonly number[] = [];

  constructor() {
    super(yingxiongbuzhen1UI);
  }

  /** Takes the camps of the heroes, as the emblem of a line-up has them. */
  showSum(onCamps: readonly number[]): void {
    this.onCamps = onCamps;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { listCamps, listSum, labNone } = this.view;
    const bonuses = campBonuses(TplTable.getTbl(TplType.FMT).getTplUnits(), this.onCamps);
    const sum = sumOf(bonuses);
    listCamps.array = bonuses;
    listSum.array = sum;
    labNone.visible = sum.length === 0;
  }
}
