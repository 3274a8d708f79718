import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { drawnSize } from '#src/gamePlay/ui/kit/chanceCell';
import { SysRef } from '../../SysRef';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { rowWidth } from '../Others/rowWidth';
import { SummonType } from './SummonType';
import { showRepeat } from './showRepeat';

const mostInRow = 5;

/** The heroes and fragments of a summon, all at once. */
export class SummonRetPanel extends ItemGetPanel {
  override initPanel(): void {
    super.initPanel();
    this.view.listRwd.visible = false;
    this.view.listCard.visible = true;
  }

  protected override renderPanel(): void {
    const { againInfo } = SysRef.summonManager!;
    const { listCard } = this.view;
    if (againInfo.type === SummonType.INTEGRAL) this._callBack = null;
    listCard.array = [];
    this.sizeCards(this._items.length);
    super.renderPanel();
    showRepeat(this.view, this._callBack ? againInfo : null);
  }

  /** Few cards stand in the middle too. */
  private sizeCards(count: number): void {
    const { listCard } = this.view;
    const rows = Math.ceil(count / mostInRow);
    listCard.size(
      rowWidth(listCard, Math.min(count, mostInRow), drawnSize.width),
      rows * (drawnSize.height + listCard.spaceY) - listCard.spaceY,
    );
  }

  protected override addToList(item: ItemRecord): void {
    const { listCard } = this.view;
    listCard.insert(listCard.array!.length, item);
  }
}
