/*
 * Lays out the player's card and, below it, the settings for sound and region. The helpers return
 * small groups of named parts that are spread into the view, and their const type parameters keep
 * the exact names, so that each part is known to the type checker. Province and city each pair a
 * field and arrow from choice with a hidden list from options, tied together by sharing the same
 * x. The lists come after the lines of the card because they unfold over them.
 */
import { box, checkBox, custom, each, image, label, list, view } from '#engine';
import { inMiddle, pushButton, redDot, roundButton, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Also gives btnSet its x: 690 / 2 = 345 is the middle of the window.
 */
const size = { width: 690, height: 960 } as const;

/**
 * For the titles; strong is for the values beside them.
 */
const soft = { fontSize: fontSize.normal, color: textColor.onPaperSoft } as const;
/**
 * labLose uses it directly, without line, because it shares the row at y 482 with the value of
 * labWin.
 */
const strong = { fontSize: fontSize.normal, color: textColor.onPaper } as const;

/**
 * Titles start at 372, which leaves them 80 before the value. line('labID', 'ID：', 272) makes
 * labIDName at x 372 and labID at x 452; the rows that follow are 42 apart.
 */
const valueX = 452;

/** A line of the card: what it is, and the value. */
const line = <const N extends string>(name: N, title: string, y: number) => ({
  ...each([`${name}Name`], () => label({ ...soft, x: 372, y, text: title })),
  ...each([name], () => label({ ...strong, x: valueX, y })),
});

/**
 * choice derives the arrow from this width: for x 126 it stands at 126 + 176 - 24 = 278. Its y of
 * 712 is the field's middle, 688 + 48 / 2, and doesn't follow a change of height by itself. The
 * second field starts at 326, 24 after the first one ends at 302.
 */
const field = { width: 176, height: 48 } as const;

/** The field that shows what was chosen from a list. */
const choice = <const L extends string, const A extends string>(text: L, arrow: A, x: number) => ({
  ...each([`${text}Field`], () => image({ ...skins.inputPaper, ...field, x, y: 688 })),
  ...each([text], () => label({ ...strong, x: x + 14, y: 700 })),
  ...each([arrow], () =>
    roundButton('arrow_down.png', { x: x + field.width - 24, y: 712, width: 44, height: 44 }),
  ),
});

/**
 * As wide as the list, which lies 10 inside its box on each side: 226 - 20 = 206. Four options of
 * 44 fit whole into the height of 212, and the fifth shows in part. The box around them ends at
 * 452 + 232 = 684, 4 above the field it belongs to.
 */
const option = box(
  { width: 206, height: 44, input: 'on' },
  {
    selectBox: image({ ...skins.attribute, width: 206, height: 44 }),
    labItem: label({ ...strong, x: 14, y: 10 }),
  },
);

/** The list unfolds upwards, over the card. */
const options = <const N extends string>(name: N, x: number) =>
  box(
    { x, y: 452, width: 226, height: 232, visible: false, input: 'on' },
    {
      ...each([`${name}Ground`], () => image({ ...skins.row, width: 226, height: 232 })),
      ...each([name], () =>
        list({ x: 10, y: 10, width: 206, height: 212, selectEnable: true, cell: option }),
      ),
    },
  );

/** The player's own card, with the settings. */
export class gerenxinxiUI extends view(
  'gerenxinxi',
  {
    ...windowFrame('个人信息', size.width, size.height),
    imgSheet: image({ ...skins.paper, x: 32, y: 76, width: 626, height: 520 }),
    imgStand: image({ skin: 'ui/pk/img_stand.png', x: 60, y: 452 }),
    boxModel: box({ x: 190, y: 500 }),
    imgIcon: custom('RoundImg', { x: 366, y: 104, width: 92, height: 92, input: 'on' }),
    imgPortBorder: image({ x: 356, y: 94, width: 112, height: 112 }),
    imgTipHead: redDot({ x: 460, y: 108 }),
    btnChange: smallButton('更 换', 'yellow', { x: 560, y: 150 }),
    labName: label({
      x: 372,
      y: 226,
      width: 210,
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    btnRename: roundButton('', { skin: 'ui/pk/btn_gaiming.png', x: 614, y: 232 }),
    ...line('labID', 'ID：', 272),
    btnCopy: smallButton('复制', 'green', { x: 604, y: 290, width: 76, height: 40, labelSize: 18 }),
    ...line('labLev', '等级', 314),
    ...line('labVIPLev', 'VIP', 356),
    ...line('labGuild', '家族', 398),
    ...line('labArenaRank', '竞技', 440),
    ...line('labWin', '切磋', 482),
    labLose: label({ ...strong, x: 530, y: 482 }),
    ...line('labSrv', '区服', 524),
    labSound: label({ ...soft, x: 48, y: 628, text: '声音' }),
    checkEffect: checkBox({
      skin: 'ui/baseUI/check.png',
      width: 38,
      height: 38,
      x: 130,
      y: 620,
      label: '音效',
      labelSize: fontSize.normal,
      labelColor: textColor.onPaper,
    }),
    checkMusic: checkBox({
      skin: 'ui/baseUI/check.png',
      width: 38,
      height: 38,
      x: 290,
      y: 620,
      label: '音乐',
      labelSize: fontSize.normal,
      labelColor: textColor.onPaper,
    }),
    labArea: label({ ...soft, x: 48, y: 700, text: '区域' }),
    ...choice('labProvince', 'btnArrow1', 126),
    ...choice('labCity', 'btnArrow2', 326),
    boxProvince: options('listProvince', 126),
    boxCity: options('listCity', 326),
    btnSet: pushButton('切换帐号', 'red', { x: size.width / 2, y: 846 }),
  },
  inMiddle(size.width, size.height),
) {}
