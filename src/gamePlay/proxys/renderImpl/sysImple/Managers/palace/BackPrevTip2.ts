import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { yingxiongshendian2UI } from '#src/gamePlay/ui/palace/yingxiongshendian2UI';
import { SysRef } from '../../SysRef';
import { TipsBase } from '../tips/TipsBase';

/** The last look at what heroes give back before they go. */
export class BackPrevTip2 extends TipsBase<ItemRecord[], yingxiongshendian2UI> {
  constructor() {
    super(yingxiongshendian2UI);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnDone: this.confirm, btnCancel: this.closeMe });
  }

  override renderInfo(): void {
    this.view.listItems.array = this._info;
  }

  private confirm(): void {
    SysRef.cardBackMan.reqBack();
    this.closeMe();
  }
}
