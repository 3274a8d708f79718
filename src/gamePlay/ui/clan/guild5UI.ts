/*
 * Sets three conditions, approval, level and power, each through a chooser with arrows, and offers
 * buttons to advertise and to save.
 */
import { image, label, view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { chooser, soft } from './clanParts';

/**
 * The three lines are 86 apart, and each caption lies 16 below the top of its chooser, which
 * centres it on a field of 56.
 */
const size = { width: 620, height: 500 } as const;

/** Who can join the clan. */
export class guild5UI extends view(
  'guild5',
  {
    ...windowFrame('入族条件', size.width, size.height),
    imgSheet: image({ ...skins.paper, x: 32, y: 80, width: 556, height: 290 }),
    labVerify: label({ ...soft, x: 70, y: 126, text: '审批' }),
    boxVerify: chooser({ x: 190, y: 110 }),
    labLevel: label({ ...soft, x: 70, y: 212, text: '等级' }),
    boxLevel: chooser({ x: 190, y: 196 }),
    labCP: label({ ...soft, x: 70, y: 298, text: '战力' }),
    boxCP: chooser({ x: 190, y: 282 }),
    btnRecruit: pushButton('招募广告', 'blue', { x: 190, y: 426 }),
    btnConfirm: pushButton('保 存', 'orange', { x: 430, y: 426 }),
  },
  inMiddle(size.width, size.height),
) {}
