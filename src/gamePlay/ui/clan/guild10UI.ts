/*
 * Stacks two sheets in one window: the upper shows the activity level with its progress bar,
 * attributes and rewards, the lower a scrolling list of tasks. The bar consists of three layers
 * that must stay aligned, namely a back, the bar itself and a text across it. Each task row
 * carries both a button and a finished picture near its right end, and the layout does not choose
 * between them.
 */
import { bar, custom, image, label, list, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { goButton, inMiddle, inRow, textButton, windowFrame } from '../kit/frames';
import { attributeCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { rowWidth, small, soft, strong } from './clanParts';

/**
 * The sheets end at 32 + 642 = 674, so both margins are 32. The bar lies 4 inside its back on
 * every side: 236 becomes 240 and 412 becomes 404. Task rows take 92 + 8 = 100, so the 554 of the
 * list show five whole rows and 54 of the sixth, a hint that there is more to scroll.
 */
const size = { width: 706, height: 1080 } as const;

/** The tasks for the clan, and the player's activity. */
export class guild10UI extends view(
  'guild10',
  {
    ...windowFrame('家族任务', size.width, size.height),
    imgActivity: image({ ...skins.paper, x: 32, y: 78, width: 642, height: 340 }),
    labLevTitle: label({ ...soft, x: 56, y: 98, text: '活跃等级' }),
    labLev: label({ ...strong, x: 154, y: 98 }),
    imgBar: image({ ...skins.barBack, x: 236, y: 94, width: 412, height: 34 }),
    barProgress: bar({ ...skins.barJade, x: 240, y: 98, width: 404, height: 26 }),
    labProgress: label({ ...outlined, x: 236, y: 101, width: 412, align: 'center', fontSize: 18 }),
    listAttr1: list({
      x: 56,
      y: 146,
      width: 592,
      height: 122,
      spaceY: 4,
      cell: attributeCell(592),
    }),
    listRwd: list({ x: 56, y: 294, height: 106, horizontal: true, spaceX: 10, cell: itemIcon() }),
    labEff: label({ ...soft, x: 380, y: 306, width: 268, align: 'right' }),
    labPreview: textButton('全部奖励', { x: 592, y: 366 }),
    labActTitle: label({ ...soft, x: 50, y: 434, text: '今日获得活跃' }),
    labAct: label({ ...strong, x: 194, y: 434 }),
    imgTasks: image({ ...skins.paper, x: 32, y: 468, width: 642, height: 578 }),
    listTask: list({
      x: 42,
      y: 480,
      width: rowWidth,
      height: 554,
      spaceY: 8,
      cell: custom(
        'ClanTaskCell',
        { width: rowWidth, height: 92 },
        {
          imgRow: image({ ...skins.row, width: rowWidth, height: 92 }),
          desc: label({ x: 24, y: 18, fontSize: fontSize.large, color: textColor.onPaper }),
          time: label({ ...soft, x: 24, y: 54 }),
          labVal: label({ ...small, x: 300, y: 36, text: '每次活跃' }),
          val: label({ x: 380, y: 33, fontSize: fontSize.normal, color: textColor.good }),
          btnAct: goButton({ ...inRow, x: 548, y: 46, width: 110 }),
          finish: image({ skin: 'ui/baseUI/img_got.png', x: 500, y: 18 }),
        },
      ),
    }),
  },
  inMiddle(size.width, size.height),
) {}
