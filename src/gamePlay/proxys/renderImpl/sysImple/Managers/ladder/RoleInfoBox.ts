import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { findRobot, headOf, showBorder } from './robots';

/** One side of a kept fight. */
export class RoleInfoBox extends Cell<
  netData.pbSimpleRecPlayerInfo,
  { imgHead: IconApe; labName: Label; border: Picture }
> {
  protected override showRecord(side: netData.pbSimpleRecPlayerInfo): void {
    const { imgHead, labName, border } = this.controls;
    const robot = side.botid ? findRobot(side.botid) : null;
    imgHead.resID = side.botid ? headOf(robot) : FeatureTool.getIcon(side.headid);
    labName.text = robot?.name ?? side.name;
    showBorder(border, side.headframeid, robot);
  }
}
