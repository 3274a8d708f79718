/*
 * Lays out a purchase dialog as three rows of a fixed heading and an empty value, with a rich text
 * below for further words. Goods, price and remaining balance must be filled in before it makes
 * sense to the player.
 */
import { image, label, rich, view } from '#engine';
import { cancelButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

const size = { width: 590, height: 440 } as const;

/**
 * Pass the same y here and to value, or heading and value no longer form one row.
 */
const line = (text: string, y: number) => label({ text, x: 70, y, color: textColor.onPaperSoft });

const value = (y: number) => label({ x: 270, y, color: textColor.onPaperTitle });

/** Asks before something is bought with test money. */
export class chongzhiceshiUI extends view(
  'chongzhiceshi',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('确认购买'),
    labGoodsHead: line('商品', 92),
    labGoodsName: value(92),
    labPriceHead: line('售价', 136),
    labRMB: value(136),
    labRestHead: line('剩余测试储备金', 180),
    labRestRMB: value(180),
    labDesc: rich({ x: 70, y: 238, width: 450 }),
    btnCancel: cancelButton({ x: 170, y: 360 }),
    btnConfirm: pushButton('确 定', 'orange', { x: 420, y: 360 }),
  },
  inMiddle(size.width, size.height),
) {}
