/*
 * Builds an overview of three teams as rows of the same shape, one below the other, each with its
 * number, power, relic name, hide box and six places. A row starts 210 below the one before, at
 * 66, 276 and 486; the last ends at 692, just above the hint at 700.
 */
import { box, checkBox, custom, each, image, label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Leaves 32 on both sides of a row: 32 + 656 + 32 = 720.
 */
const size = { width: 720, height: 760 } as const;
/**
 * Shared by the cell, its drag box and its ground, which must cover the same area.
 */
const row = { width: 656, height: 206 } as const;

/** The heroes of a team stand on its places from the left. */
const placeWidth = 105;
/**
 * A faint slot for a place; x is added per place, as 14 + index * 105, so the last runs from 539
 * to 641.
 */
const freePlace = { y: 72, width: 102, height: 102, alpha: 0.25 } as const;
/**
 * Names of the slot parts, as many as the hero list has columns. Without "as const" the type would
 * be string[] and the single names would be lost to it.
 */
const freePlaces = ['nil0', 'nil1', 'nil2', 'nil3', 'nil4', 'nil5'] as const;

/**
 * Everything in a row hangs in boxDrag, so moving that box takes the whole team along while the
 * cell keeps its place. The hero list has its input off, which leaves touches on the heroes to the
 * box. Its gap is 105 - 106 = -1, which matches the slots' step for icons 106 wide.
 */
const team = {
  boxDrag: box(
    { ...row, input: 'on' },
    {
      imgRow: image({ ...skins.row, ...row }),
      imgIndex: image(
        { ...skins.coinPlate, x: 14, y: 14, width: 56, height: 40 },
        { btnIndex: label({ centerX: 0, centerY: 0, color: textColor.onLacquer }) },
      ),
      imgCPName: image({ skin: 'ui/baseUI/art_zhanli.png', x: 84, y: 20, width: 56, height: 26 }),
      cp: label({ x: 148, y: 20, fontSize: fontSize.large, color: textColor.onPaper }),
      labRelicName: label({
        x: 320,
        y: 22,
        width: 140,
        fontSize: fontSize.normal,
        color: textColor.link,
        input: 'on',
      }),
      hide: checkBox({
        x: 500,
        y: 18,
        skin: 'ui/baseUI/check.png',
        label: '隐藏队伍',
        labelColor: textColor.onPaper,
      }),
      ...each(freePlaces, (index) =>
        image({ ...skins.slot, ...freePlace, x: 14 + index * placeWidth }),
      ),
      fmt: list({
        x: 12,
        y: 70,
        width: 632,
        height: 120,
        columns: 6,
        spaceX: placeWidth - 106,
        input: 'off',
        cell: heroIcon(),
      }),
    },
  ),
};

/** The three teams of a line-up for the ring, side by side. */
export class yingxiongbuzhen3UI extends view(
  'yingxiongbuzhen3',
  {
    ...windowFrame('队伍总览', size.width, size.height),
    labHint: label({
      centerX: 0,
      y: 700,
      text: '拖动队伍可交换出战顺序',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
    ...each(['boxTeam1', 'boxTeam2', 'boxTeam3'], (index) =>
      custom('CardFormatCell', { x: 32, y: 66 + index * 210, ...row }, team),
    ),
  },
  inMiddle(size.width, size.height),
) {}
