import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import type { Fighter } from './fightLog';

interface Controls {
  imgHead: IconApe;
  border: Picture;
  labName: Label;
  levl: Label;
}

/** One of the two who have fought; a tap on the head shows another player. */
export class FighterBox extends Cell<Fighter, Controls> {
  override built(): void {
    super.built();
    this.controls.imgHead.on('click', this, this.lookAt);
  }

  protected override showRecord({ name, lev, head, border }: Fighter): void {
    const { controls } = this;
    controls.labName.text = name;
    controls.levl.text = lev;
    controls.imgHead.resID = FeatureTool.getIcon(head);
    FeatureTool.setCosPortBorder(controls.border, border);
  }

  private lookAt(): void {
    const { guid } = this.dataSource!;
    if (guid) SysRef.othersManager.reqTargetInfo(guid);
  }
}
