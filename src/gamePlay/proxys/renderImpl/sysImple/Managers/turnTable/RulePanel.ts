import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { zhuanpan1UI } from '#src/gamePlay/ui/turnTable/zhuanpan1UI';
import { ManagerBase } from '../ManagerBase';

/** How likely the prizes of a wheel are. */
export class RulePanel extends ManagerBase<zhuanpan1UI> {
  private type = 0;

  constructor() {
    super(zhuanpan1UI, 'zhuanpan.json');
  }

  showPanel(type: number): void {
    this.type = type;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const rows = TplTable.getTbl(TplType.TURNTABLE_PRE).getTplUnits({ type: this.type });
    this.view.listDesc.array = rows.map(({ name, probability }) => ({
      name,
      probability: `${(probability / 100).toFixed(2)}%`,
    }));
    this.view.listDesc.scrollTo(0);
  }
}
