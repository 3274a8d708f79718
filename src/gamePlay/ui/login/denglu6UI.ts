/*
 * Shows two contact numbers, each with a button beside it, in a panel whose size and position
 * equal those of denglu3UI, so that it covers that one exactly.
 */
import { image, label, view } from '#engine';
import { pushButton, roundButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Has no text in the layout; the number must be set before the panel is of use.
 */
const contact = (y: number) =>
  label({ x: 190, y, fontSize: fontSize.large, color: textColor.onPaper });

/**
 * Stands 16 lower than the y of its number (142 and 158, 202 and 218), so move the two together.
 */
const copy = (y: number) => roundButton('sbtn_fuzhi.png', { x: 464, y });

/** Where players get help with their passwords. It covers the login panel. */
export class denglu6UI extends view(
  'denglu6',
  {
    imgFrame: image({ ...skins.dialog, width: 590, height: 390 }),
    imgTitleBar: titleBar('忘记密码'),
    labHeading: label({
      centerX: 0,
      y: 78,
      text: '请添加官方客服QQ群',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    labGroup: label({ x: 75, y: 146, text: '官方QQ群', color: textColor.onPaperSoft }),
    labQQ1: contact(142),
    btnCopy1: copy(158),
    labQQ2: contact(202),
    btnCopy2: copy(218),
    btnConfirm: pushButton('确 定', 'orange', { x: 295, y: 312, labelSize: 26 }),
  },
  { width: 590, height: 390, centerX: 0, centerY: 200 },
) {}
