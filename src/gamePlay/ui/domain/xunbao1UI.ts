/*
 * Lays out a window with two sections, what has been earned so far and what comes in each minute,
 * above one claim button.
 */
import { box, image, label, view } from '#engine';
import { claimButton, inMiddle, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';
import { earnings, hoard, timePlate } from './domainParts';

/**
 * Sizes the box, its frame and the centring alike, so change it here only; the inset's margins of
 * 36 are counted from these 680.
 */
const size = { width: 680, height: 500 } as const;

/**
 * Both headings share x 46, so they line up.
 */
const heading = (text: string, y: number) =>
  label({ x: 46, y, text, color: textColor.onPaperTitle });

/** What the own territory has earned. */
export class xunbao1UI extends view(
  'xunbao1',
  {
    boxWindow: box(size, {
      imgFrame: image({ ...skins.window, ...size }),
      imgTitleBar: titleBar('领地宝藏'),
      labEarned: heading('累计收益', 80),
      imgTime: timePlate({ x: 424, y: 70 }),
      imgEarned: image({ ...skins.inset, x: 36, y: 116, width: 608, height: 134 }),
      listRwd: hoard({ x: 48, y: 130, width: 584 }),
      labRate: heading('每分钟收益', 274),
      listItem: earnings({ x: 46, y: 312, width: 590 }, 190),
      btnGetRwd: claimButton({ x: size.width / 2, y: 414 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
