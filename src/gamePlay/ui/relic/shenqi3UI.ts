import { custom, image, label, rich, view } from '#engine';
import { pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { page, price } from './relicParts';

/** The page on which the skill of a relic rises. */
export class shenqi3UI extends view(
  'shenqi3',
  {
    imgSlot: image({ ...skins.slot, x: 18, y: 16, width: 96, height: 96 }),
    imgSkill: custom('EditorImg', { x: 25, y: 23, width: 82, height: 82 }),
    labSkill: label({ x: 130, y: 16, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    htmlSkill: rich({ x: 130, y: 52, width: 540, height: 64 }),
    labFull: label({
      centerX: 0,
      y: 146,
      text: '已达最高等级',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    ...price('labSkillCost1', 'labSkillCost2'),
    btnSkillUp: pushButton('升 级', 'orange', { x: page.width / 2, y: 256 }),
  },
  page,
) {}
