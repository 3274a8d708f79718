/*
 * Builds the parts shared by the potion windows as a plain object to be spread into a view. The
 * caller gives title, action and height; the buttons hang 62 above the bottom, so they follow the
 * height.
 */
import { box, image, label, rich } from '#engine';
import { cancelButton, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Callers centre their window with this same width. The paper fills it with margins of 32: 32 +
 * 656 + 32.
 */
export const potionWidth = 720;

/** The frame of a potion's window: what it does, and the buttons at the foot. */
export const potionFrame = (title: string, action: string, height: number) => ({
  imgFrame: image({ ...skins.dialog, width: potionWidth, height }),
  imgTitle: titleBar(title),
  imgPaper: image({ ...skins.paper, x: 32, y: 72, width: 656, height: 194 }),
  imgCtn: box({ x: 52, y: 116, width: 106, height: 106 }),
  labName: label({ x: 180, y: 86, fontSize: fontSize.large, color: textColor.onPaperTitle }),
  labDesc: rich({ x: 180, y: 122, width: 490, style: { fontSize: 20, leading: 8 } }),
  btnCancel: cancelButton({ x: 230, y: height - 62 }),
  btnConfirm: pushButton(action, 'orange', { x: 490, y: height - 62 }),
});
