import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { chapionship5UI } from '#src/gamePlay/ui/chapionship/chapionship5UI';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';

/** The text that says which championships are rewarded: not all may be. */
const rewarded = 24;

/** The places that have a medal or a number instead of a description. */
const single = 4;

/** What the places of a championship are rewarded with. */
export class ChapionRwdPanel extends ManagerBase<chapionship5UI> {
  constructor() {
    super(chapionship5UI, 'chapionship.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.labWhich.text = TplTable.getTbl(TplType.STRING).getTplInfo(rewarded)?.content ?? '';
    const rows = TplTable.getTbl(TplType.CHAPIONSHIP).getTplUnits();
    const inOrder = rows.toSorted((a, b) => a.rank - b.rank);
    this.view.listRwd.array = inOrder.map(({ desc, showRwd }, index) => ({
      rank: index + 1,
      rankDesc: index < single ? undefined : desc,
      rwds: ItemTool.splitAsItems(showRwd),
    }));
  }
}
