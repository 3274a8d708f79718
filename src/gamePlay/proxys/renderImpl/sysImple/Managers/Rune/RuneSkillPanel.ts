import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fuwenjinengUI } from '#src/gamePlay/ui/Rune/fuwenjinengUI';
import { ManagerBase } from '../ManagerBase';
import { type RuneSkill, skillOf } from './shared/Rune';

interface ListedSkill extends RuneSkill {
  /** How much it is worth, from 0 to 3. */
  type: number;
}

/** All skills that runes can carry: a tab for each quality. */
export class RuneSkillPanel extends ManagerBase<fuwenjinengUI> {
  /** By quality, the most worthy first. */
  private readonly groups = new Map<number, ListedSkill[]>();

  constructor() {
    super(fuwenjinengUI, 'combine.json');
  }

  override initPanel(): void {
    const { tabSkill } = this.view;
    this.place({ free: true });
    this.onClick({ btnSure: this.closeMe });
    for (const { id, lev, quality, type } of TplTable.getTbl(TplType.FRUIT_SKILL).getTplUnits()) {
      const group = this.groups.get(quality) ?? [];
      this.groups.set(quality, group);
      group.push(...skillOf(id, lev).map((skill) => ({ ...skill, type })));
    }
    for (const group of this.groups.values()) {
      group.sort((a, b) => b.type - a.type || a.dwBaseId - b.dwBaseId);
    }
    tabSkill.on('change', this, this.showGroup);
    tabSkill.selectedIndex = 0;
  }

  private showGroup(): void {
    const { tabSkill, listSkill } = this.view;
    listSkill.array = this.groups.get(tabSkill.selectedIndex + 1) ?? [];
    listSkill.scrollTo(0);
  }
}
