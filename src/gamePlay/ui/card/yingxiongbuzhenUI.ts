/*
 * Builds the line-up screen from two sides: the head, type tabs and team tabs hang from the top,
 * while the team and the hero list stand on the bottom edge. The fixed bands take 222 from the top
 * (162 + 60) and 1112 from the bottom (636 + 476), so they begin to overlap on a screen lower than
 * 1334. The camp emblem and the relic box lie on top of their round buttons with input off, so a
 * touch there is left to the button.
 */
import { bar, box, custom, each, image, label, list, type Props, tab, view } from '#engine';
import type { FormatNumBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/FormatNumBox';
import { campEmblem } from '../kit/campEmblem';
import {
  emptyNote,
  hidesBar,
  pageGround,
  pushButton,
  roundButton,
  tabButton,
  wholeScreen,
} from '../kit/frames';
import { campTabs, heroCard } from '../kit/heroCards';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Turns 'dead.png' into 'ui/kapai/dead.png'.
 */
const path = (name: string) => `ui/kapai/${name}`;

/**
 * Read by the index of the tab button, btn0 to btn5, so the order here is the order of the tabs. A
 * button added without a name here would get an undefined label.
 */
const typeNames = ['冒 险', '竞技场', '冠军赛', '天梯赛', '跨服擂台', '跨服段位'];
/**
 * Six tabs of 121 fill the 726 of the tab box exactly; a seventh would need narrower ones.
 */
const typeWidth = 121;
/**
 * Read by the index of btnTeam0 to btnTeam2. The tabs share their band with imgDesc and labDesc,
 * which lie across the same spot; imgDesc starts hidden.
 */
const teamNames = ['队伍一', '队伍二', '队伍三'];

/** From the bottom up, on every screen: the list of heroes, the team. */
const listHeight = 636;
/**
 * Holds two rows of places and the strip below them: 2 * 204 = 408, then the strip from 412 to
 * 472. The box stands directly on the hero list, since its bottom is listHeight.
 */
const teamHeight = 476;

/**
 * Three places and equal margins fill the 750 of the screen: 21 + 3 * 236 + 21. For index 4,
 * teamPlace gives x 21 + 236 = 257 and y 204.
 */
const placeWidth = 236;
/**
 * Must hold the info plate of a hero, which ends at 166 + 36 = 202. The strip at y 412 is placed
 * by hand below two rows, so a greater height would run into it.
 */
const placeHeight = 204;

/** Where the feet of a hero stand on its place. */
const feet = { x: placeWidth / 2, y: 152 } as const;

/** Figures are drawn for panels, where they are larger. */
const figureScale = 0.46;

/** Places 1 to 3 stand in front, 4 to 6 behind them. */
const teamPlace = (index: number): Props<FormatNumBox> => ({
  x: 21 + (index % 3) * placeWidth,
  y: Math.floor(index / 3) * placeHeight,
  width: placeWidth,
  height: placeHeight,
});

/**
 * The parts that belong to the hero, apart from the ground picture of the place, which is a
 * sibling of the model and stays when the model is moved. boxFigure has no size, so its scale
 * works around the feet at (118, 152). boxDragProxy comes last and takes the input over the full
 * height, but leaves 28 free on each side, so the touch areas of neighbours do not meet.
 */
const hero = custom(
  'FormatModelBox',
  { width: placeWidth, height: placeHeight },
  {
    boxFigure: box({ ...feet, width: 0, height: 0, scaleX: figureScale, scaleY: figureScale }),
    imgOnTip: image({ skin: path('free_place.png'), x: feet.x - 22, y: feet.y - 64 }),
    imgInfoBg: image(
      { ...skins.coinPlate, x: feet.x - 68, y: 166, width: 136, height: 36 },
      {
        camp: custom('EditorImg', { x: -8, y: -2, width: 40, height: 40, baseUI: true }),
        level: label({ centerX: 0, y: 6, fontSize: fontSize.normal, ...outlined }),
        imgJob: custom('EditorImg', { x: 104, y: -2, width: 40, height: 40, baseUI: true }),
      },
    ),
    labPos: label({ x: 42, y: 130, fontSize: fontSize.small, color: textColor.onLacquerSoft }),
    boxDragProxy: box({ x: 28, width: placeWidth - 56, height: placeHeight, input: 'on' }),
  },
);

/**
 * Extends the shared card by a name below it and by marks for its state. None of the marks starts
 * hidden here, so filling a cell means setting each one on or off. The bar sits in its back with a
 * rim of 3: 3 + 94 + 3 = 100 wide and 3 + 9 + 3 = 15 high. Five cells with gaps of 9 take 676 of
 * the list's 680.
 */
const candidate = custom(
  'CardFormatBox',
  { width: 128, height: 186, input: 'on' },
  {
    ...heroCard,
    labName: label({ y: 160, width: 128, align: 'center', fontSize: fontSize.small }),
    imask: image({ skin: path('card_mask.png'), x: 3, y: 2 }),
    team: image({ skin: path('chosen.png'), x: 36, y: 34 }),
    imgHP: image(
      { ...skins.barBack, x: 14, y: 106, width: 100, height: 15 },
      { progHP: bar({ ...skins.barJade, x: 3, y: 3, width: 94, height: 9 }) },
    ),
    imgDead: image({ skin: path('dead.png'), x: 22, y: 40 }),
    imgHired: image({ skin: path('hired.png'), x: 72, y: 4 }),
  },
);

/** The window in which line-ups are put together. */
export class yingxiongbuzhenUI extends view(
  'yingxiongbuzhen',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    boxHead: box(
      { top: 0, width: 750, height: 96, passThrough: true },
      {
        imgHead: image({ ...skins.strip, x: 14, y: 16, width: 640, height: 64 }),
        labMyName: label({ x: 56, y: 33, fontSize: fontSize.large, ...outlined }),
        imgCPName: image({ skin: 'ui/baseUI/art_zhanli.png', x: 290, y: 32 }),
        labCP: label({ x: 370, y: 29, fontSize: fontSize.title, ...outlined }),
        btnClose: roundButton('btn_close.png', { x: 704, y: 48 }),
      },
    ),
    pTab: box(
      { top: 98, x: 12, width: 726, height: 58 },
      {
        tabType: tab(
          {},
          each(['btn0', 'btn1', 'btn2', 'btn3', 'btn4', 'btn5'], (index) =>
            tabButton({ label: typeNames[index], x: index * typeWidth, width: typeWidth }),
          ),
        ),
      },
    ),
    boxTeams: box(
      { top: 162, width: 750, height: 60, passThrough: true },
      {
        tabTeams: tab(
          { x: 24 },
          each(['btnTeam0', 'btnTeam1', 'btnTeam2'], (index) =>
            tabButton({ label: teamNames[index], x: index * 150, width: 146 }),
          ),
        ),
        btnMutiSum: pushButton('队伍总览', 'blue', { x: 630, y: 28, width: 180, height: 56 }),
        imgDesc: image({ ...skins.coinPlate, x: 10, y: 6, width: 420, height: 44, visible: false }),
        labDesc: label({ x: 36, y: 14, width: 380, fontSize: fontSize.normal, ...outlined }),
      },
    ),
    boxTeam: box(
      { bottom: listHeight, width: 750, height: teamHeight, passThrough: true },
      {
        ...each(['box1', 'box2', 'box3', 'box4', 'box5', 'box6'], (index) =>
          custom('FormatNumBox', teamPlace(index), {
            imgPlace: image({ skin: path('img_weizhidi.png'), x: feet.x - 92, y: feet.y - 34 }),
            model: hero,
          }),
        ),
        imgBar: image({ ...skins.strip, x: 14, y: 412, width: 722, height: 60 }),
        btnMyFmt: custom('ScaleButton', {
          x: 70,
          y: 442,
          anchorX: 0.5,
          anchorY: 0.5,
          skin: path('btn_emblem.png'),
        }),
        boxMyFmt: campEmblem({ x: 70, y: 442, input: 'off' }),
        labFmt: label({ x: 116, y: 430, text: '阵营加成', fontSize: fontSize.normal, ...outlined }),
        btnRelic: custom('ScaleButton', {
          x: 290,
          y: 442,
          anchorX: 0.5,
          anchorY: 0.5,
          skin: path('btn_relic.png'),
        }),
        imgNulRelic: label({
          x: 336,
          y: 430,
          text: '无神器',
          fontSize: fontSize.normal,
          color: textColor.onLacquerSoft,
        }),
        boxRelic: custom(
          'RelicGrid',
          { x: 254, y: 406, width: 220, height: 72, input: 'off' },
          {
            icon: custom('EditorImg', { x: 6, y: 6, width: 60, height: 60 }),
            name: label({ x: 82, y: 24, fontSize: fontSize.normal, ...outlined }),
          },
        ),
      },
    ),
    boxHeroes: box(
      { bottom: 0, width: 750, height: listHeight, input: 'on' },
      {
        imgPage: image({ ...skins.paper, width: 750, height: listHeight + 8 }),
        tabBelong: campTabs({ x: 58, y: 12 }),
        listCard: list({
          x: 37,
          y: 106,
          width: 680,
          height: 424,
          columns: 5,
          spaceX: 9,
          spaceY: 8,
          cell: candidate,
        }),
        imgNul: emptyNote({ y: 240 }),
        btnAuto: pushButton('一键上阵', 'blue', { x: 210, y: 580, width: 240, height: 74 }),
        btnSave: custom(
          'ScaleButton',
          {
            x: 540,
            y: 580,
            anchorX: 0.5,
            anchorY: 0.5,
            skin: 'ui/baseUI/sbtn_orange.png',
            width: 240,
            height: 74,
          },
          { imgOper: image({ centerX: 0, y: 9 }) },
        ),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
