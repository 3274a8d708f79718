/*
 * Lays out the expedition's map as a list of levels, each of which holds a sideways list of
 * stages. A stage is built first, then the level that repeats it, then the page that repeats the
 * level, so the constants have to stay in this order. The title and the row of buttons are tied to
 * the top and bottom edges of the screen and are declared after the map.
 */
import { box, custom, each, image, label, list, view } from '#engine';
import { hidesBar, pageGround, pushButton, roundButton, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';
import { expeditionPath as path } from './expeditionParts';

/**
 * The height of 240 is also that of a level, and the map shows four levels in 960, so these
 * numbers have to change together. Three stages take 669 of the level's 750.
 */
const stage = { width: 223, height: 240 } as const;

/** The middle of the icon, from which ways lead up. */
const middle = { x: 111, y: 128 } as const;

/**
 * The entries are matched by position with the names wayLeft, wayUp and wayRight in the cell
 * below. Changing the order in one place alone would put a picture under the wrong name.
 */
const ways = [
  { picture: 'way_left.png', x: 49 },
  { picture: 'way_up.png', x: 96 },
  { picture: 'way_right.png', x: 129 },
];

/**
 * Most parts are placed from middle.x so that they share one axis: imgEvent starts at 111 - 66 =
 * 45 and is 132 wide, which centres it on 111. It has its input on, while the model in front of
 * the spot has it off, so the model doesn't take the press.
 */
const spot = custom('HExpdStageCell', stage, {
  ...each(['wayLeft', 'wayUp', 'wayRight'], (index) =>
    image({ skin: path(ways[index]!.picture), x: ways[index]!.x, y: -4 }),
  ),
  imgSpot: image({ skin: path('spot.png'), x: middle.x - 80, y: 150 }),
  imgTipSelect: image({ skin: path('next.png'), x: middle.x - 90, y: 138 }),
  boxModel: box({ x: middle.x, y: 194, scaleX: 0.52, scaleY: 0.52, input: 'off' }),
  imgEvent: image({ x: middle.x - 66, y: 50, width: 132, height: 132, input: 'on' }),
  imgCP: image(
    { ...skins.coinPlate, x: middle.x - 70, y: 196, width: 140, height: 36 },
    {
      imgSwords: image({ skin: path('power.png'), x: 8, y: 5, width: 26, height: 26 }),
      labCP: label({ x: 34, y: 7, width: 98, align: 'center', fontSize: 20, ...outlined }),
    },
  ),
});

/**
 * The inner list is given no width or x, just the height of a stage, so its extent across the 750
 * isn't fixed here.
 */
const level = custom(
  'HExpdLevCell',
  { width: 750, height: 240 },
  {
    listStage: list({ height: 240, horizontal: true, cell: spot }),
  },
);

/** The map of the expedition. */
export class yuanzhengUI extends view(
  'yuanzheng',
  {
    imgAdptBg: pageGround('bg_march.jpg'),
    // Four levels below the title.
    listStages: list({ top: 274, width: 750, height: 960, cell: level }),
    headBar: headBar(),
    boxTop: box(
      { top: 112, width: 750, height: 112, passThrough: true },
      {
        imgFloor: image(
          { ...skins.titleBar, x: 205, width: 340, height: 68 },
          { labFloor: label({ centerX: 0, centerY: -2, fontSize: fontSize.title, ...outlined }) },
        ),
        imgReset: image(
          { ...skins.coinPlate, x: 245, y: 70, width: 260, height: 38 },
          { labResetCD: label({ centerX: 0, centerY: 0, fontSize: 20, ...outlined }) },
        ),
        btnClose: roundButton('btn_close.png', { x: 706, y: 34 }),
      },
    ),
    boxBottom: box(
      { bottom: 0, width: 750, height: 104, passThrough: true },
      {
        imgBar: image({ ...skins.strip, x: 4, width: 742, height: 98 }),
        btnHeroList: pushButton('英 雄', 'green', { x: 108, y: 48, width: 166 }),
        btnRevive: pushButton('复 活', 'red', { x: 286, y: 48, width: 166 }),
        btnSkills: pushButton('锦 囊', 'orange', { x: 464, y: 48, width: 166 }),
        btnShop: pushButton('商 店', 'blue', { x: 642, y: 48, width: 166 }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
