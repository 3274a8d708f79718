import type { Button, Label } from '#engine';
import { zhanbushezhiUI } from '#src/gamePlay/ui/fate/zhanbushezhiUI';
import { SysRef } from '../../../SysRef';
import { QualityType } from '../../item/QualityType';
import { ManagerBase } from '../../ManagerBase';

/** Which fortunes are taken with all others, and which would be sold. */
export class DivineSettingTip extends ManagerBase<zhanbushezhiUI> {
  constructor() {
    super(zhanbushezhiUI, 'zhanbu.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnLeft1: () => this.move('autoGet', -1),
      btnRight1: () => this.move('autoGet', 1),
      btnLeft2: () => this.move('autoSell', -1),
      btnRight2: () => this.move('autoSell', 1),
    });
  }

  override afterOpen(): void {
    const { labGet, btnLeft1, btnRight1, labSell, btnLeft2, btnRight2 } = this.view;
    const { autoGet, autoSell } = SysRef.divineManager;
    show(autoGet, '及以上', labGet, btnLeft1, btnRight1);
    show(autoSell, '及以下', labSell, btnLeft2, btnRight2);
  }

  private move(limit: 'autoGet' | 'autoSell', by: number): void {
    SysRef.divineManager[limit] += by;
    this.afterOpen();
  }
}

function show(quality: number, and: string, label: Label, less: Button, more: Button): void {
  label.text = QualityType.getName2(quality) + and;
  label.color = QualityType.getColor(quality);
  less.visible = quality > QualityType.GREEN;
  more.visible = quality < QualityType.Max;
}
