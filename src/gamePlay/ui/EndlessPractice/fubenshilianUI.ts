/*
 * Lays out the endless trial screen and holds no logic: the class body is empty, and what it has
 * comes from the base class that view returns. A ground with input on fills the screen, under the
 * head bar, the title and two round buttons. The middle box carries the stage with a role on it, a
 * short ranking on the left, the player's own figures on the right, and the entry buttons below.
 * Positions inside boxMiddle count from its own corner, so moving that box moves its contents
 * together.
 */
import { box, custom, image, label, list, view } from '#engine';
import { pushButton, redDot, roundButton, titleBar, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * path('stage.png') gives 'ui/fuben/stage.png'. The ground picture lies in another folder and so
 * spells out its full path.
 */
const path = (name: string) => `ui/fuben/${name}`;

/**
 * Spread before position and text, so a label can still override it. The three captions with a
 * value beside them sit 2 lower than that larger text, as with labOwn at 462 and labRank at 460.
 */
const soft = { fontSize: fontSize.normal, color: textColor.onLacquerSoft } as const;

/**
 * Three rows of 58 with two gaps of 6 take 186 of the 190 that listRank is high, so a row taller
 * than 59 cuts off the third. The name ends at 64 + 176 = 240, where the floor column begins.
 */
const top = custom(
  'EndlessTopCell',
  { width: 330, height: 58 },
  {
    imgRank: image({ x: 4, y: 4, width: 48, height: 48 }),
    labName: label({ x: 64, y: 16, width: 176, ...outlined }),
    labFloor: label({ x: 240, y: 16, width: 84, align: 'right', color: textColor.onLacquerSoft }),
  },
);

/** The endless trial. */
export class fubenshilianUI extends view(
  'fubenshilian',
  {
    imgAdptBg: box(
      { ...wholeScreen, input: 'on' },
      { imgGround: image({ skin: 'ui/trials/bg_endless.jpg', centerX: 0, centerY: 0 }) },
    ),
    headBar: headBar(),
    boxTitle: box({ y: 136, width: 750, height: 72 }, { imgTitle: titleBar('无尽试炼') }),
    btnIntro: roundButton('btn_help.png', { x: 60, y: 158 }),
    btnClose: roundButton('btn_close.png', { x: 690, y: 158 }),
    boxMiddle: box(
      { width: 750, height: 920, centerY: 34 },
      {
        imgStage: image({ skin: path('stage.png'), x: 175, y: 300, width: 400, height: 120 }),
        box0: custom(
          'RankRoleBox',
          { x: 275, y: 20, width: 200, height: 380, input: 'on' },
          {
            model: box({ x: 100, y: 330, width: 0, height: 0 }),
            imgName: image({ ...skins.strip, y: 350, width: 200, height: 40 }),
            name: label({ y: 360, width: 200, align: 'center', ...outlined }),
          },
        ),
        imgRecords: image({ ...skins.dark, x: 20, y: 440, width: 352, height: 236 }),
        listRank: list({ x: 32, y: 456, width: 330, height: 190, spaceY: 6, cell: top }),
        imgOwn: image({ ...skins.dark, x: 380, y: 440, width: 350, height: 236 }),
        labOwn: label({ ...soft, x: 404, y: 462, text: '我的排名' }),
        labRank: label({ x: 530, y: 460, width: 176, align: 'right', fontSize: fontSize.large }),
        labTop: label({ ...soft, x: 404, y: 510, text: '个人记录' }),
        labTopFloor: label({
          x: 530,
          y: 508,
          width: 176,
          align: 'right',
          fontSize: fontSize.large,
          color: textColor.onLacquer,
        }),
        labToday: label({ ...soft, x: 404, y: 558, text: '今日最高' }),
        labTodayTopFloor: label({
          x: 530,
          y: 556,
          width: 176,
          align: 'right',
          fontSize: fontSize.large,
        }),
        labTodayFloor: label({ ...soft, x: 404, y: 614 }),
        btnRank: image({ skin: path('btnRank.png'), x: 84, y: 708, input: 'on' }),
        btnRwd: image({ skin: path('btnRwd.png'), x: 204, y: 708, input: 'on' }),
        btnSupport: image({ skin: path('btnSupport.png'), x: 324, y: 708, input: 'on' }),
        imgTipRwd: redDot({ x: 288, y: 722 }),
        imgTipFriend: redDot({ x: 408, y: 722 }),
        btnCha: pushButton('开始挑战', 'orange', { x: 580, y: 764, width: 230, height: 80 }),
        imgTipFight: redDot({ x: 688, y: 734 }),
        labStartFloor: label({ ...outlined, x: 465, y: 812, width: 230, align: 'center' }),
      },
    ),
  },
  wholeScreen,
) {}
