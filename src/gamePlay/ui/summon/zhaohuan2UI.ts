/*
 * Lays out the screen that shows the results of a summon, in layers that are painted in the order
 * they are declared. The cards come first: ten in three rows, and one more that stands alone, all
 * made by the same builder, so a change to it reaches both cases. Above them lies a full-screen
 * layer for a single hero, which starts invisible and has to be switched on. A white picture with
 * alpha 0 comes last, so that raising its alpha covers both. Boxes of zero width and height are
 * mere points to which figures and effects can be attached without shifting anything else.
 */
import { box, custom, each, image, label, list, type Props, view } from '#engine';
import type { SummonCard } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/summon/SummonCard';
import { hidesBar, pageGround, pushButton, wholeScreen } from '../kit/frames';
import { skillCell, starRow } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Callers give the file name with its ending, so path('glow.png') becomes 'ui/zhaohuan/glow.png'.
 * Pictures from another folder, such as 'ui/baseUI/touying.png', are written out in full instead
 * of going through here.
 */
const path = (name: string) => `ui/zhaohuan/${name}`;

/**
 * Makes x and y mean the middle of a part instead of its upper left corner, so that it grows and
 * turns around that point. A card at x 194 with a width of 300 therefore reaches from 44 to 344.
 * It is spread before the other properties, so a part could still override one of the anchors
 * after it.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;
/**
 * Size of a card before any scaling. The builder also writes its half, 150 and 210, as plain
 * numbers to centre the glow, the halo, the effects and the flash, and the label of the name
 * repeats the width of 300. Those numbers have to change together with this size, or the light
 * will no longer sit in the middle of the card.
 */
const cardSize = { width: 300, height: 420 } as const;

/** The middle of 返回, without another button or beside one. */
export const returnPlaces = { alone: 375, beside: 235 } as const;

/**
 * One description that stands under three names on the face of a card. It has no x or y, so each
 * of the three covers the whole 300 by 420 from the corner, and their order in the face decides
 * which lies on top. A property added here changes all three; one that needs its own place needs
 * its own description, as the smaller pictures have.
 */
const picture = custom('EditorImg', { ...cardSize, unloadedIcon: false });

/** Three, four and three cards. */
const places = [
  [194, 371],
  [375, 371],
  [556, 371],
  [104, 610],
  [285, 610],
  [465, 610],
  [646, 610],
  [194, 849],
  [375, 849],
  [556, 849],
] as const;

/**
 * Paired with the places by index: 0 to 2 are the upper row, 3 to 6 the middle one and 7 to 9 the
 * lower one. So 'imgPos3' gets places[3] and stands at 104, 610. Both lists must stay equally long
 * and in the same order, because the lookup asserts with an exclamation mark that a place exists,
 * and a name without one would fail when its first number is read. Neighbours in a row are 180 to
 * 181 apart while a card is 300 wide, so at full size they overlap. The constant assertion keeps
 * the names as literal types instead of plain strings.
 */
const names = [
  'imgPos0',
  'imgPos1',
  'imgPos2',
  'imgPos3',
  'imgPos4',
  'imgPos5',
  'imgPos6',
  'imgPos7',
  'imgPos8',
  'imgPos9',
] as const;

/** A card that lies face down until it is turned. */
const card = (place: Props<SummonCard>) =>
  custom(
    'SummonCard',
    { ...byMiddle, ...cardSize, input: 'on', ...place },
    {
      imgGlow: image({
        ...byMiddle,
        skin: path('glow.png'),
        x: 150,
        y: 210,
        width: 620,
        height: 760,
        blend: 'add',
        alpha: 0,
      }),
      imgHalo: image({ ...byMiddle, x: 150, y: 210 }),
      imgEff: box({ x: 150, y: 210, width: 0, height: 0, scaleX: 1.5, scaleY: 1.5 }),
      imgBack: image({ skin: path('backcard.png') }),
      boxFace: box(cardSize, {
        imgHeadBG: picture,
        imgHead: picture,
        imgQuaPat: custom('EditorImg', {
          x: 62,
          y: 98,
          width: 176,
          height: 176,
          baseUI: true,
          unloadedIcon: false,
        }),
        imgPat: custom('EditorImg', {
          x: 75,
          y: 110,
          width: 150,
          height: 150,
          unloadedIcon: false,
        }),
        imgPlate: image({ skin: path('name_plate.png'), x: 18, y: 350 }),
        imgQuality: picture,
        imgType: custom('EditorImg', {
          x: 18,
          y: 14,
          width: 62,
          height: 62,
          baseUI: true,
          unloadedIcon: false,
        }),
        imgCamp: custom('EditorImg', {
          x: 224,
          y: 16,
          width: 58,
          height: 58,
          baseUI: true,
          unloadedIcon: false,
        }),
        listStar: starRow(40, { centerX: 0, y: 308 }),
        labPos: label({
          y: 358,
          width: 300,
          align: 'center',
          fontSize: 36,
          ...outlined,
          stroke: 5,
        }),
        labCnt: label({
          x: 130,
          y: 228,
          width: 130,
          align: 'right',
          fontSize: 40,
          ...outlined,
          stroke: 5,
        }),
      }),
      imgFlash: image({
        ...byMiddle,
        skin: path('glow.png'),
        x: 150,
        y: 210,
        width: 700,
        height: 860,
        blend: 'add',
        alpha: 0,
      }),
    },
  );

