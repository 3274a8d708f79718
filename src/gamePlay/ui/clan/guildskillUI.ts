/*
 * Lays out the clan skills with a tab for each job and two pages in one place: boxNormal with six
 * nodes and their effects, and boxTalent with four talents and the chosen skill. boxTalent starts
 * hidden, and the toggle btnType stands outside both pages, as does btnUP, so these two buttons
 * serve either page. In boxNormal, boxNext and imgFull lie over the same area as alternatives, for
 * a next step and for everything lit. The red dots are not children of the tabs: they repeat the
 * tab bar's x of 36 and its step, so they have to be moved along with it.
 */
import { box, custom, each, image, label, list, rich, tab, view } from '#engine';
import {
  inMiddle,
  pushButton,
  redDot,
  roundButton,
  smallButton,
  tabButton,
  windowFrame,
} from '../kit/frames';
import { attributeCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { soft, strong } from './clanParts';

/**
 * Goes to the frame and the centring. The page ends at 134 + 760 = 894, and the space below it up
 * to 1090 holds btnUP at 956.
 */
const size = { width: 706, height: 1090 } as const;
/**
 * Shared by the paper and both pages. boxNext repeats only its width and height, without x and y,
 * so positions inside it read the same as in boxNormal, and hiding it takes the next values and
 * their cost away together. It needs the height because boxCost is placed from the bottom.
 */
const page = { x: 30, y: 134, width: 646, height: 760 } as const;
const tabStep = 116;

/**
 * The grids below are spaced for this size. Of the six nodes, index 4 lands in column 1 and row 1,
 * at 76 + 182 = 258 and 34 + 158 = 192. The four talents step by 148, so the last spans 480 to
 * 610.
 */
const node = { width: 130, height: 140 } as const;

/** A node or a talent with its icon, and a text below it. */
const sign = (x: number, y: number) =>
  custom(
    'ClanNodeBox',
    { ...node, x, y, input: 'on' },
    {
      imgSlot: image({ ...skins.slot, x: 15, width: 100, height: 100 }),
      icon: custom('EditorImg', { x: 23, y: 8, width: 84, height: 84 }),
      num: label({ ...outlined, y: 106, width: 130, align: 'center', fontSize: fontSize.normal }),
    },
  );

/**
 * As big as the slot picture of a node and without a position, so it has to be moved onto the
 * chosen one. The slot sits 15 in from the node's left edge: for box0 at 76, 34 that is 91, 34.
 * Input is off so that the mark does not take presses meant for the node below.
 */
const chosen = () => image({ ...skins.selected, width: 100, height: 100, input: 'off' });

/** What is paid with a currency, and the way to more of it. */
const cost = <const L extends string, const B extends string>(
  icon: string,
  text: L,
  more: B,
  x: number,
) => ({
  ...each([`${text}Icon`], () =>
    image({ skin: `icon/${icon}.png`, x, y: 6, width: 44, height: 44 }),
  ),
  ...each([text], () => label({ ...strong, x: x + 52, y: 16, width: 170 })),
  ...each([more], () => roundButton('btn_add.png', { x: x + 250, y: 28 })),
});

/**
 * Placed from the bottom so that the cost line sits alike on both pages: 760 - 14 - 56 puts its
 * top at 690, just below the attribute lists of boxNormal, which end at 684. It holds two costs
 * side by side, starting at 0 and 304; the second ends with its button at 554, within the 598.
 */
const costs = { x: 24, bottom: 14, width: 598, height: 56 } as const;
/**
 * Picture names without folder and ending; cost makes 'icon/icon_banggong.png' of the first. Both
 * pages take them from here, so a currency shows the same icon on each.
 */
const [contribution, gold] = ['icon_banggong', '41122'];

/** What members learn for the heroes of each job: nodes one after another, or talents. */
export class guildskillUI extends view(
  'guildskill',
  {
    ...windowFrame('家族技能', size.width, size.height),
    tabJob: tab(
      { x: 36, y: 80 },
      each(['item0', 'item1', 'item2', 'item3'], (index) =>
        tabButton({
          x: index * tabStep,
          width: tabStep - 4,
          height: 54,
          label: ['战 士', '法 师', '坦 克', '辅 助'][index]!,
        }),
      ),
    ),
    ...each(['imgTip0', 'imgTip1', 'imgTip2', 'imgTip3'], (index) =>
      redDot({ x: 36 + (index + 1) * tabStep - 14, y: 88 }),
    ),
    btnType: smallButton('天 赋', 'yellow', { x: 566, y: 106, width: 116, toggle: true }),
    btnTip: roundButton('btn_help.png', { x: 650, y: 106 }),
    imgPage: image({ ...skins.paper, ...page }),
    boxNormal: box(
      { ...page, passThrough: true },
      {
        imgHall: image({ ...skins.dark, x: 10, y: 10, width: 626, height: 400 }),
        ...each(['box0', 'box1', 'box2', 'box3', 'box4', 'box5'], (index) =>
          sign(76 + (index % 3) * 182, 34 + Math.floor(index / 3) * 158),
        ),
        imgSelect: chosen(),
        htmlDesc: rich({ x: 123, y: 364, width: 400, height: 40, style: { align: 'center' } }),
        btnReset1: smallButton('重 置', 'green', { x: 574, y: 374, width: 92 }),
        labNow: label({ ...soft, x: 24, y: 418, text: '当前效果' }),
        listAttr: list({
          x: 20,
          y: 444,
          width: 300,
          height: 240,
          spaceY: 2,
          cell: attributeCell(298),
        }),
        boxNext: box(
          { width: page.width, height: page.height, passThrough: true },
          {
            labNext: label({ ...soft, x: 332, y: 418, text: '点亮后提升' }),
            listAttr2: list({
              x: 328,
              y: 444,
              width: 300,
              height: 240,
              spaceY: 2,
              cell: attributeCell(298),
            }),
            boxCost: box(costs, {
              ...cost(contribution, 'labCost1', 'add1', 0),
              ...cost(gold, 'labCost2', 'add2', 304),
            }),
          },
        ),
        imgFull: image(
          { ...skins.strip, x: 340, y: 520, width: 276, height: 64 },
          {
            labFull: label({
              ...outlined,
              centerX: 0,
              centerY: 0,
              text: '已全部点亮',
              fontSize: fontSize.large,
            }),
          },
        ),
      },
    ),
    boxTalent: box(
      { ...page, passThrough: true, visible: false },
      {
        imgTalents: image({ ...skins.dark, x: 10, y: 10, width: 626, height: 344 }),
        ...each(['radio1', 'radio2', 'radio3', 'radio4'], (index) => sign(36 + index * 148, 30)),
        imgChosen: chosen(),
        boxSkill: sign(36, 192),
        labSkill: label({ ...outlined, x: 180, y: 214, fontSize: fontSize.large }),
        labSkillDesc: label({
          x: 180,
          y: 252,
          width: 440,
          wordWrap: true,
          leading: 6,
          fontSize: fontSize.normal,
          color: textColor.onLacquerSoft,
        }),
        imgSum: image({ ...skins.dark, x: 16, y: 362, width: 614, height: 92 }),
        htmlDesc2: rich({ x: 58, y: 382, width: 460, height: 30 }),
        labCPTitle: label({
          x: 58,
          y: 416,
          text: '天赋战力',
          fontSize: fontSize.small,
          color: textColor.onLacquerSoft,
        }),
        labCPpvp: label({ ...outlined, x: 148, y: 413, fontSize: fontSize.normal }),
        btnReset2: smallButton('重 置', 'green', { x: 566, y: 408, width: 96 }),
        labTalent: label({ ...soft, x: 24, y: 470 }),
        listAttr3: list({
          x: 20,
          y: 502,
          width: 606,
          height: 120,
          spaceY: 2,
          cell: attributeCell(606),
        }),
        labOnlyPvp: label({
          x: 24,
          y: 640,
          text: '天赋只在战斗中生效，不计入英雄战力',
          fontSize: fontSize.small,
          color: textColor.onPaperSoft,
        }),
        boxCost2: box(costs, {
          ...cost(contribution, 'labCost3', 'btnadd3', 0),
          ...cost(gold, 'labCost4', 'btnadd4', 304),
        }),
      },
    ),
    btnUP: pushButton('点 亮', 'orange', { x: 353, y: 956 }),
  },
  inMiddle(size.width, size.height),
) {}
