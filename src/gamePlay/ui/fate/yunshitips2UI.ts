import { box, image, label, rich, view } from '#engine';
import { power } from '../kit/heroParts';
import { fontSize, textColor } from '../kit/theme';
import { tipAttributes, tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/** What the fortunes of a hero give together. */
export class yunshitips2UI extends view(
  'yunshitips2',
  {
    backGround: tipGround(),
    boxTitle: box(
      { width: tipWidth, height: 136 },
      {
        labTitle: label({
          y: 34,
          width: tipWidth,
          align: 'center',
          text: '运势总属性',
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        boxCP: power({ x: (tipWidth - 250) / 2, y: 76 }),
      },
    ),
    boxAttr: box({ y: 140, width: tipWidth }, { listAttr: tipAttributes() }),
    boxSkill: box(
      { y: 260, width: tipWidth },
      { htmlSkill: rich({ x: tipMargin, y: 14, width: tipWidth - 2 * tipMargin }) },
    ),
    boxNothing: box(
      { y: 360, width: tipWidth, height: 200 },
      { imgNothing: image({ skin: 'ui/baseUI/img_null.png', x: (tipWidth - 220) / 2 }) },
    ),
    ...tipClose(),
  },
  tipView,
) {}
