import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { kuafujingji3UI } from '#src/gamePlay/ui/ladder/kuafujingji3UI';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { bandAt, bandsOf } from '../rank/shared/bands';

const special = 1;

/** What the places are rewarded with when a season ends. */
export class LadderRwdPanel extends ManagerBase<kuafujingji3UI> {
  private rank = -1;

  constructor() {
    super(kuafujingji3UI, 'kuafu.json');
  }

  /** `rank` is the player's own place, from 0. */
  showMe(rank: number): void {
    this.rank = rank;
    this.openMe();
  }

  override initPanel(): void {
    const { tabType } = this.view;
    this.place({ free: true });
    tabType.selectedIndex = 0;
    tabType.on('change', this, this.show);
  }

  override afterOpen(): void {
    this.show();
  }

  private show(): void {
    const { view, rank } = this;
    const isSpecial = view.tabType.selectedIndex === special;
    const bands = bandsOf(
      TplTable.getTbl(TplType.LADDER_RWD).getTplUnits(),
      (row) => row.rank + 1,
      ({ rwd, weekRwd }) => ItemTool.splitAsItems(isSpecial ? weekRwd : rwd),
    );
    view.listRwd.array = bands;
    view.listRwd.scrollTo(0);
    view.listMyRwd.array = [...(bandAt(bands, rank + 1)?.rwds ?? [])];
    view.labMyRank.text = rank < 0 ? '暂未上榜' : rank + 1;
  }
}
