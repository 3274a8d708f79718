import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { SysRef } from '../../SysRef';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { SummonType } from './SummonType';
import { showRepeat } from './showRepeat';

/** The heroes and fragments of a summon, all at once. */
export class SummonRetPanel extends ItemGetPanel {
  override initPanel(): void {
    super.initPanel();
    this.view.listRwd.visible = false;
    this.view.listCard.visible = true;
  }

  protected override renderPanel(): void {
    const { againInfo } = SysRef.summonManager!;
    if (againInfo.type === SummonType.INTEGRAL) this._callBack = null;
    this.view.listCard.array = [];
    super.renderPanel();
    showRepeat(this.view, againInfo);
  }

  protected override addToList(item: ItemRecord): void {
    const { listCard } = this.view;
    listCard.insert(listCard.array!.length, item);
  }
}
