/*
 * Lays out a relic's tip as a set of sections: head, skill text, basic attributes, team attributes
 * and a thin box for refining. The sections carry heights but no y, so their order down the tip is
 * not fixed by numbers here. Ground, plate, attribute list and close parts come from the shared
 * tip kit.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import {
  tipAttributes,
  tipClose,
  tipGround,
  tipMargin,
  tipPlate,
  tipView,
  tipWidth,
} from '../kit/tipParts';

/**
 * What is left between the two side margins; the skill text and the milestone rows both use it.
 */
const room = tipWidth - 2 * tipMargin;

/**
 * Has no y, so it stays at the top of its section; what follows in that section starts at y 34.
 */
const title = (text: string) =>
  label({ x: tipMargin, text, fontSize: fontSize.normal, color: textColor.onPaperTitle });

/**
 * The condition stands on the left and its attributes in a nested list from x 190. Three rows fit
 * the team section: 34 + 3 * 40 + 2 * 4 = 162 of 166.
 */
const milestone = custom(
  'MilestoneCell',
  { width: room, height: 40 },
  {
    imgRow: image({ ...skins.attribute, width: room, height: 38 }),
    desc: label({ x: 12, y: 8, fontSize: 20, color: textColor.onPaper }),
    attrs: list({
      x: 190,
      width: 270,
      columns: 1,
      cell: custom(
        'AttrCell',
        { width: 270, height: 38 },
        {
          labName: label({ y: 8, fontSize: 20, color: textColor.onPaperSoft }),
          labAttr: label({ x: 130, y: 8, fontSize: 20, color: textColor.good }),
        },
      ),
    }),
  },
);

/** What a relic can do. */
export class shenqitipsUI extends view(
  'shenqitips',
  {
    backGround: tipGround(),
    boxInfo: box(
      { width: tipWidth, height: 176 },
      {
        imgHead: tipPlate(),
        imgIcon: custom('EditorImg', { x: 42, y: 38, width: 96, height: 96 }),
        labName: label({ x: 164, y: 46, fontSize: fontSize.large, color: textColor.onLacquer }),
        labLev: label({ x: 164, y: 92, color: textColor.onLacquerSoft }),
      },
    ),
    boxSkill: box(
      { width: tipWidth, height: 90 },
      { htmlDesc: rich({ x: tipMargin, width: room }) },
    ),
    boxBaseAttr: box(
      { width: tipWidth, height: 86 },
      { labBase: title('基础属性'), boxAttrs: box({ y: 34 }, { listAttr: tipAttributes() }) },
    ),
    boxSpAttr: box(
      { width: tipWidth, height: 166 },
      {
        labTeam: title('全队属性'),
        listSpAttr: list({
          x: tipMargin,
          y: 34,
          width: room,
          columns: 1,
          spaceY: 4,
          cell: milestone,
        }),
      },
    ),
    boxRefineEff: box({ width: tipWidth, height: 10 }),
    ...tipClose(),
  },
  tipView,
) {}
