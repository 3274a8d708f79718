import { timer } from '#engine';
import { dreamland4UI } from '#src/gamePlay/ui/rift/dreamland4UI';
import type { GotItem } from '../../item/ItemGetBox';
import { ItemTool } from '../../item/ItemTool';
import { FRiftPanel } from './FRiftPanel';

const mostColumns = 4;
const mostRows = 2;
const cellSize = 134;
const nextAfter = 200;

/** What a floor has brought; one after another pops up. */
export class FRiftFloorRwdPanel extends FRiftPanel<dreamland4UI> {
  private queue: GotItem[] = [];

  constructor() {
    super(dreamland4UI, 'dreamland.json');
  }

  showRwds({ infos }: netData.stReturnFdlRsGoods): void {
    const items: GotItem[] = ItemTool.srv2Client([...infos], true);
    if (items.length === 0) return;
    this.queue.push(...items.map((item) => ({ ...item, aniPlay: true })));
    this.openMe();
  }

  override initPanel(): void {
    super.initPanel();
    this.onClick({ btnConfirm: this.closeMe });
  }

  override afterOpen(): void {
    const { listRwds } = this.view;
    const { length } = this.queue;
    const columns = Math.min(length, mostColumns);
    const rows = Math.min(mostRows, Math.ceil(length / mostColumns));
    listRwds.array = [];
    listRwds.width = columns * (cellSize + listRwds.spaceX) - listRwds.spaceX;
    listRwds.height = rows * (cellSize + listRwds.spaceY) - listRwds.spaceY;
    this.showNext();
  }

  override afterClose(): void {
    timer.clear(this, this.showNext);
    this.queue = [];
  }

  private showNext(): void {
    const item = this.queue.shift();
    if (!item) return;
    const { listRwds } = this.view;
    listRwds.array = [...listRwds.array!, item];
    listRwds.scrollTo(listRwds.array.length - 1);
    if (this.queue.length > 0) timer.once(nextAfter, this, this.showNext);
  }
}