/** Heroes answer the call: their cards fly in, are turned, and the best of them step out. */
export class zhaohuan2UI extends view(
  'zhaohuan2',
  {
    imgAdptBg: pageGround('bg_zhaohuan1.jpg'),
    imgNight: image({ ...skins.shade, width: 750, height: 1800, centerY: 0, alpha: 0.6 }),
    boxCards: box(
      { width: 750, height: 1220, centerX: 0, centerY: 0, passThrough: true },
      {
        boxGate: box({ x: 375, y: 610, width: 0, height: 0 }),
        ...each(names, (index) => card({ x: places[index]![0], y: places[index]![1] })),
        imgOneCard: card({ x: 375, y: 560 }),
        imgItem: custom('EditorImg', {
          x: 440,
          y: 1020,
          width: 40,
          height: 40,
          unloadedIcon: false,
        }),
        labItem: label({ x: 486, y: 1028, fontSize: fontSize.normal, ...outlined }),
        btnAgain: pushButton('返 回', 'blue', {
          x: returnPlaces.beside,
          y: 1110,
          width: 220,
          height: 76,
        }),
        btnSure: pushButton('快速翻卡', 'orange', { x: 515, y: 1110, width: 220, height: 76 }),
      },
    ),
    boxSuper: box(
      { width: 750, height: 1800, centerX: 0, centerY: 0, input: 'on', visible: false },
      {
        imgSuperNight: image({ skin: path('night.png'), width: 750, height: 1800, centerY: 0 }),
        imgBG: image({ centerX: 0, centerY: 0, width: 1219, height: 1625 }),
        imgSuperVeil: image({ skin: path('veil.png'), y: 900, width: 750, height: 900 }),
        boxHero: box(
          { width: 750, height: 1220, centerX: 0, centerY: 0 },
          {
            boxLight: box({ x: 375, y: 460, width: 0, height: 0, scaleX: 2.4, scaleY: 2.4 }),
            imgBeam: image({
              skin: path('pillar.png'),
              x: 375,
              y: 800,
              anchorX: 0.5,
              anchorY: 1,
              blend: 'add',
            }),
            imgStand: image({
              skin: 'ui/baseUI/touying.png',
              x: 195,
              y: 738,
              width: 360,
              height: 90,
            }),
            imgSuperHead: box({ x: 375, y: 786, width: 0, height: 0 }),
            boxFlash: box({ x: 375, y: 520, width: 0, height: 0, scaleX: 3, scaleY: 3 }),
            imgGet: image({ ...byMiddle, skin: path('art_new.png'), x: 620, y: 190 }),
            boxAni: box(
              { y: 820, width: 750, height: 260 },
              {
                imgCampFlag: custom('EditorImg', {
                  x: 96,
                  y: -4,
                  width: 66,
                  height: 66,
                  baseUI: true,
                  unloadedIcon: false,
                }),
                imgJob: custom('EditorImg', {
                  x: 170,
                  y: 0,
                  width: 58,
                  height: 58,
                  baseUI: true,
                  unloadedIcon: false,
                }),
                // In the colour of the quality, which the lands behind it may have too.
                labSuperName: label({
                  x: 244,
                  y: 0,
                  fontSize: 50,
                  stroke: 6,
                  strokeColor: textColor.onLacquer,
                }),
                labRole: label({
                  x: 400,
                  y: 22,
                  width: 260,
                  align: 'right',
                  fontSize: fontSize.large,
                  color: textColor.onLacquer,
                }),
                imgLine: image({
                  skin: 'ui/baseUI/divider.png',
                  x: 75,
                  y: 66,
                  width: 600,
                  height: 12,
                }),
                listSuperStar: starRow(56, { centerX: 0, y: 84 }),
                listSkill: list({
                  centerX: 0,
                  y: 156,
                  horizontal: true,
                  spaceX: 16,
                  cell: skillCell({ width: 100, height: 100 }),
                }),
              },
            ),
            btnConfirm: pushButton('确 定', 'orange', { x: 375, y: 1140 }),
          },
        ),
      },
    ),
    // White light over everything when the gate bursts open.
    imgBurst: image({ skin: path('white.png'), width: 750, height: 1800, centerY: 0, alpha: 0 }),
  },
  wholeScreen,
  hidesBar,
) {}
