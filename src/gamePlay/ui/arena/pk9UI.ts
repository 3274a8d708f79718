import { box, custom, image, label, view } from '#engine';
import { figure } from '../kit/contestParts';
import { pushButton, roundButton } from '../kit/frames';
import { fontSize, outlined, textColor } from '../kit/theme';
import { contest, path, tickets } from './arenaParts';

/** One of the three; the figure stands on the zero point of its box. */
const winner = (x: number, y: number, scale: number) =>
  custom(
    'PodiumBox',
    { x: x - 110, y: y - 300, width: 220, height: 340, input: 'on' },
    {
      model: box({ x: 110, y: 300, width: 0, height: 0, scaleX: scale, scaleY: scale }),
      name: label({
        x: -10,
        width: 240,
        align: 'center',
        fontSize: fontSize.normal,
        ...outlined,
      }),
    },
  );

/** The button says how many have bowed. */
const bowButton = (x: number, y: number) =>
  custom('ScaleButton', {
    x,
    y,
    width: 76,
    height: 76,
    anchorX: 0.5,
    anchorY: 0.5,
    skin: path('btn_bow.png'),
    labelSize: fontSize.normal,
    labelStroke: 4,
    labelY: 26,
  });

/** The three best of the arena on their podium. */
export class pk9UI extends view(
  'pk9',
  {
    imgHall: image({ skin: 'ui/common/bg_podium.jpg' }),
    labTitle: label({
      centerX: 0,
      y: 26,
      text: '巅峰三甲',
      fontSize: fontSize.title,
      ...outlined,
      color: textColor.gold,
    }),
    box1: winner(130, 520, 0.84),
    box2: winner(570, 550, 0.82),
    box0: winner(350, 450, 0.9),
    btn0: bowButton(350, 592),
    btn1: bowButton(130, 654),
    btn2: bowButton(570, 670),
    ...figure('labRank', '我的排名', 40, 738, 110),
    ...figure('labScore', '我的积分', 40, 780, 110),
    ...figure('labMyWorship', '被膜拜', 270, 738, 90),
    labDay: label({ x: 470, y: 740, width: 200, align: 'right', ...outlined }),
    labTime: label({
      x: 370,
      y: 782,
      width: 300,
      align: 'right',
      fontSize: fontSize.small,
      color: textColor.onLacquerSoft,
    }),
    ...tickets('labItem', 40, 856),
    btnEnter: pushButton('进入竞技场', 'orange', { x: 540, y: 878, width: 230 }),
    btnIntro: roundButton('btn_help.png', { x: 46, y: 48 }),
    btnClose: roundButton('btn_back.png', { x: 654, y: 48 }),
  },
  contest,
) {}
