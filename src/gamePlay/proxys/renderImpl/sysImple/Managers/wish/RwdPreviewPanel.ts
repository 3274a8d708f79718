/*
 * Lists the table of possible rewards for the camp of the selected tab, five-star rows above
 * four-star rows. A tab change filters the table again, and the page is laid out anew from the
 * heights `fill` gives both lists.
 */
import type { List } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { longshenjitan3UI } from '#src/gamePlay/ui/wish/longshenjitan3UI';
import { ManagerBase } from '../ManagerBase';
import type { ChanceGrid } from './ChanceGrid';
import type { WishPrevInfo } from './WishPrevTpl';

const columns = 4;
const rowHeight = 160;

/** The last tab has two camps. */
const lastTab = 4;

/** What wishes can bring, by camps. */
export class RwdPreviewPanel extends ManagerBase<longshenjitan3UI> {
  constructor() {
    super(longshenjitan3UI, 'longshenjitan.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.tabWishType.on('change', this, this.render);
  }

  override afterOpen(): void {
    this.view.tabWishType.selectedIndex = 0;
    this.render();
  }

  private render(): void {
    const { view } = this;
    const tab = view.tabWishType.selectedIndex;
    const rows = TplTable.getTbl(TplType.WISH_PREV).getTplUnits();
    // Camps 4 and 5 both become 4 here and share that tab.
    const own = rows.filter(({ camp }) => Math.min(camp, lastTab) === tab);
    fill(view.list1, own, 5);
    fill(view.list2, own, 4);
    // The second block hangs below the first, so both lists must be filled before this.
    view.box2.y = view.list1.y + view.list1.height + 20;
    view.boxList.height = view.box2.y + view.list2.y + view.list2.height + 10;
    view.pShow.refresh();
    view.pShow.scrollTo(0);
  }
}

function fill(list: List<ChanceGrid>, rows: readonly WishPrevInfo[], star: number): void {
  const own = rows.filter((row) => row.star === star);
  const lines = Math.ceil(own.length / columns);
  // Five rows need two lines: 320 plus one gap. No rows give height 0, as `Math.max` prevents a
  // negative gap.
  list.height = lines * rowHeight + Math.max(0, lines - 1) * list.spaceY;
  list.array = own.map((tpl) => ({ dwBaseId: tpl.cardid, dwCount: tpl.num, tpl }));
}
