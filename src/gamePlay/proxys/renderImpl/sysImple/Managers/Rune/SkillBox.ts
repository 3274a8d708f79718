import type { Picture, RichLabel } from '#engine';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { fontSize, textColor } from '#src/gamePlay/ui/kit/theme';
import { type SkillControls, SkillGrid } from '../grid/SkillGrid';
import { QualityType } from '../item/QualityType';
import type { RuneSkill } from './shared/Rune';

interface Controls extends SkillControls {
  desc?: RichLabel;
  /** The corner mark. */
  type?: Picture;
}

interface ListedSkill extends RuneSkill {
  /** How much it is worth, from 0 to 3. */
  type?: number;
}

/** A skill of a rune, its name in the colour of its quality. */
export class SkillBox extends SkillGrid<ListedSkill, Controls> {
  /** Where there is no room for what the skill does, its name tells it too. */
  override built(): void {
    super.built();
    const { name, desc } = this.controls;
    if (!desc) name?.on('click', this, this.showTip);
  }

  protected override showRecord(skill: ListedSkill): void {
    super.showRecord(skill);
    const { name, desc, type } = this.controls;
    const { quality, effDesc } = skill.baseInfo;
    if (name) name.color = QualityType.getColor(quality);
    if (desc) desc.innerHTML = StrTools.formatHTML(effDesc, textColor.onPaper, fontSize.small);
    if (type) type.skin = markOf(skill.type);
  }
}

/** The first mark is the best. */
function markOf(type = -1): string {
  const known = type >= 0 && type <= 3;
  return known
    ? ResLoader.getFullResUrl('uiAtlasClip', 'combine', `img_pinzhi${4 - type}.png`)
    : '';
}
