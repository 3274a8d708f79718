import { box, image, label, rich } from '#engine';
import { pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

export const potionWidth = 660;

/** The frame of a potion's window: what it does, and the buttons at the foot. */
export const potionFrame = (title: string, action: string, height: number) => ({
  imgFrame: image({ ...skins.dialog, width: potionWidth, height }),
  imgTitle: titleBar(title),
  imgPaper: image({ ...skins.paper, x: 32, y: 72, width: 596, height: 170 }),
  imgCtn: box({ x: 52, y: 104, width: 106, height: 106 }),
  labName: label({ x: 180, y: 86, fontSize: fontSize.large, color: textColor.onPaperTitle }),
  labDesc: rich({ x: 180, y: 122, width: 430, style: { fontSize: 20, leading: 8 } }),
  btnCancel: pushButton('取 消', 'blue', { x: 200, y: height - 62 }),
  btnConfirm: pushButton(action, 'orange', { x: 460, y: height - 62 }),
});
