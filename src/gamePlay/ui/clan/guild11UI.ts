/*
 * Offers a wrapped text field of at most 200 characters, a label below it for the count, and
 * buttons to cancel or publish.
 */
import { label, view } from '#engine';
import { cancelButton, inMiddle, pushButton, textField, windowFrame } from '../kit/frames';
import { soft } from './clanParts';

/**
 * The field leaves 40 on both sides. The buttons at 210 and 450 are each 120 from the middle, 330.
 */
const size = { width: 660, height: 560 } as const;

/** Writes the clan's notice. */
export class guild11UI extends view(
  'guild11',
  {
    ...windowFrame('家族公告', size.width, size.height),
    inputMsg: textField({
      x: 40,
      y: 84,
      width: 580,
      height: 320,
      padding: '16,18,16,18',
      wordWrap: true,
      maxChars: 200,
      prompt: '写给家族里的每一个人',
    }),
    labNum: label({ ...soft, x: 420, y: 416, width: 196, align: 'right' }),
    btnCancel: cancelButton({ x: 210, y: 488 }),
    btnEnter: pushButton('发 布', 'orange', { x: 450, y: 488 }),
  },
  inMiddle(size.width, size.height),
) {}
