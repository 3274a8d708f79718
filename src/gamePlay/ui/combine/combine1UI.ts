import { bar, box, custom, each, image, label, list, slider, tab, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { numberPlate, pushButton, redDot, roundButton, tabButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

const width = 698;
const places = ['武 器', '护 甲', '头 盔', '战 靴'];
const tabLeft = 30;
const tabStep = 150;

const step = custom(
  'EquipComBox',
  { width: 118, height: 122 },
  {
    boxItem: custom(
      'IconGridNameCellL',
      { x: 6, y: 8, width: 106, height: 106, input: 'off' },
      { ctn: box({ width: 106, height: 106 }) },
    ),
    selectBox: image({ ...skins.selected, x: 1, y: 3, width: 116, height: 116 }),
    imgTip: redDot({ x: 106, y: 16 }),
  },
);

/** The page that makes better equipment. */
export class combine1UI extends view(
  'combine1',
  {
    tabType: tab(
      { x: tabLeft, y: 20 },
      each(['btnPlace0', 'btnPlace1', 'btnPlace2', 'btnPlace3'], (index) =>
        tabButton({ x: index * tabStep, width: tabStep - 4, label: places[index] }),
      ),
    ),
    ...each(['imgTip0', 'imgTip1', 'imgTip2', 'imgTip3'], (index) =>
      redDot({ x: tabLeft + (index + 1) * tabStep - 14, y: 28 }),
    ),
    imgList: image({ ...skins.inset, x: 24, y: 84, width: 650, height: 342 }),
    // The half row at its end tells that there are more.
    listEquip: list({ x: 36, y: 92, width: 626, height: 326, spaceX: 8, spaceY: 8, cell: step }),
    imgStep: image({ ...skins.row, x: 24, y: 442, width: 650, height: 300 }),
    imgItem: itemIcon({ x: 150, y: 464 }),
    imgArrow: image({ skin: path('arrow_right.png'), x: 330, y: 496 }),
    imgItem1: itemIcon({ x: 442, y: 464 }),
    imgPieces: image(
      { ...skins.barBack, x: 123, y: 586, width: 160, height: 28 },
      {
        proCnt: bar({ ...skins.barJade, x: 4, y: 4, width: 152, height: 20 }),
        labPro: label({ centerX: 0, centerY: 0, fontSize: 18, color: textColor.white, stroke: 2 }),
      },
    ),
    btnDecrease: roundButton('btn_less.png', { x: 412, y: 602, width: 52, height: 52 }),
    imgCount: numberPlate('labCnt', { x: 446, y: 582, width: 98 }),
    sliderCnt: slider({
      ...skins.barBack,
      fillSkin: skins.barJade.skin,
      x: 444,
      y: 630,
      width: 102,
      height: 12,
      max: 1,
      interactive: false,
      showLabel: false,
    }),
    btnAdd: roundButton('btn_more.png', { x: 578, y: 602, width: 52, height: 52 }),
    labCost: label({ x: 236, y: 666, text: '消耗:', color: textColor.onPaper }),
    imgCost: image(
      { ...skins.coinPlate, x: 300, y: 656, width: 170, height: 44 },
      {
        imgSrc: image({ skin: path('jinbi.png'), x: 8, centerY: 0 }),
        labSrc: label({
          x: 46,
          y: 11,
          width: 112,
          align: 'center',
          fontSize: 20,
          color: textColor.onLacquer,
        }),
      },
    ),
    btnAll: pushButton('一键合成', 'green', { x: 220, y: 790 }),
    btnCom: pushButton('合 成', 'orange', { x: 478, y: 790 }),
  },
  { width, height: 876 },
) {}
