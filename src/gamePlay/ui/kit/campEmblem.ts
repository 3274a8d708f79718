import { custom, each, type Props } from '#engine';
import type { FmtIcon } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/FmtIcon';

const leaf = { width: 14, height: 22, anchorX: 0.5, anchorY: 1 } as const;

/** Six leaves round a middle, in the colours of a line-up's camps. */
export const campEmblem = (place: Props<FmtIcon>) =>
  custom(
    'FmtIcon',
    { width: 0, height: 0, ...place },
    each(['img0', 'img1', 'img2', 'img3', 'img4', 'img5'], (index) =>
      custom('EditorImg', { ...leaf, baseUI: true, rotation: index * 60 }),
    ),
  );
