import { box, custom, each, image, view } from '#engine';
import { hidesBar, pageGround, redDot, tabButton, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';

const tabs = ['装 备', '符 文', '宝 石', '异 宝'];
const tabStep = 134;
const tabLeft = 41;

const tabDot = (index: number) => redDot({ x: tabLeft + (index + 1) * tabStep - 12, y: 78 });

/** The workshop: its pages stand in the boxes, by tabs. */
export class combineUI extends view(
  'combine',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('合成坊', 750, 1030),
        tabOper: custom(
          'TabNav',
          { x: tabLeft, y: 70 },
          each(['btnEquip', 'btnRune', 'btnGem', 'btnJewel'], (index) =>
            tabButton({ x: index * tabStep, label: tabs[index] }),
          ),
        ),
        imgPage: image({ ...skins.paper, x: 26, y: 124, width: 698, height: 876 }),
        imgTipEquip: tabDot(0),
        imgTipRune: tabDot(1),
        imgTipJew: tabDot(3),
        ...each(['boxStage', 'boxRune', 'boxGem', 'boxJewel'], () =>
          box({ x: 26, y: 124, width: 698, height: 876, passThrough: true }),
        ),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
