import { boxtips1UI } from '#src/gamePlay/ui/tips/boxtips1UI';
import { ItemTool } from '../item/ItemTool';
import type { SummonInfo } from '../summon/SummonTpl';
import { TipsBase } from './TipsBase';

/** Height of a cell. */
const cellHeight = 136;
const margin = 10;

/** What may be in a box. */
export class RandomBoxRwdTip extends TipsBase<SummonInfo, boxtips1UI> {
  constructor() {
    super(boxtips1UI);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { box1, box2, listItem1, listItem2, boxContent, pContent } = this.view;
    const { rwdGreat, rwdRare } = this._info;
    const parts = [
      { box: box1, list: listItem1, goods: rwdGreat },
      { box: box2, list: listItem2, goods: rwdRare },
    ];
    for (const { box, list, goods } of parts) {
      const items = ItemTool.splitAsItems(goods);
      list.array = items;
      list.height = Math.ceil(items.length / list.columns) * (cellHeight + list.spaceY);
      box.height = list.y + list.height + margin;
      box.visible = items.length > 0;
    }
    boxContent.layout();
    pContent.refresh();
  }
}
