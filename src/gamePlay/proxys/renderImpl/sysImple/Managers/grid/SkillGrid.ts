import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { openDoor } from '../../openManager';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    showSkillTip(skill: object): void;
  }
}

interface SkillInfo {
  baseInfo: { resID: string | number; level: number; name: string };
  /** Whether the skill is active already. */
  act: boolean;
}

/** A list's cell for a skill; a tap on the icon explains it. */
export class SkillGrid extends Cell<SkillInfo, { icon?: IconApe; level?: Label; name?: Label }> {
  override built(): void {
    super.built();
    this.controls.icon?.on('click', this, this.showTip);
  }

  protected override showRecord({ baseInfo, act }: SkillInfo): void {
    const { icon, level, name } = this.controls;
    if (icon) icon.resID = baseInfo.resID;
    if (level) level.text = baseInfo.level;
    if (name) name.text = baseInfo.name;
    this.gray = !act;
  }

  private showTip(): void {
    if (this.dataSource) openDoor('showSkillTip', this.dataSource);
  }
}
