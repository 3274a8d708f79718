/*
 * Lays out the details of one red bag: a dark head with the portrait, name and message, a line
 * with the shares and the time left, and below it a list with a row for each grab. The marks me
 * and top are declared visible in the row cell, so filling a row has to hide them where they do
 * not apply.
 */
import { custom, image, label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { small, soft, strong } from './clanParts';

/**
 * Frame and centring share this size; the list below ends at 322 + 510 = 832, inside the height of
 * 880.
 */
const size = { width: 640, height: 880 } as const;
/**
 * Local to this window and not the rowWidth of clanParts. The list, its cell and the row
 * background all use it, so they stay equally wide: from 40 to 600, with 40 left free on both
 * sides of the 640.
 */
const rowWidth = 560;

/** Who has had which part of a red bag. */
export class guildhongbao1UI extends view(
  'guildhongbao1',
  {
    ...windowFrame('红包详情', size.width, size.height),
    imgHead: image({ ...skins.dark, x: 30, y: 76, width: 580, height: 190 }),
    imgTitle: image({ x: 200, y: 84 }),
    imgIcon: custom('RoundImg', { x: 58, y: 150, width: 90, height: 90 }),
    labName: label({ ...outlined, x: 168, y: 158, fontSize: fontSize.large }),
    labDesc: label({
      x: 168,
      y: 196,
      width: 420,
      wordWrap: true,
      leading: 4,
      fontSize: fontSize.small,
      color: textColor.onLacquerSoft,
    }),
    labNumTitle: label({ ...soft, x: 44, y: 284, text: '剩余份数' }),
    labNum: label({ ...strong, x: 146, y: 284 }),
    labTimeTitle: label({ ...soft, x: 330, y: 284, text: '剩余时间' }),
    labTime: label({ ...strong, x: 432, y: 284 }),
    listGrab: list({
      x: 40,
      y: 322,
      width: rowWidth,
      height: 510,
      spaceY: 8,
      cell: custom(
        'RedBagGrabCell',
        { width: rowWidth, height: 96 },
        {
          imgRow: image({ ...skins.row, width: rowWidth, height: 96 }),
          sex: custom('RoundImg', { x: 16, y: 12, width: 72, height: 72 }),
          name: label({ ...strong, x: 104, y: 18 }),
          time: label({ ...small, x: 104, y: 54 }),
          me: label({ x: 200, y: 54, text: '我', fontSize: 18, color: textColor.good }),
          top: image(
            { ...skins.strip, x: 256, y: 50, width: 116, height: 34 },
            {
              labTop: label({
                ...outlined,
                centerX: 0,
                centerY: 0,
                text: '手气最佳',
                fontSize: 17,
              }),
            },
          ),
          res: image({ x: 420, y: 28, width: 40, height: 40 }),
          num: label({ ...strong, x: 466, y: 36 }),
        },
      ),
    }),
  },
  inMiddle(size.width, size.height),
) {}
