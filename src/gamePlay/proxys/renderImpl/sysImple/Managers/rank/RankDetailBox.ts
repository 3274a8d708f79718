import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { momentText } from '../Others/momentText';
import { showRank } from '../Others/runtime/showRank';

interface Achiever {
  player: netData.pbChartAchPlayerInfo;
  rank: number;
}

interface Controls {
  head: IconApe;
  name: Label;
  imgRank: Picture;
  labRank: Label;
  time: Label;
  lev: Label;
}

/** Somebody who has reached a goal of the server. */
export class RankDetailBox extends Cell<Achiever, Controls> {
  override built(): void {
    super.built();
    this.controls.head.on('click', this, this.lookAt);
  }

  protected override showRecord({ player, rank }: Achiever): void {
    const { head, name, imgRank, labRank, time, lev } = this.controls;
    showRank(rank, imgRank, labRank, '');
    head.resID = FeatureTool.getIcon(player.headid);
    name.text = SysRef.othersManager.getPlatformName(player.playername);
    lev.text = `${player.playerlevel}级`;
    time.text = momentText(player.timetick);
  }

  private lookAt(): void {
    SysRef.othersManager.reqTargetInfo(this.dataSource!.player.playeronlyid);
  }
}
