/*
 * Declares the layout of a hero tip as one tree of parts and holds no behaviour. Three bands stack
 * down the tip: the head from y 0 to 176, the attributes from 180 and the skills from 300 to 430.
 * Each band places its children from its own corner, so moving a band takes its content along.
 * Apart from the caption 战力, the labels here are declared without text.
 */
import { box, custom, label, list, view } from '#engine';
import { skillCell } from '../kit/heroParts';
import { fontSize, outlined, textColor } from '../kit/theme';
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
 * Spread first in each label, so a key written after it wins over the same key here.
 */
const light = { fontSize: fontSize.normal, ...outlined } as const;

/** A hero that could come of a star. */
export class yingxiongshendian3UI extends view(
  'yingxiongshendian3',
  {
    backGround: tipGround(),
    boxHead: box(
      { width: tipWidth, height: 176 },
      {
        imgHead: tipPlate(),
        boxCard: custom(
          'FlatCardGrid',
          { x: 38, y: 34, width: 106, height: 106 },
          {
            ctn: custom('EditorImg', { width: 106, height: 106, baseUI: true }),
            icon: custom('EditorImg', { x: 7, y: 3, width: 92, height: 92 }),
          },
        ),
        labName: label({ x: 164, y: 38, fontSize: fontSize.large, color: textColor.onLacquer }),
        labType: label({ ...light, x: 164, y: 76 }),
        labGrade: label({ ...light, x: 250, y: 76 }),
        labPower: label({ ...light, x: 164, y: 112, text: '战力' }),
        labCP: label({ ...light, x: 220, y: 112 }),
      },
    ),
    boxAttr: box({ y: 180, width: tipWidth }, { listAttr: tipAttributes() }),
    boxSkills: box(
      { y: 300, width: tipWidth, height: 130 },
      { listSkill: list({ x: tipMargin, y: 14, horizontal: true, cell: skillCell() }) },
    ),
    ...tipClose(),
  },
  tipView,
) {}
