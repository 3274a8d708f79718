/*
 * Builds the pieces that the views of the domain share: lists of earnings and goods, a defender
 * and a time plate. Each function takes a place and spreads it over its own defaults, so a view
 * can move or resize a piece without describing it again. The two lists set their cell after the
 * place, so a caller can't replace the cell. In earnings the second argument is the width of one
 * cell, not of the list: at 200, three cells and two gaps of 8 take 616, which fits the 620 of
 * xunbao3.
 */
import { bar, custom, image, type List, label, list, type Picture, type Props } from '#engine';
import type { PartnerItem } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/arena/PartnerItem';
import { rewardCell } from '../kit/cells';
import { starRow } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Takes the file name with its ending: 'clock.png' becomes 'ui/xunbao/clock.png'.
 */
export const domainPath = (name: string) => `ui/xunbao/${name}`;

/** What is earned in a minute: an icon and its count. */
export const earnings = (place: Props<List>, width = 178) =>
  list({
    height: 40,
    spaceX: 8,
    horizontal: true,
    ...place,
    cell: custom(
      'EarningCell',
      { width, height: 40 },
      {
        imgPlate: image({ ...skins.coinPlate, width, height: 40 }),
        imgIcon: custom('EditorImg', { x: 4, y: 1, width: 38, height: 38 }),
        labCount: label({
          x: 46,
          y: 10,
          width: width - 54,
          align: 'center',
          fontSize: 20,
          color: textColor.onLacquer,
        }),
      },
    ),
  });

/** Items that wait to be taken; more than fit are scrolled to. */
export const hoard = (place: Props<List>) =>
  list({ height: 106, spaceX: 6, horizontal: true, ...place, cell: rewardCell() });

/** A hero or a monster that defends a cell, with what is left of its life. */
export const defender = (place: Props<PartnerItem> = {}) =>
  custom(
    'PartnerItem',
    { width: 92, height: 124, input: 'on', ...place },
    {
      imgQuality: custom('EditorImg', { width: 92, height: 92, baseUI: true }),
      imgHead: custom('EditorImg', { x: 6, y: 3, width: 80, height: 80 }),
      imask: image({ ...skins.shade, x: 6, y: 3, width: 80, height: 80 }),
      imgType: custom('EditorImg', { x: -2, y: -4, width: 30, height: 38, baseUI: true }),
      labLev: label({ x: 32, y: 64, width: 54, align: 'right', fontSize: 20, ...outlined }),
      imgHP: image(
        { ...skins.barBack, y: 92, width: 92, height: 14 },
        { progHP: bar({ ...skins.barJade, x: 3, y: 2, width: 86, height: 9 }) },
      ),
      star: starRow(16, { centerX: 0, y: 107 }),
    },
  );

/** For how long something has been earning. */
export const timePlate = (place: Props<Picture>) =>
  image(
    { ...skins.coinPlate, width: 210, height: 40, ...place },
    {
      imgClock: image({ skin: domainPath('clock.png'), x: 8, y: 4 }),
      labTime: label({
        x: 44,
        y: 9,
        width: 156,
        align: 'center',
        fontSize: fontSize.normal,
        color: textColor.onLacquer,
      }),
    },
  );
