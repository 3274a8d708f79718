import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { yingxiongshendian1UI } from '#src/gamePlay/ui/palace/yingxiongshendian1UI';
import { TipsBase } from '../tips/TipsBase';

/** What the chosen heroes would give back. */
export class BackPrevTip1 extends TipsBase<ItemRecord[], yingxiongshendian1UI> {
  constructor() {
    super(yingxiongshendian1UI);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnConfirm: this.closeMe });
  }

  override renderInfo(): void {
    this.view.listItems.array = this._info;
    this.view.labNone.visible = this._info.length === 0;
  }
}
