import { box, custom, label, type Props } from '#engine';
import type { SkillLearnCost } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/skill/SkillLearnCost';
import { fontSize, textColor } from '../kit/theme';

/** An item that a skill costs. */
export const skillCost = (place: Props<SkillLearnCost> = {}) =>
  custom(
    'SkillLearnCost',
    { width: 130, height: 164, ...place },
    {
      ctn: box({ x: 12, width: 106, height: 106 }),
      labName: label({ y: 110, width: 130, align: 'center', fontSize: fontSize.small }),
      labCnt: label({
        y: 134,
        width: 130,
        align: 'center',
        fontSize: fontSize.normal,
        stroke: 3,
        strokeColor: textColor.outline,
      }),
    },
  );
