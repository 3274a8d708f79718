import { box, custom, label, type Props } from '#engine';
import type { CostItem } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/jewel/CostItem';
import { fontSize } from '../kit/theme';

/** A material with how much there is and is needed. */
export const costItem = (place: Props<CostItem> = {}) =>
  custom(
    'CostItem',
    { width: 106, height: 136, ...place },
    {
      imgIcon: box({ width: 106, height: 106 }),
      labCost: label({
        y: 110,
        width: 106,
        align: 'center',
        fontSize: fontSize.normal,
        stroke: 3,
        strokeColor: '#2b1712',
      }),
    },
  );
