/*
 * Builds the cells that the dreamland windows share: a party member with a life bar, a foe with a
 * life bar, and goods of a merchant. Each function returns a new description on every call, and
 * `place` is spread last, so a caller can set a position or scale and can even override the
 * default size. The children keep their own fixed places, so a new width or height does not
 * stretch them. The cell classes are imported as types alone, to check what `place` may contain.
 */
import { bar, custom, image, type Props } from '#engine';
import type { FRiftFellowStateCell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rift/foodRift/FRiftFellowStateCell';
import type { FRiftFoeGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rift/foodRift/FRiftFoeGrid';
import type { FRiftShopCell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rift/foodRift/FRiftShopCell';
import { heroIcon } from '../kit/heroIcon';
import { offerParts, offerSize } from '../kit/offerParts';
import { skins } from '../kit/skins';

// What the windows of the dreamland have in common.

export const dreamPath = (name: string) => `ui/dreamland/${name}`;

/**
 * Makes x and y mean the centre of the image: 53, 53 puts the mark of the dead in the middle of
 * the 106 wide slot.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** One of the party, with what is left of its life. */
export const trooper = (place: Props<FRiftFellowStateCell> = {}) =>
  custom(
    'FRiftFellowStateCell',
    { width: 106, height: 128, input: 'on', ...place },
    {
      imgSlot: image({ ...skins.slot, width: 106, height: 106 }),
      imgBg: heroIcon(),
      selectBox: image({
        ...skins.selected,
        x: -4,
        y: -4,
        width: 114,
        height: 114,
        visible: false,
      }),
      imgDead: image({ skin: dreamPath('dead.png'), x: 53, y: 53, ...byMiddle }),
      imgHPBg: image(
        { ...skins.barBack, x: 3, y: 108, width: 100, height: 18 },
        { progHP: bar({ ...skins.barJade, x: 3, y: 3, width: 94, height: 12 }) },
      ),
    },
  );

/** A guard or a boss in its frame, 130 wide. */
export const foe = (place: Props<FRiftFoeGrid> = {}) =>
  custom(
    'FRiftFoeGrid',
    { width: 130, height: 150, ...place },
    {
      imgBg: heroIcon({ x: 12, y: 12 }),
      imgBorder: image({ width: 130, height: 130 }),
      selectBox: image({ ...skins.selected, width: 130, height: 130, visible: false }),
      imgHPBg: image(
        { ...skins.barBack, x: 10, y: 128, width: 110, height: 20 },
        { progHP: bar({ ...skins.barRed, x: 3, y: 3, width: 104, height: 14 }) },
      ),
    },
  );

/** Goods of a merchant. */
export const goods = (place: Props<FRiftShopCell> = {}) =>
  custom('FRiftShopCell', { ...offerSize, ...place }, offerParts(dreamPath));
