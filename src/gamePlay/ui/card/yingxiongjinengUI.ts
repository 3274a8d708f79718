/*
 * Builds the skill page of a hero: two equal slots on a row ground, two red dots and two buttons
 * below. The dots are parts of the page, not of the slots, so they must be moved by hand with
 * them: each lies 166 right of and 12 below its slot's corner. Their numbers start at 0, so
 * imgTipSkill0 goes with boxSkill1.
 */
import { custom, image, label, type Props, view } from '#engine';
import type { CardSkillBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/skill/CardSkillBox';
import { pushButton, redDot, roundButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { pageHeight, pageWidth } from './heroPages';

/**
 * The given place is spread last, so it can replace the defaults as well as add x. Icon, lock and
 * plus sign share the middle of the slot, so which of them is seen is a matter of state. With a
 * width of 200, x 130 and 420 put the pair evenly around 375.
 */
const slot = (place: Props<CardSkillBox>) =>
  custom(
    'CardSkillBox',
    { y: 110, width: 200, height: 190, input: 'on', ...place },
    {
      imgSlot: image({ skin: 'ui/yingxiong/skill_slot.png', x: 25 }),
      ctn: custom('EditorImg', { x: 51, y: 26, width: 98, height: 98 }),
      imgLock: image({ skin: 'ui/baseUI/img_lock.png', x: 78, y: 48 }),
      add: image({ skin: 'ui/baseUI/btn_add.png', x: 78, y: 53, width: 44, height: 44 }),
      labTip: label({
        y: 160,
        width: 200,
        align: 'center',
        fontSize: fontSize.normal,
        color: textColor.onPaper,
      }),
    },
  );

/** The unique skills of a hero, a page of its screen. */
export class yingxiongjinengUI extends view(
  'yingxiongjineng',
  {
    imgGround: image({ ...skins.row, x: 24, y: 24, width: 702, height: 330 }),
    labHint: label({
      centerX: 0,
      y: 46,
      text: '领悟绝学，英雄在战斗中会更强',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    btnIntro: roundButton('btn_help.png', { x: 690, y: 60 }),
    boxSkill1: slot({ x: 130 }),
    boxSkill2: slot({ x: 420 }),
    imgTipSkill0: redDot({ x: 296, y: 122 }),
    imgTipSkill1: redDot({ x: 586, y: 122 }),
    btnPreview: pushButton('技能预览', 'blue', { x: 240, y: 422 }),
    btnShop: pushButton('绝学商店', 'green', { x: 510, y: 422 }),
  },
  { width: pageWidth, height: pageHeight },
) {}
