/*
 * Lays out a tip that stacks the item head, a line with score and level, the attributes, the
 * special effects and a row of buttons. The button row holds two boxes of equal size and place:
 * one set for a jewel that is worn, the other for one that is not. Their buttons cover each other,
 * so one box has to be hidden while the other shows.
 */
import { box, custom, label, list, rich, view } from '#engine';
import { pushButton } from '../kit/frames';
import { attrList } from '../kit/runeParts';
import { fontSize, textColor } from '../kit/theme';
import { itemInfo, tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/**
 * Width between the tip margins, used for both lists and for the rich text inside an effect cell,
 * so that long text wraps at the list's edge.
 */
const listWidth = tipWidth - 2 * tipMargin;

/**
 * Heading of a block, placed relative to the box it stands in. The values beside it, at x 136 and
 * 146, use the same y of 6 and so share its line.
 */
const title = (text: string) => label({ x: tipMargin, y: 6, text, color: textColor.onPaperTitle });

/**
 * Puts a button into one of three slots: index 0, 1 and 2 give x 110, 280 and 450. Steps of 170
 * with a width of 150 leave 20 between neighbours. Both button boxes use the same slots, and their
 * last buttons need different names because each name is a key for the code that uses the view.
 */
const button = (text: string, color: 'blue' | 'orange' | 'green', index: number) =>
  pushButton(text, color, { x: 110 + index * 170, y: 46, width: 150 });

/** The tip of a jewel. */
export class yibaotipsUI extends view(
  'yibaotips',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    boxRank: box(
      { y: 210, width: tipWidth, height: 34 },
      {
        labRank: label({ x: tipMargin, y: 4, text: '评分', color: textColor.onPaperTitle }),
        labCP: label({ x: tipMargin + 56, y: 2, fontSize: fontSize.large, color: textColor.good }),
        labIntensName: label({ x: 360, y: 4, text: '强化', color: textColor.onPaperTitle }),
        labIntens: label({ x: 416, y: 2, fontSize: fontSize.large, color: textColor.good }),
      },
    ),
    boxBaseAttr: box(
      { y: 250, width: tipWidth },
      {
        labAttrTitle: title('异宝属性'),
        labAddAttr: label({ x: 136, y: 6, color: textColor.bad }),
        listBaseAttr: attrList(tipMargin, 38, listWidth),
      },
    ),
    boxEff: box(
      { y: 360, width: tipWidth },
      {
        labEffTitle: title('专属效果'),
        labEff: label({ x: 146, y: 6, color: textColor.good }),
        listEff: list({
          x: tipMargin,
          y: 38,
          width: listWidth,
          cell: custom(
            'HTMLBox',
            { width: listWidth, height: 34 },
            { desc: rich({ width: listWidth }) },
          ),
        }),
      },
    ),
    boxBtn: box(
      { y: 460, width: tipWidth, height: 90 },
      {
        boxUse1: box(
          { width: tipWidth, height: 90, passThrough: true },
          {
            btnOff: button('脱 下', 'blue', 0),
            btnChange: button('更 换', 'green', 1),
            btnIntens: button('强 化', 'orange', 2),
          },
        ),
        boxUse2: box(
          { width: tipWidth, height: 90, passThrough: true },
          {
            btnResolve: button('分 解', 'blue', 0),
            btnOn: button('佩 戴', 'green', 1),
            btnIntens2: button('强 化', 'orange', 2),
          },
        ),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
