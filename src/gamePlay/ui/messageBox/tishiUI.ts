import { image, panel, rich, view } from '#engine';
import { inMiddle } from '../kit/frames';
import { skins } from '../kit/skins';

/** The help text of a screen. */
export class tishiUI extends view(
  'tishi',
  {
    imgBg: image({ ...skins.paper, width: 600, height: 300 }),
    pIntro: panel({ x: 50, y: 50, width: 500, height: 200 }, { htmlCotent: rich({ width: 500 }) }),
  },
  inMiddle(600, 300),
) {}
