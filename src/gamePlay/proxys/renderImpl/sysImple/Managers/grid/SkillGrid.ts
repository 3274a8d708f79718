import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { openDoor } from '../../openManager';
import type { TippedSkill } from '../tips/SkillTips';

export interface SkillControls {
  icon?: IconApe;
  level?: Label;
  name?: Label;
}

/** A list's cell for a skill; a tap on the icon explains it. */
export class SkillGrid<
  R extends TippedSkill = TippedSkill,
  C extends SkillControls = SkillControls,
> extends Cell<R, C> {
  override built(): void {
    super.built();
    this.controls.icon?.on('click', this, this.showTip);
  }

  protected override showRecord({ baseInfo, act }: R): void {
    const { icon, level, name } = this.controls;
    if (icon) {
      icon.visible = true;
      icon.resID = baseInfo.resID;
    }
    if (level) level.text = baseInfo.level;
    if (name) name.text = baseInfo.name;
    this.gray = act === false;
  }

  /** The slot stays, if the layout has one. */
  protected override showNothing(): void {
    const { icon, level, name } = this.controls;
    if (icon) icon.visible = false;
    if (level) level.text = '';
    if (name) name.text = '';
  }

  protected showTip(): void {
    if (this.dataSource) openDoor('showSkillTip', this.dataSource);
  }
}
