/*
 * Lays out the boxes as a grid on a sheet, with their type above and a note below for a member who
 * has already opened one. In a cell the closed box and the item icon overlap, so they are
 * alternatives and a cell should show one of them. The note is declared visible and has to be
 * hidden while a box can still be opened.
 */
import { custom, image, label, list, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { small, soft } from './clanParts';
import { warPicture } from './warParts';

/**
 * The grid fits exactly: four cells of 145 and three gaps of 12 make 616.
 */
const size = { width: 706, height: 940 } as const;

/** The boxes that a battlefield has left: every member opens one. */
export class guildwar3UI extends view(
  'guildwar3',
  {
    ...windowFrame('战场宝箱', size.width, size.height),
    labBoxType: label({
      x: 30,
      y: 82,
      width: 646,
      align: 'center',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    imgPage: image({ ...skins.paper, x: 30, y: 124, width: 646, height: 720 }),
    listBox: list({
      x: 45,
      y: 138,
      width: 616,
      height: 692,
      columns: 4,
      spaceX: 12,
      spaceY: 12,
      cell: custom(
        'CBFieldBoxCell',
        { width: 145, height: 164, input: 'on' },
        {
          imgRow: image({ ...skins.row, width: 145, height: 164 }),
          imgBox: image({ skin: warPicture('img_box.png'), x: 18, y: 28 }),
          imgCtn: itemIcon({ x: 20, y: 14 }),
          labPlayerName: label({
            ...small,
            y: 130,
            width: 145,
            align: 'center',
          }),
        },
      ),
    }),
    labOpenedTip: label({
      ...soft,
      x: 30,
      y: 860,
      width: 646,
      align: 'center',
      text: '你已开启过本轮的宝箱',
    }),
  },
  inMiddle(size.width, size.height),
) {}
