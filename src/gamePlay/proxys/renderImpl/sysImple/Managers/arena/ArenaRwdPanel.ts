import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { pk6UI } from '#src/gamePlay/ui/arena/pk6UI';
import { SysRef } from '../../SysRef';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { bandAt, bandsOf } from '../rank/shared/bands';
import { ArenaCmd } from './ArenaCmd';
import { ArenaTabType } from './ArenaTabType';

/** What each place is rewarded with, every day or at the end of the season. */
export class ArenaRwdPanel extends ManagerBase<pk6UI> {
  /** An `ArenaTabType`. */
  private kind = ArenaTabType.RANK_DAILYRWD as number;

  constructor() {
    super(pk6UI, 'pk.json');
  }

  /** A new season can begin while the player looks. */
  override initManager(): void {
    this.hear(ArenaCmd.RET_ARENA_INFO, () => this.isOpen && this.show());
  }

  showPanel(kind: number): void {
    this.kind = kind;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ uiStage: SysRef.arenaParPanel.view.boxStage, noTween: true });
  }

  override afterOpen(): void {
    this.show();
    this.view.listRwd.scrollTo(0);
  }

  private show(): void {
    const info = SysRef.arenaManager.arenaInfo;
    if (!info) return;
    const { view } = this;
    const isDaily = this.kind === ArenaTabType.RANK_DAILYRWD;
    const bands = bandsOf(
      TplTable.getTbl(TplType.ARENA).getTplUnits(),
      ({ id }) => id,
      ({ rwd4Daily, rwd4Version }) => ItemTool.splitAsItems(isDaily ? rwd4Daily : rwd4Version),
    );
    const own = bandAt(bands, info.rankindex);
    view.listRwd.array = bands;
    view.listMyRwd.array = [...(own?.rwds ?? [])];
    view.labMyRank.text = info.rankindex >= 0 ? info.rankindex : '暂无';
    view.labTip.visible = isDaily;
    view.labRestTime.visible = !isDaily;
    const format = '赛季剩余时间:[hour]:[mm]:[ss]';
    countDown(view.labRestTime, info.lefttime * 1000, { format });
  }
}
