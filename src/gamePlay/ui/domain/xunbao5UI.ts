/*
 * Draws the map of an area with ten cells on it, between a bar at the top and one at the bottom.
 * Each cell takes its place from areaMap by its order, so box0 to box9 must keep matching the
 * indexes 0 to 9; an order of 10 would find no entry and throw while the class is being set up. A
 * cell holds both a plate for no holder and a box for the player, which overlap, so just one of
 * them should be visible. The title, the names and the times are filled in later.
 */
import { box, custom, image, label, list, view } from '#engine';
import { signButton } from '../kit/contestParts';
import { blackGround, hidesBar, roundButton, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { areaMap } from './areaMap';
import { domainPath as path } from './domainParts';

/**
 * The foot point at 170, 150 is taken off the map's point to get the corner of a cell: cell 0 at
 * 196, 350 starts at 26, 200, and cell 1 at 554, 434 starts at 384, 284. The columns so cover 26
 * to 366 and 384 to 724, and rows 312 apart leave 12 between cells 300 high. A larger size would
 * make neighbours overlap. The reward list ends at 258 + 94 = 352, 12 beyond the cell but still
 * short of the next column. It holds six slots: two across in 94 and three down in 142.
 */
const size = { width: 340, height: 300 } as const;

/** Where the building of a cell stands in it. */
const foot = { x: size.width / 2, y: 150 } as const;

/** A cell: under its building its name, and who holds it. */
const cell = (order: number) =>
  custom(
    'DomainCell',
    {
      x: areaMap.cells[order]!.x - foot.x,
      y: areaMap.cells[order]!.y - foot.y,
      ...size,
      input: 'on',
    },
    {
      listRwd: list({
        x: 258,
        y: 56,
        width: 94,
        height: 142,
        columns: 2,
        spaceX: 2,
        spaceY: 2,
        input: 'off',
        cell: box(
          { width: 46, height: 46 },
          {
            imgSlot: image({ ...skins.slot, width: 46, height: 46 }),
            imgItem: custom('EditorImg', { x: 4, y: 4, width: 38, height: 38 }),
          },
        ),
      }),
      imgName: image(
        { ...skins.strip, x: 70, y: 152, width: 200, height: 42 },
        { domainName: label({ centerX: 0, centerY: 0, fontSize: fontSize.normal, ...outlined }) },
      ),
      noHost: image(
        { ...skins.coinPlate, x: 90, y: 200, width: 160, height: 38 },
        {
          labFree: label({
            centerX: 0,
            centerY: 0,
            text: '无人占领',
            fontSize: fontSize.small,
            color: textColor.goodLight,
          }),
        },
      ),
      boxPlayer: box(
        { x: 30, y: 198, width: 290, height: 76 },
        {
          imgPlate: image({ ...skins.coinPlate, x: 26, y: 4, width: 254, height: 66 }),
          imgHead: custom('RoundImg', { y: 2, width: 70, height: 70 }),
          playerName: label({
            x: 80,
            y: 14,
            width: 150,
            fontSize: fontSize.small,
            color: textColor.onLacquer,
          }),
          time: label({
            x: 80,
            y: 40,
            width: 150,
            fontSize: fontSize.small,
            color: textColor.onLacquerSoft,
          }),
          imgState: image({ x: 228, y: 16, width: 42, height: 42 }),
        },
      ),
    },
  );

/** The map of an area with its ten cells. */
export class xunbao5UI extends view(
  'xunbao5',
  {
    imgAdptBg: blackGround(),
    boxMap: box(
      { top: 0, ...wholeScreen },
      {
        imgMap: image(
          { width: areaMap.width, height: areaMap.height, input: 'on' },
          {
            box0: cell(0),
            box1: cell(1),
            box2: cell(2),
            box3: cell(3),
            box4: cell(4),
            box5: cell(5),
            box6: cell(6),
            box7: cell(7),
            box8: cell(8),
            box9: cell(9),
          },
        ),
      },
    ),
    headBar: headBar(),
    boxTop: box(
      { top: 112, width: 750, height: 112, passThrough: true },
      {
        imgTitle: image(
          { ...skins.titleBar, x: 205, width: 340, height: 68 },
          { labName: label({ centerX: 0, centerY: -2, fontSize: fontSize.title, ...outlined }) },
        ),
        btnClose: roundButton('btn_close.png', { x: 706, y: 34 }),
        labTime: label({
          y: 76,
          width: 750,
          align: 'center',
          fontSize: fontSize.normal,
          ...outlined,
          color: textColor.goodLight,
        }),
      },
    ),
    boxBottom: box(
      { bottom: 0, width: 750, height: 128, passThrough: true },
      {
        imgBar: image({ ...skins.paper, x: 4, width: 742, height: 124, input: 'on' }),
        imgIcon: custom('EditorImg', { x: 30, y: 16, width: 88, height: 88, input: 'on' }),
        labCnt: label({ x: 124, y: 64, fontSize: fontSize.large, color: textColor.onPaper }),
        labProtect: label({ x: 124, y: 30, text: '领地守护', color: textColor.onPaperTitle }),
        btnEarn: signButton(path('btn_earn.png'), '我的领地', {
          x: 520,
          y: 46,
          width: 76,
          height: 76,
        }),
        btnFloor: signButton(path('btn_area.png'), '领 域', {
          x: 650,
          y: 46,
          width: 76,
          height: 76,
        }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
