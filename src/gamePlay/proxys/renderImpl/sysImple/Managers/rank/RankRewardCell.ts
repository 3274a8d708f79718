import type { Label, List, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { ItemTool } from '../item/ItemTool';
import { takeTaps } from '../item/takeTaps';
import type { IconGridNameCell } from '../Others/runtime/IconGridNameCell';
import type { RankAchInfo } from './RankAchTpl';
import { RankDetailTip } from './RankDetailTip';

interface ServerGoal {
  goal: RankAchInfo;
  /** None when nobody has reached it. */
  first: netData.pbChartAchPlayerInfo | null;
  claimed: boolean;
  take: () => void;
}

interface Controls {
  labRewTips: Label;
  rwds: List<IconGridNameCell>;
  imgIcon: IconApe;
  labName: Label;
  lev: Label;
  imgGet: Picture;
  /** Lies over a goal that nobody has reached. */
  mask1: Picture;
  tip: Picture;
  btnGet: ScaleButton;
  scaBtnLook: ScaleButton;
}

/** A goal of the whole server. */
export class RankRewardCell extends Cell<ServerGoal, Controls> {
  override built(): void {
    super.built();
    const { scaBtnLook, imgIcon, rwds, btnGet } = this.controls;
    scaBtnLook.on('click', this, () =>
      RankDetailTip.getMe().open({ index: this.dataSource!.goal.id }),
    );
    imgIcon.on('click', this, this.showFirst);
    takeTaps(
      rwds,
      () => this.take(),
      () => this.waits,
    );
    btnGet.on('click', this, this.take);
  }

  protected override showRecord({ goal, first, claimed }: ServerGoal): void {
    const { controls } = this;
    const { waits } = this;
    controls.labRewTips.text = goal.desc;
    controls.rwds.array = ItemTool.splitAsItems(goal.reward);
    controls.labName.text = first ? SysRef.othersManager.getPlatformName(first.playername) : '暂无';
    controls.lev.text = first ? `${first.playerlevel}级` : '';
    controls.imgIcon.resID = first ? FeatureTool.getIcon(first.headid) : '';
    controls.imgIcon.visible = first !== null;
    controls.imgGet.visible = claimed;
    controls.mask1.visible = first === null;
    controls.tip.visible = waits;
    controls.btnGet.visible = waits;
  }

  private showFirst(): void {
    const { first } = this.dataSource!;
    if (first) SysRef.othersManager.reqTargetInfo(first.playeronlyid);
  }

  private take(): void {
    if (this.waits) this.dataSource!.take();
  }

  private get waits(): boolean {
    const { first, claimed } = this.dataSource!;
    return first !== null && !claimed;
  }
}
