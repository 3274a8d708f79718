import { box, custom, label, type Props } from '#engine';
import type { SkillLearnCost } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/skill/SkillLearnCost';
import { fontSize } from './theme';

/** An item that a skill costs. */
export const skillCost = (place: Props<SkillLearnCost> = {}) =>
  custom(
    'SkillLearnCost',
    { width: 130, height: 142, ...place },
    {
      ctn: box({ x: 27, width: 76, height: 76 }),
      labName: label({ y: 84, width: 130, align: 'center', fontSize: fontSize.small }),
      labCnt: label({
        y: 110,
        width: 130,
        align: 'center',
        fontSize: fontSize.normal,
        stroke: 3,
        strokeColor: '#2b1712',
      }),
    },
  );
