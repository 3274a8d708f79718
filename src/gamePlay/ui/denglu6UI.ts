/*
 * Lays out a 590 by 390 panel with a title, a heading and two contact lines, each a label with a
 * copy button beside it. The contact labels get no text here, so they stay empty until they are
 * filled.
 */
import { button, image, label, view } from '#engine';
import { accountButton } from './accountUI';
import { skins } from './skins';
import { fontSize, textColor } from './theme';

/**
 * The two lines stand 60 apart, at 142 and 202.
 */
const contact = (y: number) =>
  label({ x: 190, y, fontSize: fontSize.large, color: textColor.onPaper });

/**
 * Takes a y 5 less than its label's, 137 beside 142, so that the taller button sits level with the
 * text.
 */
const copy = (y: number) =>
  button({ x: 420, y, width: 88, height: 42, skin: 'ui/baseUI/sbtn_fuzhi.png' });

/** Where players get help with their passwords. It covers the login panel. */
export class denglu6UI extends view(
  'denglu6',
  {
    imgFrame: image({ ...skins.dialog, width: 590, height: 390 }),
    imgBar: image({ ...skins.titleBar, centerX: 0, y: -18, width: 360 }),
    labTitle: label({
      centerX: 0,
      y: -4,
      text: '忘记密码',
      fontSize: fontSize.title,
      color: textColor.onLacquer,
    }),
    labHeading: label({
      centerX: 0,
      y: 78,
      text: '请添加官方客服QQ群',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    labGroup: label({ x: 75, y: 146, text: '官方QQ群', color: textColor.onPaperSoft }),
    labQQ1: contact(142),
    btnCopy1: copy(137),
    labQQ2: contact(202),
    btnCopy2: copy(197),
    btnConfirm: accountButton(295, 312, '确 定'),
  },
  { width: 590, height: 390, centerX: 0, centerY: 200 },
) {}
