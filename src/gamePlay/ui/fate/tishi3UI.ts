/*
 * Lays out a small dialog that asks for a confirmation, with a description, a price with its icon,
 * and the number of times left today.
 */
import { custom, image, label, view } from '#engine';
import { cancelButton, closeButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * The two buttons stand 116 to either side of the middle: 164 and 396 around 280. Move them
 * together if the width changes.
 */
const size = { width: 560, height: 380 } as const;

/** Calls a better diviner. */
export class tishi3UI extends view(
  'tishi3',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('开 运'),
    labDesc: label({ y: 96, width: size.width, align: 'center', color: textColor.onPaper }),
    imgPrice: custom('EditorImg', { x: 218, y: 146, width: 40, height: 40 }),
    labPrice: label({ x: 268, y: 154, color: textColor.onPaper }),
    labLeft: label({ x: 176, y: 212, text: '今日剩余次数', color: textColor.onPaperSoft }),
    labCnt: label({ x: 324, y: 212 }),
    btnCancle: cancelButton({ x: 164, y: 304 }),
    btnConfirm: pushButton('确 定', 'green', { x: 396, y: 304 }),
    btnClose: closeButton(size.width),
  },
  inMiddle(size.width, size.height),
) {}
