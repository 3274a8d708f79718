import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guanfuxuanshang1UI } from '#src/gamePlay/ui/gemDungeon/guanfuxuanshang1UI';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import { ManagerBase } from '../../ManagerBase';
import type { Claim } from '../../Others/runtime/ClaimCell';
import { takenLast } from '../../Others/takenLast';
import { GemInfoType } from '../GemInfoType';
import type { GemStarInfo } from './GemStarTpl';

/** All rewards for the stars of the gem dungeon. */
export class StarRwdPanel extends ManagerBase<guanfuxuanshang1UI> {
  constructor() {
    super(guanfuxuanshang1UI);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.refresh();
    this.view.listRwd.scrollTo(0);
  }

  refresh(): void {
    if (!this.isOpen) return;
    const rows = TplTable.getTbl(TplType.GEM_STAR).getTplUnits();
    const claims = rows.map((row) => this.claimOf(row));
    this.view.listRwd.array = takenLast(this.view.listRwd, claims);
  }

  private claimOf(row: GemStarInfo): Claim {
    const { gemInsManager: dungeon } = SysRef;
    return {
      text: `达成${row.index}个星级条件`,
      rewards: ItemTool.splitAsItems(row.stageRwd),
      progress: [dungeon.progress.stars, row.index],
      state: dungeon.progress.stateOf(row),
      take: () => dungeon.ask(GemInfoType.REQ_STARRWD, row.index),
      go: () => {
        dungeon.chapter = 0;
        this.closeMe();
      },
    };
  }
}
