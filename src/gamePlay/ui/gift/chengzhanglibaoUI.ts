/*
 * Lays out a centred window in which a sideways list of hero heads stands above a list of gift
 * rows. The cells are built as constants first and handed to the two lists as their templates. The
 * class body is empty, so texts such as labTime start without a value.
 */
import { box, custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import {
  claimButton,
  inMiddle,
  inRow,
  pushButton,
  redDot,
  smallButton,
  windowFrame,
} from '../kit/frames';
import { partnerCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

const size = { width: 710, height: 1060 } as const;

/**
 * The list of rows spreads this and then sets its height to 740. That order matters: with the
 * spread last, the list would be 294 tall and show a single row.
 */
const itemSize = { width: 638, height: 294 } as const;

const button = { ...inRow, x: 552 } as const;

const option = custom(
  'GrowthGiftOptCell',
  { width: 124, height: 152, input: 'on' },
  {
    selectBox: image({ ...skins.selected, width: 124, height: 152, visible: false }),
    boxHead: partnerCell({ x: 9, y: 9, input: 'off' }),
    imgDot: redDot({ x: 110, y: 16 }),
  },
);

/**
 * A row holds two such lists, at 52 and 170. Their middles are 53 further down, at 105 and 223,
 * level with the buttons at 106 and 224.
 */
const rewards = (y: number) =>
  list({ x: 144, y, width: 322, height: 106, spaceX: 2, horizontal: true, cell: rewardCell() });

const part = custom('GrowthGiftItemCell', itemSize, {
  imgRow: image({ ...skins.row, width: 638, height: 292 }),
  labTxt: label({ x: 24, y: 14, color: textColor.onPaperTitle }),
  boxCard: partnerCell({ x: 22, y: 88 }),
  listFree: rewards(52),
  btnFree: claimButton({ ...button, y: 106 }),
  listCost: rewards(170),
  btnCost: pushButton('', 'orange', { ...button, y: 224 }),
});

/** The packs that help one hero to grow. */
export class chengzhanglibaoUI extends view(
  'chengzhanglibao',
  {
    ...windowFrame('成长礼包', size.width, size.height),
    listOpt: list({
      x: 40,
      y: 70,
      width: 630,
      height: 152,
      spaceX: 12,
      horizontal: true,
      cell: option,
    }),
    boxTime: box(
      { x: 44, y: 234, width: 400, height: 30 },
      {
        labTimeName: label({ text: '剩余时间', color: textColor.onPaperSoft }),
        labTime: label({ x: 104 }),
      },
    ),
    btnOpenHero: smallButton('英雄外观', 'green', { x: 606, y: 246 }),
    listItem: list({ x: 36, y: 282, ...itemSize, height: 740, spaceY: 6, cell: part }),
  },
  inMiddle(size.width, size.height),
) {}
