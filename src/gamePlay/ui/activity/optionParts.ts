import { box, custom, image, type Props } from '#engine';
import type { OptItemBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/activity/optBox/OptItemBox';
import { skins } from '../kit/skins';

/** A place for something that the player picks. */
export const optionSlot = (place: Props<OptItemBox> = {}) =>
  custom(
    'OptItemBox',
    { width: 106, height: 106, input: 'on', ...place },
    {
      imgSlot: image({ ...skins.slot, width: 106, height: 106 }),
      add: image({ skin: 'ui/baseUI/btn_add.png', centerX: 0, centerY: 0 }),
      ctn: box({ width: 106, height: 106 }),
      selectBox: image({
        ...skins.selected,
        x: -3,
        y: -3,
        width: 112,
        height: 112,
        visible: false,
      }),
    },
  );
