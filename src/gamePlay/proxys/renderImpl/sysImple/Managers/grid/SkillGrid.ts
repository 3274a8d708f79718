import { Box, classes, type Label } from '#engine';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { doors } from '../../doors';

export interface SkillInfo {
  baseInfo: { resID: string | number; level: number; name: string };
  /** Whether the skill is active already. */
  act: boolean;
}

/** A list's cell for a skill; a tap on the icon explains it. */
export class SkillGrid extends Box {
  override get dataSource(): SkillInfo | null {
    return super.dataSource as SkillInfo | null;
  }

  override set dataSource(value: SkillInfo | null) {
    super.dataSource = value;
    if (!value) return;
    const { resID, level, name } = value.baseInfo;
    const icon = this.childByName('icon') as IconApe | null;
    if (icon) icon.resID = resID;
    this.write('level', level);
    this.write('name', name);
    this.gray = value.act === false;
  }

  override built(): void {
    super.built();
    this.childByName('icon')?.on('click', this, this.showTip);
  }

  private write(child: string, text: string | number): void {
    const label = this.childByName(child) as Label | null;
    if (label) label.text = text;
  }

  private showTip(): void {
    if (this.dataSource) doors.showSkillTip?.(this.dataSource);
  }
}

classes.register('gamePlay.proxys.renderImpl.sysImple.Managers.grid.SkillGrid', SkillGrid);
