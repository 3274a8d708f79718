/*
 * Lays out the relic screen: the relic with its arrows and side buttons above, a row of medals in
 * the middle, and a panel below. The panel has two contents in the same area: progress bar and
 * tasks for a relic still to be woken, or boxAttr for its attributes and upgrades. Neither carries
 * a visible flag here, so the controlling code must pick one, and within boxAttr choose between
 * boxUnOper and boxOper. The skill milestones come last in the window, so they lie over the panel
 * and need to be hidden while not wanted.
 */
import { bar, box, custom, image, label, list, rich, view } from '#engine';
import { pageGround, redDot, roundButton, tabButton, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { attributes, namedButton, page, path, roundKnob, task, taskParts } from './relicParts';

/**
 * Five medals fill the row exactly: 5 * 112 + 4 * 10 = 600. The selection frame comes before the
 * relic picture, so the picture, inset by 4 on each side, is drawn over it and only the rim of the
 * frame stays free.
 */
const medal = custom(
  'RelicMedal',
  { width: 112, height: 112 },
  {
    selectBox: image({ ...skins.selected, width: 112, height: 112 }),
    relic: custom('EditorImg', { x: 4, y: 4, width: 104, height: 104 }),
  },
);

/**
 * Three cells fit the list: 3 * 196 + 2 * 9 = 606 of 608. The text wraps at 172, which keeps it
 * inside the row picture, but nothing limits its height, so a long text can run out of the 108
 * high background.
 */
const milestone = custom(
  'MilestoneCell',
  { width: 196, height: 110 },
  {
    imgRow: image({ ...skins.row, width: 196, height: 108 }),
    desc: label({
      x: 14,
      y: 14,
      width: 172,
      wordWrap: true,
      leading: 4,
      fontSize: 20,
      color: textColor.onPaper,
    }),
  },
);

/**
 * Height kept free for the tabs above the upgrade pages. The three page boxes start here and have
 * the size of page, the same size the level, skill and refining views use, so a view fits its box
 * without scaling. They lie on one another, so only one should be visible at a time. The paper
 * starts 4 higher, at 54, to reach up to the tabs, and boxAttr adds this value to the page height:
 * 318 + 58 = 376.
 */
const pageTop = 58;

/** The relic on its altar, and below it what wakes it or makes it stronger. */
export class shenqiUI extends view(
  'shenqi',
  {
    imgAdptBg: pageGround('bg_shenqi.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1070, centerY: -8, passThrough: true },
      {
        boxRelic: custom(
          'RelicGrid',
          { x: 375, y: 190, width: 0, height: 0, input: 'off' },
          { eff: box({ width: 0, height: 0, scaleX: 1.25, scaleY: 1.25 }) },
        ),
        boxEff: box({ x: 375, y: 250, width: 0, height: 0, input: 'off' }),
        imgName: image(
          { skin: path('name_plate.png'), centerX: 0, y: 318 },
          {
            imgIcon: custom('EditorImg', { x: 30, y: 12, width: 68, height: 68 }),
            labName: label({ x: 108, y: 17, fontSize: fontSize.large, ...outlined }),
            labLev: label({ x: 108, y: 51, fontSize: fontSize.small, color: textColor.gold }),
          },
        ),
        btnTip: roundButton('btn_help.png', { x: 54, y: 50 }),
        btnClose: roundButton('btn_close.png', { x: 704, y: 50 }),
        btnPrev: roundKnob('btn_left.png', 196, 190),
        btnNext: roundKnob('btn_right.png', 554, 190),
        btnList: namedButton('btn_list.png', '神器录', 64, 160),
        btnRedo: namedButton('btn_redo.png', '重 铸', 64, 290),
        btnChlg: namedButton('btn_format.png', '布 阵', 686, 160),
        btnEmblem: namedButton('btn_emblem.png', '圣 印', 686, 290),
        btnFashion: namedButton('btn_list.png', '皮 肤', 64, 420),
        listRelic: list({
          x: 75,
          y: 414,
          width: 600,
          height: 112,
          columns: 5,
          spaceX: 10,
          cell: medal,
        }),
        imgPanel: image({ ...skins.window, y: 532, width: 750, height: 538, input: 'on' }),
        imgSkill: custom('EditorImg', { x: 44, y: 566, width: 78, height: 78 }),
        labSkill: label({
          x: 136,
          y: 564,
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        htmlSkill: rich({ x: 136, y: 598, width: 510, height: 60 }),
        btnSkill: roundKnob('btn_fold.png', 682, 600),
        imgVal: image(
          { ...skins.barBack, x: 44, y: 668, width: 662, height: 30 },
          {
            barVal: bar({ ...skins.barGold, x: 4, y: 4, width: 654, height: 22 }),
            labVal: label({ ...outlined, centerX: 0, centerY: 0, fontSize: fontSize.small }),
          },
        ),
        boxTask: box(
          { x: 32, y: 712, width: page.width, height: 290 },
          {
            listTask: list({
              x: 3,
              width: 684,
              height: 272,
              columns: 2,
              spaceX: 8,
              spaceY: 8,
              cell: custom('RelicTaskBox', task, taskParts()),
            }),
          },
        ),
        boxAttr: box(
          { x: 30, y: 664, width: page.width, height: page.height + pageTop, passThrough: true },
          {
            boxUnOper: box(
              { y: 60, width: page.width, height: 200 },
              { listAttr: attributes(14, 0, 662) },
            ),
            boxOper: box(
              { width: page.width, height: page.height + pageTop, passThrough: true },
              {
                tabRelicOper: custom(
                  'TabNav',
                  { x: 8 },
                  {
                    btnTabLev: tabButton({ label: '强 化' }),
                    btnTabSkill: tabButton({ x: 134, label: '技 能' }),
                    btnTabRefine: tabButton({ x: 268, label: '精 炼' }),
                  },
                ),
                imgTipLev: redDot({ x: 130, y: 8 }),
                imgTipSkill: redDot({ x: 264, y: 8 }),
                imgTipRefine: redDot({ x: 398, y: 8 }),
                imgPage: image({
                  ...skins.paper,
                  y: pageTop - 4,
                  width: page.width,
                  height: page.height,
                }),
                boxLev: box({ y: pageTop, ...page, passThrough: true }),
                boxSkill: box({ y: pageTop, ...page, passThrough: true }),
                boxRefine: box({ y: pageTop, ...page, passThrough: true }),
              },
            ),
          },
        ),
        imgSkillDesc: image(
          { ...skins.dark, x: 54, y: 652, width: 642, height: 146, input: 'on' },
          {
            listSkillDesc: list({
              x: 18,
              y: 18,
              width: 608,
              height: 110,
              columns: 3,
              spaceX: 9,
              cell: milestone,
            }),
          },
        ),
      },
    ),
  },
  wholeScreen,
) {}
