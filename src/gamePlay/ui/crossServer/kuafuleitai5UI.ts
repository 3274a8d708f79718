/*
 * Shows the first three places as a podium, each built by `best` with a figure, a medal, a name, a
 * thumbs-up button and a count. Second place stands on the left, third on the right, and first
 * between them and 30 higher. The boxes are named after the place and not after their order from
 * left to right, so code that fills them should go by the name.
 */
import { box, custom, image, label, view } from '#engine';
import { closeButton, inMiddle, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { centred, path } from './ringParts';

const size = { width: 720, height: 620 } as const;
/**
 * Three boxes fit the 720 with margins of 24 and gaps of 12: 24 to 240, 252 to 468 and 480 to 696.
 * The figure's zero point lies at half of this, 108, which is also the middle of the shadow: 38 +
 * 140 / 2.
 */
const width = 216;

/** One of the three; the figure stands on the zero point of its box. */
const best = (x: number, y: number, medal: string) =>
  custom(
    'ThumbBox',
    { x, y, width, height: 440 },
    {
      imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 38, y: 248, width: 140, height: 32 }),
      model: box({ x: width / 2, y: 266, width: 0, height: 0, scaleX: 0.8, scaleY: 0.8 }),
      imgMedal: image({ skin: `ui/baseUI/${medal}`, x: 0, y: 222, width: 60, height: 60 }),
      imgName: image({ ...skins.strip, y: 290, width, height: 38 }),
      name: label({ ...centred(0, 299, width), fontSize: fontSize.small, ...outlined }),
      chlg: custom('ScaleButton', {
        skin: path('btn_thumb.png'),
        x: width / 2,
        y: 380,
        width: 84,
        height: 84,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
      num: label({
        ...centred(0, 420, width),
        fontSize: fontSize.normal,
        color: textColor.onPaper,
      }),
    },
  );

/** The three best of the ring, to give them a thumbs-up. */
export class kuafuleitai5UI extends view(
  'kuafuleitai5',
  {
    imgFrame: image({ ...skins.dialog, ...size }),
    imgTitle: titleBar('擂台三甲'),
    btnClose: closeButton(size.width),
    box2: best(24, 106, 'mark_2nd.png'),
    box3: best(480, 106, 'mark_3rd.png'),
    box1: best(252, 76, 'mark_1st.png'),
    labNote: label({
      centerX: 0,
      y: 566,
      text: '为前三名点赞，可得声望',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
  },
  inMiddle(size.width, size.height),
) {}
